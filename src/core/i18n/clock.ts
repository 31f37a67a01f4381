import { createAtom } from 'mobx';
import { useSyncExternalStore } from 'react';
import { useService } from '../container/container-context.ts';
import { observeEffect } from '../container/reactions.ts';
import { $I18n } from '../service-ids.ts';
import type { I18n } from './i18n.ts';

/** Short, because timers stand still while the device sleeps. */
const INTERVAL_MS = 10_000;

let timer: ReturnType<typeof setInterval>;

/** One clock for all texts and values that depend on the current time. It only runs while they are shown. */
const clock = createAtom(
  'Clock',
  () => {
    timer = setInterval(tick, INTERVAL_MS);
    document.addEventListener('visibilitychange', tick);
  },
  () => {
    clearInterval(timer);
    document.removeEventListener('visibilitychange', tick);
  },
);

function tick(): void {
  clock.reportChanged();
}

/** Returns the start of the current day, in ms. Observable, so read it in a computed value, which changes at midnight. */
export function startOfToday(): number {
  clock.reportObserved();
  return new Date().setHours(0, 0, 0, 0);
}

/**
 * Returns a text that depends on the current time, such as "5 minutes ago", and renders the component again when it
 * changes.
 */
export function useTimeText(format: (i18n: I18n) => string): string {
  const i18n = useService($I18n);
  return useSyncExternalStore(followClock, () => format(i18n));
}

const followClock = (onTick: () => void) =>
  observeEffect({ name: 'Follow the clock' }, () => {
    clock.reportObserved();
    onTick();
  });
