import { decodeUriText } from '../foundation/decode-uri-text.ts';
import { Disposable } from '../foundation/disposable.ts';
import { EventEmitter } from '../foundation/event-emitter.ts';
import { makeRandomId } from '../foundation/make-random-id.ts';

export interface HistoryLocation {
  /** Decoded text. `AppHistory` encodes and decodes the URL. */
  readonly pathname: string;
  readonly search: string;
  readonly hash: string;
  /** Must be plain data without functions and observables, because the browser clones it. */
  readonly state: unknown;
}

/** Layers above the current location that aren't part of the URL, such as dialogs and menus. */
export interface Layers {
  /** Number of layers that "back" closes before it changes the location. */
  readonly count: number;
  closeNewest(): void;
  onOpened(listener: () => void): Disposable;
}

/**
 * The state that the browser's history stores for each of our entries. Other code, such as the landing pages, stores
 * different data.
 */
interface PageEntry {
  /** Number of the entry in the browser's history. */
  readonly step: number;
  /** The step at which the location was opened. Later steps with the same value belong to layers. */
  readonly appIndex: number;
  /** Changes with every logout. Entries of an earlier member have another value and are ignored. */
  readonly epoch: string;
  readonly state: unknown;
}

/** The last movement through the browser's history with "back" or "forward". */
interface Move {
  readonly from: HistoryLocation;
  readonly direction: 1 | -1;
  readonly time: number;
}

/** Describes the return to a step after "back" has closed a layer that has no step of its own. */
interface Return {
  readonly step: number;
  /** Changes of the browser's history that have to wait until the return has finished. */
  readonly writes: (() => void)[];
}

type Page = Pick<Window, 'history' | 'location' | 'addEventListener'>;

const START: HistoryLocation = { pathname: '/', search: '', hash: '', state: undefined };

/** Anything that opens within this time after "back" or "forward" counts as their result, in ms. */
const ANSWER_MS = 500;

/**
 * The history of visited locations. The internal list is always correct. In a browser, each entry is also written to
 * the browser's history, so that reloading, bookmarks and the browser's buttons work. A native app has no visible URL.
 *
 * In a browser each layer has a step of its own with the same URL as the location below it, so that the browser's
 * "back" closes the layer. If a layer is closed in another way, its step remains. The next layer or location reuses it,
 * and "back" and "forward" skip it like every step that would change nothing.
 */
export class AppHistory {
  /** The locations, by the step at which each one was opened. */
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

  /** Position of the current location. 0 for the first one. */
  get index(): number {
    return this.currentIndex;
  }

  /** Opens a new location. Missing fields keep their current values. */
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
    this.skipSameLocation();
  }

  /** Replaces a location that no longer exists, so that "back" doesn't lead to it. */
  leave(location: Partial<HistoryLocation>): void {
    const before = this.entries.findLastIndex((entry, index) => entry && index < this.currentIndex);
    if (before >= 0 && isSame(this.entries[before]!, { ...this.location, ...location })) {
      this.entries.length = before + 1;
      this.currentIndex = before;
      if (!this.page) this.step = before;
    }
    this.replace(location);
  }

  /** Goes back. In a browser, the location changes asynchronously. */
  goBack(): void {
    if (this.page) this.page.history.back();
    else if (this.currentIndex > 0) {
      this.currentIndex -= 1;
      this.step = this.currentIndex;
      this.changeEmitter.emit(this.location);
    }
  }

  /** Deletes all locations, so that "back" and "forward" don't lead the next member to them. */
  forget(): void {
    this.epoch = makeRandomId('epoch');
    if (!this.page) {
      // The list is only shortened in a native app, where the back button would need one press for each entry. The
      // entries in a browser can't be removed.
      this.entries.length = 1;
      this.currentIndex = 0;
      this.step = 0;
    }
    this.entries.fill(START);
    this.replace(START);
  }

  /** Calls the listener synchronously after every change. */
  listen(listener: (location: HistoryLocation) => void): Disposable {
    return this.changeEmitter.sub(listener);
  }

  /** Lets the browser's "back" close layers. The back button of a native app handles them elsewhere. */
  followLayers(layers: Layers): Disposable {
    if (!this.page) return Disposable.empty;
    this.layers = layers;
    return layers.onOpened(() => this.addStep());
  }

  private addStep(): void {
    // No entry is added as a result of "back", because browsers skip entries that were added without a click.
    if (this.isAnswering || this.spareSteps >= 0) return;
    this.entries.length = this.currentIndex + 1;
    this.step += 1;
    this.mirror('pushState');
  }

  /** Number of steps of the current location that no layer needs. Negative if there are too few. */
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
      // The layer has no step of its own, because it was opened by "back" or is still open after its location has
      // changed. So it is closed, and the browser returns to the previous step.
      this.ongoingReturn = { step, writes: [] };
      this.page.history.go(step - entry.step);
      layers.closeNewest();
      return;
    }
    const isOwn = entry.epoch === this.epoch;
    // After a reload, the list only contains the current entry.
    this.entries[entry.appIndex] ??= isOwn ? readPage(this.page) : START;
    this.currentIndex = entry.appIndex;
    this.step = entry.step;
    this.mirror('replaceState');
    if (closesLayer) {
      layers.closeNewest();
      return;
    }
    // All entries of an earlier member look the same. If they were skipped, a single "back" would leave the client.
    if (!isOwn) this.lastMove = undefined;
    if (!isSame(this.location, from)) this.changeEmitter.emit(this.location);
    this.skipSameLocation();
  }

  /**
   * Called when the browser has arrived at a step. If the member has pressed "back" again in the meantime, that is
   * undone as well.
   */
  private continueReturn({ step, writes }: Return, arrivedAt: number): void {
    if (arrivedAt !== step) {
      this.page?.history.go(step - arrivedAt);
      return;
    }
    this.ongoingReturn = undefined;
    for (const write of writes) write();
  }

  /** Moves on in the same direction if the new entry shows the same location as the previous one. */
  private skipSameLocation(): void {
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
    // The origin is added because a path that begins with two slashes would otherwise be read as another host.
    const address = page.location.origin + encodePath(pathname) + search + hash;
    const writeEntry = () => {
      try {
        page.history[write](entry, '', address);
      } catch (error) {
        // Browsers reject changes of the history that are too frequent. The location still changes.
        console.error(error);
      }
    };
    if (this.ongoingReturn) this.ongoingReturn.writes.push(writeEntry);
    else writeEntry();
  }
}

function readPageEntry(pageState: unknown): PageEntry | undefined {
  const entry = pageState as PageEntry | null | undefined;
  // Entries created by earlier versions of the client have no `step`.
  return typeof entry?.appIndex === 'number' ? { ...entry, step: entry.step ?? entry.appIndex } : undefined;
}

function readPage({ location, history }: Page): HistoryLocation {
  const { pathname, search, hash } = location;
  return { pathname: decodePath(pathname), search, hash, state: readPageEntry(history.state)?.state };
}

const isSame = (a: HistoryLocation, b: HistoryLocation) => a === b || JSON.stringify(a) === JSON.stringify(b);

const encodePath = (pathname: string) => pathname.split('/').map(encodeURIComponent).join('/');

const decodePath = (pathname: string) => pathname.split('/').map(decodeUriText).join('/');
