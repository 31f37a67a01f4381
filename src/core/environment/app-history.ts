import { Disposable } from '../foundation/disposable.ts';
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

/** What lies over a location without an address of its own, such as dialogs and menus. */
export interface Layers {
  /** How many "back" closes before it changes the location. */
  readonly count: number;
  closeNewest(): void;
  onOpened(listener: () => void): Disposable;
}

/** What the page's own history keeps for each of our entries. Other code, such as the landing pages, has its own. */
interface PageEntry {
  /** Counts the page's entries. */
  readonly step: number;
  /** The step at which the location began. The steps above it belong to layers. */
  readonly appIndex: number;
  /** Entries of an earlier member lead nowhere. */
  readonly epoch: string;
  readonly state: unknown;
}

/** A step that the member has taken through the page's history. */
interface Move {
  readonly from: HistoryLocation;
  readonly direction: 1 | -1;
  readonly time: number;
}

/** The way back to the step from which "back" has only closed a layer. */
interface Return {
  readonly step: number;
  /** What is to be written there meanwhile. */
  readonly writes: (() => void)[];
}

type Page = Pick<Window, 'history' | 'location' | 'addEventListener'>;

const START: HistoryLocation = { pathname: '/', search: '', hash: '', state: undefined };

/** What opens or changes this soon after a step through the history is its answer. */
const ANSWER_MS = 500;

/**
 * The places the member has been to. The list here is the truth; in a browser each entry is mirrored into the page's
 * address, so that reload, bookmarks and the browser's buttons work. Inside an app there is no address to mirror to.
 *
 * In a browser each layer gets a step of its own, with the address of the location below it, so that the browser's
 * "back" closes the layer. A layer that is closed otherwise leaves its step. The next layer or location takes that
 * step, and "back" and "forward" pass over it, as over every step that would show nothing new.
 */
export class AppHistory {
  /** By the step at which each location began. */
  private readonly entries: HistoryLocation[] = [];
  private readonly changeEmitter = new EventEmitter<[HistoryLocation]>();
  private currentIndex: number;
  private step: number;
  private epoch: string;
  private layers: Layers | undefined;
  private lastMove: Move | undefined;
  private ongoingReturn: Return | undefined;

