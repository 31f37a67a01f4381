/*
 * Tests SnapService together with the real ClientSnapState, decryption and server functions; only
 * fetch and FileReader are replaced. The tests follow a snap from the availability check through
 * holding and releasing it to the stored record, including lost connections and expired records.
 * Time is moved on with the pass function of the test client.
 */
import { expect, test, vi } from 'vitest';
import { startTestClient } from '../../testing/test-client.ts';
import type { SnapContent, StoredSnapState } from './client-snap-state.ts';
import { SnapService } from './snap-service.ts';

const HOUR = 60 * 60 * 1000;
const decryptionKey = '0123456789abcdef0123456789abcdef';

/** Encrypts a picture like the service does. */
async function encrypt(picture: string): Promise<ArrayBuffer> {
  // The derivation has to mirror decryptSnap, with the password as its own salt and the same
  // iterations, hash and key length. Otherwise decryption would fail and the snap would become
  // unavailable.
  const password = new TextEncoder().encode(decryptionKey);
  const material = await crypto.subtle.importKey('raw', password, 'PBKDF2', false, ['deriveKey']);
  const derivation = { name: 'PBKDF2', salt: password, iterations: 128, hash: 'SHA-1' };
  const key = await crypto.subtle.deriveKey(derivation, material, { name: 'AES-CBC', length: 128 }, false, ['encrypt']);
  // Takes 16 bytes, where decryptSnap takes 16 characters. Both give the same result because the
  // key is plain ASCII.
  const iv = password.slice(0, 16);
  return crypto.subtle.encrypt({ name: 'AES-CBC', iv }, key, new TextEncoder().encode(picture));
}

/**
 * The url already has a query, since isSnapAvailable appends its parameter with an ampersand.
 */
const snap = (photoId: string): SnapContent => ({
  __typename: 'ConversationSnapMessageContent',
  imageAccepted: true,
  sensitiveContentClassification: 'none',
  snap: { __typename: 'UserSentSnap', url: `/${photoId}?snap`, photoId, duration: 5, decryptionKey },
});

function startSnaps(answer = 'OK|', stored: Partial<StoredSnapState>[] = []) {
  const client = startTestClient();
  // Has to happen before the service is made, because its constructor reads the storage.
  if (stored.length) localStorage.setItem('snaps', JSON.stringify(stored));
  // Plays both roles of the server. The content type of the picture matters: downloadSnap returns
  // undefined for types it doesn't know.
  const fetchSnap = vi.fn(async (url: string) =>
    url.endsWith('checkOnly=true')
      ? new Response(answer)
      : new Response(await encrypt('a picture'), { headers: { 'content-type': 'application/octet-stream' } }),
  );
  vi.stubGlobal('fetch', fetchSnap);
  // Builds the data URL from the text of the blob, so the expected value can be written with btoa.
  vi.stubGlobal(
    'FileReader',
    class {
      result = '';
      onload = () => {};
      async readAsDataURL(content: Blob) {
        this.result = `data:${content.type};base64,${btoa(await content.text())}`;
        this.onload();
      }
    },
  );
  return { ...client, service: client.make(SnapService), fetchSnap };
}

test('a snap is decrypted when it is first held, and its remaining time survives a reload', async () => {
  const { service, pass } = startSnaps();
  const state = service.getOrCreateClientSnapState('m', snap('p'));
  expect(state.isAvailable).toBeUndefined();
  await vi.waitFor(() => expect(state.remainingTime).toBe(5));

  state.maybeDownloadSnap();
  // The count goes from 5 to 4 at once, then to 3 and 2 after one and two seconds. Releasing at
  // 2.5 seconds leaves 2, and the next 5 seconds change nothing.
  state.startDecrementTimer();
  await vi.waitFor(() => expect(state.decryptedSnap).toBe(`data:image/png;base64,${btoa('a picture')}`));
  await pass(2500);
  state.stopDecrementTimer();
  await pass(5000);
  expect(state.remainingTime).toBe(2);
  expect(JSON.parse(localStorage.getItem('snaps')!)).toMatchObject([{ id: 'p', remainingTime: 2 }]);

  // Continues from 2: 1 at once, 0 after a second, and unavailable after another. Stopping then
  // deletes the record, as no time is left.
  state.startDecrementTimer();
  await pass(2000);
  expect(state.isAvailable).toBe(false);
  state.stopDecrementTimer();
  expect(localStorage.getItem('snaps')).toBe('[]');
});

test('a snap without a connection keeps its time, and can be tried again', async () => {
  const { service, fetchSnap, pass } = startSnaps();
  // Only the first request fails, which is the availability check made on creation. The retry gets
  // the normal answer.
  fetchSnap.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const state = service.getOrCreateClientSnapState('m', snap('p'));
  await vi.waitFor(() => expect(state.isOutOfReach).toBe(true));
  state.retry();
  await vi.waitFor(() => expect(state.remainingTime).toBe(5));

  // Fails after 10 seconds, long after the 5 seconds of the snap have run out. The state is
  // unavailable by then, and the failure has to bring back the full time.
  fetchSnap.mockImplementationOnce(
    () => new Promise((_, reject) => setTimeout(() => reject(new TypeError('Failed to fetch')), 10_000)),
  );
  state.maybeDownloadSnap();
  state.startDecrementTimer();
  await pass(10_000);
  expect(state).toMatchObject({ isOutOfReach: true, isAvailable: true, remainingTime: 5 });
});

// The columns are the name, the answer of the server, the stored records, the expected
// availability and the number of requests. Creation times are relative to now. A record of 23
// hours answers the question without a request, while one of 25 hours is dropped, so the server is
// asked.
test.each<[string, string, Partial<StoredSnapState>[], boolean, number]>([
  ['the service confirms it', 'OK|12', [], true, 1],
  ['the service answers in lower case', 'ok|', [], false, 1],
  ['some time is left from yesterday', '', [{ id: 'p', remainingTime: 3, creationTimestamp: -23 * HOUR }], true, 0],
  [
    'the stored remaining time is too old',
    '',
    [{ id: 'p', remainingTime: 3, creationTimestamp: -25 * HOUR }],
    false,
    1,
  ],
])('decides whether a snap is available: %s', async (_, answer, stored, isAvailable, questions) => {
  const now = new Date('2024-06-10T12:00').getTime();
  const records = stored.map(record => ({ ...record, creationTimestamp: now + record.creationTimestamp! }));
  const { service, fetchSnap } = startSnaps(answer, records);
  const state = service.getOrCreateClientSnapState('m', snap('p'));
  await vi.waitFor(() => expect(state.isAvailable).toBe(isAvailable));
  expect(fetchSnap).toHaveBeenCalledTimes(questions);
});
