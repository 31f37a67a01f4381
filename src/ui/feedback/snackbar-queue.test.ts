/*
 * Tests the queue functions as plain functions from one queue to the next, without React or
 * timers. Most queues are built by `queueOf`, which adds snackbars in the given order, and are
 * then passed to `closeSnackbar` or `removeSnackbar` as the user interface would do it.
 */
import { describe, expect, test } from 'vitest';
import { addSnackbar, closeSnackbar, type QueuedSnackbar, removeSnackbar } from './snackbar-queue.ts';

/**
 * Shared by all tests, so that two snackbars with the same text still get different ids.
 */
let count = 0;
function snackbar(text: string, lifeTime?: number): QueuedSnackbar {
  const id = `${text}${++count}`;
  // The type is the first word of the text, so "upload 1 / 3" and "upload 2 / 3" share the type
  // "upload". Without a `lifeTime` the snackbar is a lasting one.
  return { id, key: id, type: text.split(' ')[0]!, text, lifeTime };
}
const queueOf = (...added: QueuedSnackbar[]) => added.reduce(addSnackbar, [] as readonly QueuedSnackbar[]);

describe('snackbars', () => {
  test('repeating the current message extends its time, up to ten seconds', () => {
    const first = snackbar('error', 4000);
    // The first entry stays with its id and key, and the repeated one is dropped after adding its
    // 4000 ms.
    expect(queueOf(first, snackbar('error', 4000))).toEqual([{ ...first, lifeTime: 8000 }]);
    // 4000 + 4000 + 4000 would be 12,000, which is cut to the maximum.
    expect(queueOf(first, snackbar('error', 4000), snackbar('error', 4000))).toEqual([{ ...first, lifeTime: 10_000 }]);
  });

  test('a message with another text is queued, even if the type is the same, and only the last message is compared', () => {
    // All three have the type "profile". The third equals the first, but is compared with "profile
    // not saved" and therefore queued.
    const queue = queueOf(...['profile saved', 'profile not saved', 'profile saved'].map(text => snackbar(text, 4000)));
    expect(queue.map(({ text }) => text)).toEqual(['profile saved', 'profile not saved', 'profile saved']);
  });

  test('a lasting snackbar makes room for temporary ones and comes back afterwards', () => {
    const [upload, saved, error] = [snackbar('upload 1 / 3'), snackbar('saved', 4000), snackbar('error', 4000)];
    const queue = queueOf(upload, saved, error);
    // `saved` goes in front of the lasting `upload`, and `error` behind the last temporary one,
    // which is still before `upload`.
    expect(queue).toEqual([saved, error, upload]);
    expect([saved, error].reduce((left, { id }) => removeSnackbar(left, id), queue)).toEqual([upload]);
  });

  test('a lasting snackbar can be replaced in its place, after which its old handle closes nothing', () => {
    const [first, saved, second] = [snackbar('upload 1 / 3'), snackbar('saved', 4000), snackbar('upload 2 / 3')];
    const queue = queueOf(first, saved, second);
    // The entry has the id of `second` but the key of `first`, so React keeps the element while
    // the id of `first` no longer matches anything.
    expect(queue).toEqual([saved, { ...second, key: first.key }]);
    expect(closeSnackbar(queue, first.id)).toEqual(queue);
  });

  test('a snackbar that is leaving is neither extended nor replaced, and leaves first', () => {
    const [first, second] = [snackbar('error', 4000), snackbar('error', 4000)];
    const queue = addSnackbar(closeSnackbar([first], first.id), second);
    expect(queue).toEqual([{ ...first, isLeaving: true }, second]);
    expect(removeSnackbar(queue, first.id)).toEqual([second]);
    const upload = snackbar('upload');
    // `upload` is lasting, but since it is leaving, the new message goes behind it instead of
    // taking its place.
    expect(addSnackbar(closeSnackbar([upload], upload.id), second)).toEqual([{ ...upload, isLeaving: true }, second]);
  });

  test('a waiting snackbar that is closed is never shown', () => {
    const [shown, waiting] = [snackbar('a', 4000), snackbar('b')];
    // Only the first entry counts as shown, so `waiting` is removed without ever being marked as
    // leaving.
    expect(closeSnackbar(queueOf(shown, waiting), waiting.id)).toEqual([shown]);
  });
});
