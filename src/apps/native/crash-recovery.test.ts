/*
 * Checks which command a crash leads to, and that the waiting time counts per app id. The times
 * outlive a single call of the helper, so the order of the calls and of the clock's steps matters.
 */
import { expect, test, vi } from 'vitest';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { recoverCrashedApp } from './crash-recovery.ts';

function crash(channelName: string, appId: string): string | undefined {
  const invokeCommand = vi.fn();
  const services = {
    analytics: { logEvent: () => {} } as unknown as FirebaseAnalyticsService,
    commands: { invokeCommand } as unknown as CommandService,
  };
  recoverCrashedApp({ channelName, appId } as AppInstance, services);
  // Undefined if no command was invoked, as the optional chaining then skips the rest.
  return invokeCommand.mock.calls[0]?.[0].commandName;
}

test('games open again after a crash, each of them once a minute', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.useFakeTimers();
  expect(crash('Altes QUORVAN 2', 'map')).toBe('refreshgame');
  vi.advanceTimersByTime(30_000);
  expect(crash('Altes QUORVAN 2', 'map')).toBeUndefined();
  expect(crash('Pellix', 'game544115x')).toBe('bg3');
  expect(crash('Pellix', 'other')).toBe('menü');
  expect(crash('pellix', 'third')).toBeUndefined();
  // Now 61 s have passed since the first crash, just over the limit of 60 s.
  vi.advanceTimersByTime(31_000);
  expect(crash('Altes QUORVAN 2', 'map')).toBe('refreshgame');
  vi.useRealTimers();
});
