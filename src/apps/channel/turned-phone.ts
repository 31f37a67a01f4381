import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { AppDrawerState } from './drawer-steps.ts';

/** Delay until the page has its new layout, in ms. */
const TURN_DELAY_MS = 100;

interface Drawer {
  readonly state: AppDrawerState;
  setState(state: AppDrawerState): void;
}

/**
 * Enlarges the game to the full size when a phone is turned sideways, because it has no room for both game and chat.
 * Turning it back restores the split view. Returns a function that stops this.
 */
export function fillTurnedPhone(drawer: Drawer, screen: ScreenService): () => void {
  let isFilled = false;
  let turn = Disposable.empty;
  const stop = watchValue(
    { name: 'Show the game in full size in landscape' },
    () => screen.isStackedLayout && screen.isLandscape,
    isTurned => {
      turn.dispose();
      if (isTurned) isFilled = drawer.state === 'split';
      if (!isFilled) return;
      const [from, to] = isTurned ? (['split', 'full'] as const) : (['full', 'split'] as const);
      turn = disposableTimeout(TURN_DELAY_MS, () => {
        if (drawer.state === from) drawer.setState(to); // the member may have changed it meanwhile
      });
    },
  );
  return () => {
    stop();
    turn.dispose();
  };
}
