/** Nothing, the bar alone, a part of the chat, or all of it: title bar and navigation then make room, too. */
export type AppDrawerState = 'hidden' | 'minimized' | 'split' | 'full';

/** From the smallest to the largest. */
const openStates: readonly AppDrawerState[] = ['minimized', 'split', 'full'];

const SWIPE_DISTANCE = 10;
const SWIPE_DURATION_MS = 300;

/** Where the button leads: up to the largest size, and down again to the smallest. */
export function stateAfterToggle(state: AppDrawerState, previous: AppDrawerState): AppDrawerState {
  if (state !== 'split') return 'split';
  return previous === 'minimized' || previous === 'hidden' ? 'full' : 'minimized';
}

interface FinishedDrag {
  /** In px, and positive where the drawer was pulled down, which makes it larger. */
  readonly distance: number;
  /** In ms. */
  readonly duration: number;
  /** How high the drawer was when it was let go. */
  readonly height: number;
}

/** A flick goes one step. Who takes their time gets the size that is nearest. */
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

/** The height that the chat will have in the next state: by then, title bar and navigation have gone or come. */
export function chatHeightAfterStep(
  from: AppDrawerState,
  to: AppDrawerState,
  chatHeight: number,
  freedHeight: number,
): number {
  return chatHeight + (Number(to === 'full') - Number(from === 'full')) * freedHeight;
}
