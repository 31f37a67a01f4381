/*
 * Checks with fake timers that the wait goes on while the browser reports no network and requests
 * fail, and that either sign of recovery ends it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { waitUntilOnline } from './wait-until-online.ts';

/**
 * Stands in for both `window` and `navigator`, so the `onLine` flag and the "online" event share
 * one object.
 */
const page = Object.assign(new EventTarget(), { onLine: false });
const askServer = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  page.onLine = false;
  askServer.mockRejectedValue(new TypeError('Failed to fetch'));
  vi.stubGlobal('window', page);
  vi.stubGlobal('navigator', page);
  vi.stubGlobal('fetch', askServer);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

function comeBack() {
  page.onLine = true;
  page.dispatchEvent(new Event('online'));
}

test.each([
  ['the network comes back', comeBack, 0],
  ['the server answers, although the browser reports no network', () => askServer.mockResolvedValue({}), 5000],
])('the wait ends when %s', async (_what, change, wait) => {
  const goOn = vi.fn();
  waitUntilOnline('/').then(goOn);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(goOn).not.toHaveBeenCalled();
  change();
  await vi.advanceTimersByTimeAsync(wait);
  expect(goOn).toHaveBeenCalledOnce();
  // Whichever way the wait ends, it must leave no retry timer behind.
  expect(vi.getTimerCount()).toBe(0);
});
