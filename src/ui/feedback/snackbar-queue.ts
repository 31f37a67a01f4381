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
  /** In ms since it first appeared; without one it stays until it is closed. */
  readonly lifeTime?: number;
  /** A snackbar that takes the place of another has its key, and appears without any motion. */
  readonly key: string;
  /** On its way out. */
  readonly isLeaving?: boolean;
}

/** In the order of their arrival. The first one is shown. */
export type SnackbarQueue = readonly QueuedSnackbar[];

/** A snackbar of the type of the last one doesn't wait behind it: an error that repeats is shown once, and longer. */
export function addSnackbar(queue: SnackbarQueue, added: QueuedSnackbar): SnackbarQueue {
  const last = queue.at(-1);
  if (!last || last.isLeaving || last.type !== added.type) return [...queue, added];
  const others = queue.slice(0, -1);
  if (last.lifeTime !== undefined) {
    return [...others, { ...last, lifeTime: Math.min(last.lifeTime + snackbarLifetimeExtension, maxSnackbarLifetime) }];
  }
  return [...others, added.lifeTime === undefined ? { ...added, key: last.key } : added];
}

/** The one that is shown leaves visibly and stays until `removeSnackbar`; one that waits is just gone. */
export function closeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  const [shown, ...waiting] = queue;
  return shown?.id === id ? [{ ...shown, isLeaving: true }, ...waiting] : removeSnackbar(queue, id);
}

export function removeSnackbar(queue: SnackbarQueue, id: string): SnackbarQueue {
  return queue.filter(snackbar => snackbar.id !== id);
}