  constructor(private readonly page?: Page) {
    const start = readPageEntry(page?.history.state);
    this.currentIndex = start?.appIndex ?? 0;
    this.step = start?.step ?? 0;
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

  /** Missing fields keep their value. */
  push(location: Partial<HistoryLocation>): void {
    const next = { ...this.location, ...location };
    const isStepFree = this.spareSteps > 0;
    this.entries.length = this.currentIndex + 1;
    if (!isStepFree) this.step += 1;
    this.currentIndex = this.step;
    this.entries[this.currentIndex] = next;
    this.mirror(isStepFree ? 'replaceState' : 'pushState');
    this.changeEmitter.emit(this.location);
  }

  replace(location: Partial<HistoryLocation>): void {
    this.entries[this.currentIndex] = { ...this.location, ...location };
    this.mirror('replaceState');
    this.changeEmitter.emit(this.location);
    this.passOverKnown();
  }

  /** Goes on from a location that has ended for good: no way leads back to it. */
  leave(location: Partial<HistoryLocation>): void {
    const before = this.entries.findLastIndex((entry, index) => entry && index < this.currentIndex);
    if (before >= 0 && isSame(this.entries[before]!, { ...this.location, ...location })) {
      this.entries.length = before + 1;
      this.currentIndex = before;
      if (!this.page) this.step = before;
    }
    this.replace(location);
  }

  /** In a browser the change follows when the page has moved. */
  goBack(): void {
    if (this.page) this.page.history.back();
    else if (this.currentIndex > 0) {
      this.currentIndex -= 1;
      this.step = this.currentIndex;
      this.changeEmitter.emit(this.location);
    }
  }

  /** Forgets all places, so that neither "back" nor "forward" leads the next member to them. */
  forget(): void {
    this.epoch = makeRandomId('epoch');
    if (!this.page) {
      // An app's back button would have to be pressed once for each; a page keeps its entries whatever we do.
      this.entries.length = 1;
      this.currentIndex = 0;
      this.step = 0;
    }
    this.entries.fill(START);
    this.replace(START);
  }

  /** The listener is called before the change returns. */
  listen(listener: (location: HistoryLocation) => void): Disposable {
    return this.changeEmitter.sub(listener);
  }

  /** Lets the browser's "back" close the layers. The apps' own button doesn't come by here. */
  followLayers(layers: Layers): Disposable {
    if (!this.page) return Disposable.empty;
    this.layers = layers;
    return layers.onOpened(() => this.addStep());
  }

  private addStep(): void {
    // Browsers skip steps that are added while the member only goes back.
    if (this.isAnswering || this.spareSteps >= 0) return;
    this.entries.length = this.currentIndex + 1;
    this.step += 1;
    this.mirror('pushState');
  }

  /** How many steps of the current location no open layer needs; negative if some are missing. */
  private get spareSteps(): number {
    return this.step - this.currentIndex - (this.layers?.count ?? 0);
  }

  private followPage(pageState: unknown): void {
    const entry = readPageEntry(pageState);
    if (!entry || !this.page) return;
    if (this.ongoingReturn) {
      this.continueReturn(this.ongoingReturn, entry.step);
      return;
    }
    const { location: from, step, layers } = this;
    const direction = entry.step > step ? 1 : -1;
    this.lastMove = { from, direction, time: Date.now() };
    const closesLayer = direction === -1 && layers !== undefined && layers.count > 0;
    if (closesLayer && entry.appIndex !== this.currentIndex) {
      // The layer has no step here: it has outlived the location below it, or "back" itself has opened it.
      this.ongoingReturn = { step, writes: [] };
      this.page.history.go(step - entry.step);
      layers.closeNewest();
      return;
    }
    const isOwn = entry.epoch === this.epoch;
    // After a reload the list knows only the entry it started with.
    this.entries[entry.appIndex] ??= isOwn ? readPage(this.page) : START;
    this.currentIndex = entry.appIndex;
    this.step = entry.step;
    this.mirror('replaceState');
    if (closesLayer) {
      layers.closeNewest();
      return;
    }
    // An earlier member's entries all look alike: passing over them would lead out of the client at once.
    if (!isOwn) this.lastMove = undefined;
    if (!isSame(this.location, from)) this.changeEmitter.emit(this.location);
    this.passOverKnown();
  }

  /** Presses of "back" that come meanwhile are taken back, too. */
  private continueReturn({ step, writes }: Return, arrivedAt: number): void {
    if (arrivedAt !== step) {
      this.page?.history.go(step - arrivedAt);
      return;
    }
    this.ongoingReturn = undefined;
    for (const write of writes) write();
  }

  /** Goes on in the same direction when the member would see again what they have just left. */
  private passOverKnown(): void {
    if (!this.lastMove || !this.isAnswering || !isSame(this.location, this.lastMove.from)) return;
    const { direction } = this.lastMove;
    this.lastMove = undefined;
    this.page?.history.go(direction);
  }

  private get isAnswering(): boolean {
    return this.lastMove !== undefined && Date.now() - this.lastMove.time < ANSWER_MS;
  }

  private mirror(write: 'pushState' | 'replaceState'): void {
    const { page } = this;
    if (!page) return;
    const { pathname, search, hash, state } = this.location;
    const entry: PageEntry = { step: this.step, appIndex: this.currentIndex, epoch: this.epoch, state };
    // With the origin in front, a path that begins with two slashes stays a path.
    const address = page.location.origin + encodePath(pathname) + search + hash;
    const writeEntry = () => {
      try {
        page.history[write](entry, '', address);
      } catch (error) {
        // The member moves on, even when the browser finds that the address has changed too often.
        console.error(error);
      }
    };
    if (this.ongoingReturn) this.ongoingReturn.writes.push(writeEntry);
    else writeEntry();
  }
}

function readPageEntry(pageState: unknown): PageEntry | undefined {
  const entry = pageState as PageEntry | null | undefined;
  // Earlier versions of the client had no steps of layers.
  return typeof entry?.appIndex === 'number' ? { ...entry, step: entry.step ?? entry.appIndex } : undefined;
}

function readPage({ location, history }: Page): HistoryLocation {
  const { pathname, search, hash } = location;
  return { pathname: decodePath(pathname), search, hash, state: readPageEntry(history.state)?.state };
}

const isSame = (a: HistoryLocation, b: HistoryLocation) => a === b || JSON.stringify(a) === JSON.stringify(b);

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
