import type { ReactElement } from 'react';

export const defaultSnackbarLifetime = 4000;
const snackbarLifetimeExtension = 4000;
const maxSnackbarLifetime = 10_000;

export interface QueuedSnackbar {
  /** Whoever asked for the snackbar closes it by this. */
  readonly id: string;
  readonly type: string;
  readonly text: string;
  readonly subtext?: string | ReactElement;
  readonly adornment?: string | ReactElement;
  readonly button?: { readonly text: string | ReactElement; readonly onPress?: () => void };
  /** In ms since it first appeared; without one it lasts until it is closed. */
  readonly lifeTime?: number;
  /** A snackbar that takes the place of another has its key, and appears without any motion. */
  readonly key: string;
  /** On its way out. */
  readonly isLeaving?: boolean;
}

/** The first one is shown. Passing ones stand before those that last, which come back afterwards. */
export type SnackbarQueue = readonly QueuedSnackbar[];

export function addSnackbar(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  return added.lifeTime === undefined ? addLasting(queue, added) : addPassing(queue, added);
}

/** Takes the place of the one about the same thing, as "2 / 3" does of "1 / 3". */
function addLasting(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  const place = queue.findIndex(
    ({ type, lifeTime, isLeaving }) => type === added.type && lifeTime === undefined && !isLeaving,
  );
  return place < 0 ? [...queue, added] : queue.with(place, { ...added, key: queue[place]!.key });
}

/** An error that repeats is shown once, and longer. */
function addPassing(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  const place = queue.findLastIndex(({ lifeTime, isLeaving }) => lifeTime !== undefined || isLeaving);
  const last = queue[place];
  if (!last?.lifeTime || last.isLeaving || !hasSameWords(last, added)) return queue.toSpliced(place + 1, 0, added);
  const lifeTime = Math.min(last.lifeTime + snackbarLifetimeExtension, maxSnackbarLifetime);
  return queue.with(place, { ...last, lifeTime });
}

const hasSameWords = (a: QueuedSnackbar, b: QueuedSnackbar) =>
  a.type === b.type && a.text === b.text && a.subtext === b.subtext;

/** The one that is shown leaves visibly and stays until `removeSnackbar`; one that waits is just gone. */
export function closeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  const [shown, ...waiting] = queue;
  return shown?.id === id ? [{ ...shown, isLeaving: true }, ...waiting] : removeSnackbar(queue, id);
}

export function removeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  return queue.filter(snackbar => snackbar.id !== id);
}
