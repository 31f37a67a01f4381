import type { ReactElement } from 'react';

export const defaultSnackbarLifetime = 4000;
const snackbarLifetimeExtension = 4000;
const maxSnackbarLifetime = 10_000;

export interface QueuedSnackbar {
  /** Identifies the snackbar for `closeSnackbar`. */
  readonly id: string;
  readonly type: string;
  readonly text: string;
  readonly subtext?: string | ReactElement;
  readonly adornment?: string | ReactElement;
  readonly button?: { readonly text: string | ReactElement; readonly onPress?: () => void };
  /** Time since the snackbar first appeared, in ms. If undefined, it stays until it is closed. */
  readonly lifeTime?: number;
  /** The React key. A replacement takes over the key of the old snackbar, so it appears without an animation. */
  readonly key: string;
  /** True while the exit animation plays. */
  readonly isLeaving?: boolean;
}

/** The first snackbar is shown. Temporary ones come before lasting ones, which reappear afterwards. */
export type SnackbarQueue = readonly QueuedSnackbar[];

export function addSnackbar(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  return added.lifeTime === undefined ? addLasting(queue, added) : addTemporary(queue, added);
}

/** Replaces the lasting snackbar of the same type, if there is one. For example, "2 / 3" replaces "1 / 3". */
function addLasting(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  const place = queue.findIndex(
    ({ type, lifeTime, isLeaving }) => type === added.type && lifeTime === undefined && !isLeaving,
  );
  return place < 0 ? [...queue, added] : queue.with(place, { ...added, key: queue[place]!.key });
}

/** If the last temporary snackbar says the same, its time is extended instead of adding another one. */
function addTemporary(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  const place = queue.findLastIndex(({ lifeTime, isLeaving }) => lifeTime !== undefined || isLeaving);
  const last = queue[place];
  if (!last?.lifeTime || last.isLeaving || !hasSameText(last, added)) return queue.toSpliced(place + 1, 0, added);
  const lifeTime = Math.min(last.lifeTime + snackbarLifetimeExtension, maxSnackbarLifetime);
  return queue.with(place, { ...last, lifeTime });
}

const hasSameText = (a: QueuedSnackbar, b: QueuedSnackbar) =>
  a.type === b.type && a.text === b.text && a.subtext === b.subtext;

/**
 * Starts the exit animation if the snackbar is shown; it stays in the queue until `removeSnackbar`. A waiting one is
 * removed at once.
 */
export function closeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  const [shown, ...waiting] = queue;
  return shown?.id === id ? [{ ...shown, isLeaving: true }, ...waiting] : removeSnackbar(queue, id);
}

export function removeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  return queue.filter(snackbar => snackbar.id !== id);
}
