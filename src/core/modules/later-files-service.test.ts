/*
 * Runs the service in a stubbed browser and compares the requested files with an expected list,
 * where the start page and the file list are answered but not recorded.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LaterFilesService } from './later-files-service.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const client = { script: '/assets/index-old.js', later: '/assets/list.json' };
const files = ['/assets/contacts.js', '/assets/profile.js', '/assets/party.svg'];

test.each([
  ['fetches all files of the client', {}, files],
  ['fetches nothing for members who save data', { connection: { saveData: true } }, []],
  ['stops when a new release has deleted the files', {}, files.slice(0, 2), '/assets/profile.js'],
])('%s after the login', async (_what, browser, expected, deleted?: string) => {
  // Must come before the service is created, whose 5000 ms wait would otherwise pass in real time.
  vi.useFakeTimers();
  const requested: string[] = [];
  vi.stubGlobal('clientFiles', client);
  vi.stubGlobal('navigator', browser);
  vi.stubGlobal('fetch', async (address: string) => {
    if (address === '/') return new Response('clientFiles={"script":"/assets/index-new.js"}');
    if (address === client.later) return Response.json(files);
    requested.push(address);
    // After the 404 for `profile.js`, `party.svg` must not follow, and a second request for
    // `profile.js` would also fail the comparison.
    return new Response('', { status: address === deleted ? 404 : 200 });
  });
  new LaterFilesService({ firstScreen: { shown: Promise.resolve() } } as never);
  await vi.runAllTimersAsync();
  expect(requested).toEqual(expected);
});
