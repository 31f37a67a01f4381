import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { AppDrawerState } from './drawer-steps.ts';

/** The page needs a moment to take its new form. */
const TURN_DELAY_MS = 100;

interface Drawer {
  readonly state: AppDrawerState;
  setState(state: AppDrawerState): void;
}

/** A phone on its side has room for a game or for the chat. Whoever sees both gets the game, until the phone stands again. */
export function fillTurnedPhone(drawer: Drawer, screen: ScreenService): () => void {
  let isFilled = false;
  let turn = Disposable.empty;
  const stop = watchValue(
    { name: 'Fill a turned phone with the game' },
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
