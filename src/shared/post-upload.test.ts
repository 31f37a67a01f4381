/*
 * Runs `postUpload` against a fake request and a fake clock, so that minutes of waiting pass at
 * once. Sending stores the request in `FakeRequest.latest`, and the test then calls its handlers
 * by hand to play the part of the server and the network.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { postUpload } from './post-upload.ts';

/** Replaces the browser's `XMLHttpRequest`. The test decides how the upload proceeds. */
class FakeRequest {
  static latest: FakeRequest;
  readonly upload: { onprogress?: () => void } = {};
  status = 200;
  responseText = 'OK';
  onload?: () => void;
  onerror?: () => void;
  onabort?: () => void;
  onloadend?: () => void;
  open() {}
  send() {
    FakeRequest.latest = this;
  }
  /**
   * The standstill timer ends up here, and `onabort` is what rejects the promise.
   */
  abort() {
    this.onabort?.();
    this.onloadend?.();
  }
  answer(status: number) {
    this.status = status;
    this.onload?.();
    this.onloadend?.();
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('an upload also works without permission for progress events', async () => {
  const upload = postUpload('http://photos.test/1', new FormData());
  const watched = FakeRequest.latest;
  watched.onerror?.();
  // Lets the rejection reach the `catch` in `postUpload`, which sends the second, unwatched
  // request.
  await vi.advanceTimersByTimeAsync(0);
  expect(FakeRequest.latest).not.toBe(watched);
  expect(FakeRequest.latest.upload.onprogress).toBeUndefined();
  FakeRequest.latest.answer(200);
  expect((await upload).ok).toBe(true);
});

test('an upload takes as long as it needs, and ends after 30 s without progress', async () => {
  const slow = postUpload('http://photos.test/1', new FormData());
  // Ten steps of 29 s add up to 290 s, but each event restarts the limit of 30 s.
  for (let step = 0; step < 10; step++) {
    vi.advanceTimersByTime(29_000);
    FakeRequest.latest.upload.onprogress?.();
  }
  FakeRequest.latest.answer(200);
  expect(await slow).toEqual({ ok: true, text: 'OK' });

  const refused = postUpload('http://photos.test/2', new FormData());
  FakeRequest.latest.answer(403);
  expect((await refused).ok).toBe(false);

  // The event after 20 s restarts the limit, so this upload ends after 50 s.
  const stuck = postUpload('http://photos.test/3', new FormData());
  vi.advanceTimersByTime(20_000);
  FakeRequest.latest.upload.onprogress?.();
  vi.advanceTimersByTime(30_000);
  await expect(stuck).rejects.toThrow('standstill');
});
