/*
 * Builds the push worker into a temporary folder and runs the script in a separate context whose
 * globals are recording fakes. The recorded calls show that both SDK files are loaded before the
 * app is initialised and messaging starts. The same script then goes into the content security
 * policy, which has to list the loaded addresses. The second case leaves one value empty and
 * expects a warning instead of a file.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';
import { expect, it, vi } from 'vitest';
import { siteHeaders } from '../../../scripts/build/site-headers.ts';
import { writeMessagingServiceWorker } from './messaging-service-worker.ts';

const project = {
  VITE_PUSH_API_KEY: 'key',
  VITE_PUSH_AUTH_DOMAIN: 'auth.test',
  VITE_PUSH_DATABASE_URL: 'https://data.test',
  VITE_PUSH_PROJECT_ID: 'murvels-0a1b2',
  VITE_PUSH_STORAGE_BUCKET: 'bucket.test',
  VITE_PUSH_SENDER_ID: '103953800507',
  VITE_PUSH_APP_ID: '1:103953800507:web:0a',
  VITE_PUSH_MEASUREMENT_ID: 'G-A',
};

/**
 * Returns undefined if no worker was written. The script is read into memory first because the
 * folder is removed before the tests look at the result.
 */
function buildWorker(values: Record<string, string>) {
  const site = mkdtempSync(join(tmpdir(), 'site-'));
  writeMessagingServiceWorker(site, values);
  const file = join(site, 'firebase-messaging-sw.js');
  const script = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  rmSync(site, { recursive: true });
  return script;
}

it('starts the SDK from the given host with the whole configuration', () => {
  const calls: unknown[][] = [];
  const note = (name: string) => (argument?: unknown) => void calls.push([name, argument]);
  const worker = buildWorker({ ...project, VITE_PUSH_SDK_HOST: 'https://sdk.test' })!;
  runInNewContext(worker, {
    importScripts: note('load'),
    firebase: { initializeApp: note('initialise'), messaging: note('receive') },
  });
  expect(calls).toEqual([
    ['load', 'https://sdk.test/firebasejs/7.3.0/firebase-app.js'],
    ['load', 'https://sdk.test/firebasejs/7.3.0/firebase-messaging.js'],
    [
      'initialise',
      {
        apiKey: 'key',
        authDomain: 'auth.test',
        databaseURL: 'https://data.test',
        projectId: 'murvels-0a1b2',
        storageBucket: 'bucket.test',
        messagingSenderId: '103953800507',
        appId: '1:103953800507:web:0a',
        measurementId: 'G-A',
      },
    ],
    ['receive', undefined],
  ]);
  // The spaces around the address make sure that it is a complete entry of the policy, not the
  // beginning of a longer one.
  const policy = siteHeaders([worker])['content-security-policy'];
  for (const [call, address] of calls) if (call === 'load') expect(policy).toContain(` ${address} `);
});

it('is left out when the configuration is incomplete', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // One empty value out of eight is enough to skip the file. As 1 is less than 8, the
  // configuration counts as begun, which is why a warning is expected.
  expect(buildWorker({ ...project, VITE_PUSH_APP_ID: '' })).toBeUndefined();
  expect(warn).toHaveBeenCalledWith('No push messages: VITE_PUSH_APP_ID not set');
  warn.mockRestore();
});
