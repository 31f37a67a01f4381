/**
 * The size of the drawer: nothing, only its bar, a part of the chat, or all of it including the title bar and the
 * navigation.
 */
export type AppDrawerState = 'hidden' | 'minimized' | 'split' | 'full';

/** Ordered from the smallest to the largest. */
const openStates: readonly AppDrawerState[] = ['minimized', 'split', 'full'];

const SWIPE_DISTANCE = 10;
const SWIPE_DURATION_MS = 300;

/** Returns the next state when the button is pressed: step by step up to the largest size, then down again. */
export function stateAfterToggle(state: AppDrawerState, previous: AppDrawerState): AppDrawerState {
  if (state !== 'split') return 'split';
  return previous === 'minimized' || previous === 'hidden' ? 'full' : 'minimized';
}

interface FinishedDrag {
  /** In px. Positive if the drawer was pulled down, which enlarges it. */
  readonly distance: number;
  /** In ms. */
  readonly duration: number;
  /** The height of the drawer when it was released, in px. */
  readonly height: number;
}

/** A quick swipe moves one step. After a slow drag, the drawer gets the nearest size. */
export function stateAfterDrag(
  state: AppDrawerState,
  { distance, duration, height }: FinishedDrag,
  heightOf: (state: AppDrawerState) => number,
): AppDrawerState {
  if (Math.abs(distance) >= SWIPE_DISTANCE && duration <= SWIPE_DURATION_MS) {
    return openStates[openStates.indexOf(state) + Math.sign(distance)] ?? state;
  }
  const distanceTo = (other: AppDrawerState) => Math.abs(heightOf(other) - height);
  return openStates.reduce((nearest, other) => {
    return distanceTo(other) < distanceTo(nearest) ? other : nearest;
  }, state);
}

/**
 * Returns the height that the chat will have in the next state. The title bar and the navigation disappear for a full
 * drawer.
 */
export function chatHeightAfterStep(
  from: AppDrawerState,
  to: AppDrawerState,
  chatHeight: number,
  freedHeight: number,
): number {
  return chatHeight + (Number(to === 'full') - Number(from === 'full')) * freedHeight;
}
