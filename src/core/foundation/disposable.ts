/** Something that has to be ended or cleaned up. */
export interface Disposable {
  dispose(): void;
}

export type DisposableLike =
  Disposable | (() => void) | readonly Disposable[] | ReadonlySet<Disposable> | null | undefined;

/**
 * The `dispose` field of a service. It can be called, and collects everything that has to be disposed with the service.
 */
export interface Disposer extends Disposable {
  (): void;
  track<T extends DisposableLike>(started: T): T;
  untrack<T extends DisposableLike>(started: T): T;
  readonly disposed: boolean;
}

/**
 * `Disposable.normalize` takes this list apart again, so a store tracks its items one by one
 * instead of the list.
 */
export class DisposableList implements Disposable {
  constructor(readonly items: readonly Disposable[]) {}

  dispose() {
    for (const item of this.items) item.dispose();
  }
}

/** Collects disposables and disposes them together, oldest first. */
export class DisposableStore implements Disposable {
  /**
   * Set before the tracked items are disposed, so code that they run already reads true.
   */
  disposed = false;
  private readonly tracked = new Set<Disposable>();

  /**
   * Returns its argument unchanged, so a caller can start something and track it in one
   * expression. An item that is tracked twice is disposed once, because a set holds it.
   */
  track<T extends DisposableLike>(started: T): T {
    for (const disposable of Disposable.normalize(started)) this.tracked.add(disposable);
    return started;
  }

  /**
   * Only forgets the item without disposing it. Ending it is then up to the caller.
   */
  untrack<T extends DisposableLike>(started: T): T {
    for (const disposable of Disposable.normalize(started)) this.tracked.delete(disposable);
    return started;
  }

  dispose() {
    this.disposed = true;
    for (const disposable of this.tracked) disposable.dispose();
    this.tracked.clear();
  }
}

const empty: Disposable = { dispose() {} };

/** Stores one disposable for each function, so that `untrack` finds the one that `track` has created. */
const byFunction = new WeakMap<() => void, Disposable>();

function fromFunction(end: () => void): Disposable {
  let disposable = byFunction.get(end);
  if (!disposable) {
    disposable = { dispose: () => end() };
    byFunction.set(end, disposable);
  }
  return disposable;
}

/**
 * Only checks that the field exists, so it also matches functions that have one, such as a
 * `Disposer`.
 */
const hasDispose = (value: object): value is Disposable => 'dispose' in value;
const isSet = (value: object): value is ReadonlySet<Disposable> => value instanceof Set;

export const Disposable = {
  empty,

  create(started: DisposableLike): Disposable {
    if (!started) return empty;
    // Has to come before the function check, or a `Disposer` would be wrapped in a second
    // disposable.
    if (hasDispose(started)) return started;
    if (typeof started === 'function') return fromFunction(started);
    // Copies the set, so later changes to it have no effect here. An array is used as it is.
    if (isSet(started)) return new DisposableList([...started]);
    return started.length > 0 ? new DisposableList(started) : empty;
  },

  normalize(started: DisposableLike): readonly Disposable[] {
    if (!started) return [];
    // Comes before `hasDispose`, which a list also passes. Otherwise its items couldn't be
    // untracked singly.
    if (started instanceof DisposableList) return started.items;
    if (hasDispose(started)) return [started];
    if (typeof started === 'function') return [fromFunction(started)];
    return isSet(started) ? [...started] : started;
  },

  is(value: unknown): value is Disposable {
    if (value === null || (typeof value !== 'object' && typeof value !== 'function')) return false;
    const { dispose } = value as Partial<Disposable>;
    // Methods that declare a required parameter are refused, since `dispose()` is called without
    // arguments.
    return typeof dispose === 'function' && dispose.length === 0;
  },

  fn(setup?: (track: Disposer['track'], untrack: Disposer['untrack']) => void): Disposer {
    const store = new DisposableStore();
    const dispose = () => store.dispose();
    const track: Disposer['track'] = started => store.track(started);
    const untrack: Disposer['untrack'] = started => store.untrack(started);
    const disposer = Object.defineProperty(
      Object.assign(() => store.dispose(), { dispose, track, untrack }),
      'disposed',
      {
        // A getter, because `Object.assign` would copy the value once, and it would stay false
        // after disposing.
        get: () => store.disposed,
      },
    ) as Disposer;
    setup?.(track, untrack);
    return disposer;
  },
};

/**
 * Ends things at once instead of returning a disposable. Gaps in an iterable are skipped, but the
 * argument itself must not be null.
 */
export function disposeAll(started: Disposable | (() => void) | Iterable<Disposable | null | undefined>): void {
  if (hasDispose(started)) started.dispose();
  else if (typeof started === 'function') started();
  else for (const disposable of started) disposable?.dispose();
}
