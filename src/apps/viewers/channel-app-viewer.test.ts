/*
 * Checks which app ChannelAppViewer keeps active when apps open and close, and what it reports to
 * analytics. The tests share one mocked logEvent.
 */
import { expect, test, vi } from 'vitest';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { ChannelAppViewer } from './channel-app-viewer.ts';

const logEvent = vi.fn();
/**
 * Each character of the string becomes the id of one app. The first app is active, and the others
 * open in the background.
 */
const openAll = (appIds: string) => {
  const viewer = new ChannelAppViewer({ logEvent } as unknown as FirebaseAnalyticsService);
  for (const appId of appIds) viewer.addApp({ appId } as AppInstance);
  return viewer;
};

// In the first case C moves from index 2 to 1, so the index has to follow. In the third, D moves
// up to index 2 and takes over. In the fourth, index 2 is past the end and falls back to B at 1.
test.each([
  { open: 'ABCD', played: 'C', closed: 'A', next: 'C' },
  { open: 'ABCD', played: 'C', closed: 'D', next: 'C' },
  { open: 'ABCD', played: 'C', closed: 'C', next: 'D' },
  { open: 'ABC', played: 'C', closed: 'C', next: 'B' },
  { open: 'A', played: 'A', closed: 'A', next: undefined },
])('of $open, $played is played and $closed closes: then $next is played', ({ open, played, closed, next }) => {
  const viewer = openAll(open);
  viewer.setActiveAppIndex(open.indexOf(played));
  viewer.removeApp(closed);
  expect(viewer.activeApp?.appId).toBe(next);
});

test('an app made by members becomes active, any other one opens in the background', () => {
  // Has to come before C is added, so that its delayed switch runs on the fake clock.
  vi.useFakeTimers();
  const viewer = openAll('AB');
  viewer.prevApp();
  expect(viewer.activeApp?.appId).toBe('A');
  viewer.addApp({ appId: 'C', isUserApp: true } as AppInstance);
  viewer.addApp({ appId: 'D' } as AppInstance);
  expect(viewer.activeApp?.appId).toBe('A');
  vi.advanceTimersByTime(50);
  expect(viewer.activeApp?.appId).toBe('C');
  vi.useRealTimers();
});

test('several open apps are reported once, and again only after the drawer was empty', () => {
  // Earlier tests have logged to the same mock.
  logEvent.mockClear();
  const viewer = openAll('ABC');
  for (const appId of 'ABC') viewer.removeApp(appId);
  expect(logEvent.mock.calls.map(([, event]) => event)).toEqual(['Opened', 'AppSwitcher_MultiAppAvailable', 'Closed']);
});
