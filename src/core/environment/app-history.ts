import type { Disposable } from '../foundation/disposable.ts';
import { EventEmitter } from '../foundation/event-emitter.ts';
import { makeRandomId } from '../foundation/make-random-id.ts';

export interface HistoryLocation {
  /** Raw text, as members would read it. The encoding of the address is made and undone here. */
  readonly pathname: string;
  readonly search: string;
  readonly hash: string;
  /** Has to survive structured cloning: plain data, no functions and no observables. */
  readonly state: unknown;
}

/** What the page's own history keeps for each of our entries. Other code, such as the landing pages, has its own. */
interface PageEntry {
  readonly appIndex: number;
  /** Entries of an earlier member lead nowhere. */
  readonly epoch: string;
  readonly state: unknown;
}

type Page = Pick<Window, 'history' | 'location' | 'addEventListener'>;

const START: HistoryLocation = { pathname: '/', search: '', hash: '', state: undefined };

/**
 * The places the member has been to. The list here is the truth; in a browser each entry is mirrored into the page's
 * address, so that reload, bookmarks and the browser's buttons work. Inside an app there is no address to mirror to.
 */
export class AppHistory {
  private readonly entries: HistoryLocation[] = [];
  private readonly changeEmitter = new EventEmitter<[HistoryLocation]>();
  private currentIndex: number;
  private epoch: string;

  constructor(private readonly page?: Page) {
    const start = readPageEntry(page?.history.state);
    this.currentIndex = start?.appIndex ?? 0;
    this.epoch = start?.epoch ?? makeRandomId('epoch');
    this.entries[this.currentIndex] = page ? readPage(page) : START;
    this.mirror('replaceState');
    page?.addEventListener('popstate', event => this.followPage(event.state));
  }

  get location(): HistoryLocation {
    return this.entries[this.currentIndex]!;
  }

  /** 0 for the first entry. */
  get index(): number {
    return this.currentIndex;
  }

  /** What isn't given stays as it is. */
  push(location: Partial<HistoryLocation>): void {
    this.entries.length = this.currentIndex + 1;
    this.entries.push({ ...this.location, ...location });
    this.currentIndex += 1;
    this.mirror('pushState');
    this.changeEmitter.emit(this.location);
  }

  replace(location: Partial<HistoryLocation>): void {
    this.entries[this.currentIndex] = { ...this.location, ...location };
    this.mirror('replaceState');
    this.changeEmitter.emit(this.location);
  }

  /** In a browser the change follows when the page has moved. */
  goBack(): void {
    if (this.page) this.page.history.back();
    else if (this.currentIndex > 0) {
      this.currentIndex -= 1;
      this.changeEmitter.emit(this.location);
    }
  }

  /** Nothing of the places so far comes back, whichever way the next member moves. */
  forget(): void {
    this.epoch = makeRandomId('epoch');
    if (!this.page) {
      // An app's back button would have to be pressed once for each; a page keeps its entries whatever we do.
      this.entries.length = 1;
      this.currentIndex = 0;
    }
    this.entries.fill(START);
    this.replace(START);
  }

  /** The listener is called before the change returns. */
  listen(listener: (location: HistoryLocation) => void): Disposable {
    return this.changeEmitter.sub(listener);
  }

  private followPage(pageState: unknown): void {
    const entry = readPageEntry(pageState);
    if (!entry || !this.page) return;
    // After a reload the list knows only the entry it started with.
    this.entries[entry.appIndex] ??= entry.epoch === this.epoch ? readPage(this.page) : START;
    this.currentIndex = entry.appIndex;
    if (entry.epoch !== this.epoch) this.mirror('replaceState');
    this.changeEmitter.emit(this.location);
  }

  private mirror(write: 'pushState' | 'replaceState'): void {
    if (!this.page) return;
    const { pathname, search, hash, state } = this.location;
    const entry: PageEntry = { appIndex: this.currentIndex, epoch: this.epoch, state };
    // With the origin in front, a path that begins with two slashes stays a path.
    const address = this.page.location.origin + encodePath(pathname) + search + hash;
    try {
      this.page.history[write](entry, '', address);
    } catch (error) {
      // The member moves on, even when the browser finds that the address has changed too often.
      console.error(error);
    }
  }
}

function readPageEntry(pageState: unknown): PageEntry | undefined {
  const entry = pageState as PageEntry | null | undefined;
  return typeof entry?.appIndex === 'number' ? entry : undefined;
}

function readPage({ location, history }: Page): HistoryLocation {
  const { pathname, search, hash } = location;
  return { pathname: decodePath(pathname), search, hash, state: readPageEntry(history.state)?.state };
}

const encodePath = (pathname: string) => pathname.split('/').map(encodeURIComponent).join('/');

const decodePath = (pathname: string) => pathname.split('/').map(decodeItem).join('/');

/** Somebody may have typed the address. */
function decodeItem(item: string): string {
  try {
    return decodeURIComponent(item);
  } catch {
    return item;
  }
}
