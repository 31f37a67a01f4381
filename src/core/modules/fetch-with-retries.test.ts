/*
 * Counts how often code that never loads is requested, depending on what the server returns as the
 * current page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchWithRetries } from './fetch-with-retries.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pageOf = (script: string) => async () =>
  new Response(`<script>window.clientFiles={"script":"${script}"}</script>`);

// Four attempts are three with a delay after each, plus a last one. Only a page that mentions
// clientFiles but not the old script ends this early.
test.each([
  ['once if a newer version has been released', pageOf('/assets/index-new.js'), 1],
  ['several times while the version is the same', pageOf('/assets/index-old.js'), 4],
  ['several times if a proxy answers', async () => new Response('Please log in to this network'), 4],
  ['several times without a connection', () => Promise.reject(new TypeError('Failed to fetch')), 4],
])('a file that can’t be loaded is requested %s', async (_when, answer, attempts) => {
  vi.useFakeTimers();
  vi.stubGlobal('clientFiles', { script: '/assets/index-old.js' });
  vi.stubGlobal('fetch', answer);
  const fetchCode = vi.fn().mockRejectedValue(new Error('not found'));
  // Attached before the timers run, so that the rejection is already handled when it occurs.
  const failure = expect(fetchWithRetries(fetchCode)).rejects.toThrow('Code could not be fetched: not found');
  await vi.runAllTimersAsync();
  await failure;
  expect(fetchCode).toHaveBeenCalledTimes(attempts);
});
