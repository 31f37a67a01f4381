/*
 * Turns a simulated phone sideways and back, and checks which drawer size results, with fake
 * timers in place of the layout delay.
 */
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { AppDrawerState } from './drawer-steps.ts';
import { fillTurnedPhone } from './turned-phone.ts';

// In the last row the member minimizes the filled drawer. Turning back then finds 'minimized'
// instead of 'full' and leaves it alone.
test.each<[start: AppDrawerState, choice: AppDrawerState | undefined, turned: AppDrawerState, back: AppDrawerState]>([
  ['split', undefined, 'full', 'split'],
  ['minimized', undefined, 'minimized', 'minimized'],
  ['full', undefined, 'full', 'full'],
  ['split', 'minimized', 'full', 'minimized'],
])(
  'a drawer that is %s, and made %s on the turned phone, was %s there and becomes %s',
  (start, choice, turned, back) => {
    vi.useFakeTimers();
    const screen = observable({ isStackedLayout: true, isLandscape: false });
    const drawer = {
      state: start,
      setState: (state: AppDrawerState) => {
        drawer.state = state;
      },
    };
    // The watcher reacts to the observable screen, and 100 ms is just enough for its delayed step
    // to run.
    const turn = (isLandscape: boolean) => {
      runInAction(() => Object.assign(screen, { isLandscape }));
      vi.advanceTimersByTime(100);
    };
    const end = fillTurnedPhone(drawer, screen as ScreenService);
    turn(true);
    expect(drawer.state).toBe(turned);
    if (choice) drawer.setState(choice);
    turn(false);
    expect(drawer.state).toBe(back);
    end();
    vi.useRealTimers();
  },
);
