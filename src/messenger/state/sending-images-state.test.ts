import { expect, test } from 'vitest';
import { SendingImagesState } from './sending-images-state.ts';

/**
 * Two pictures, "a" and "b", are sent at the same time. "arrived" means that one of them has come back as a message,
 * but it is unknown which.
 */
test.each([
  ['arrived', 'b'],
  ['arrived, b accepted', 'a'],
  ['arrived, b accepted, a failed', 'a again?'],
  ['b accepted, arrived, a failed', 'a again?'],
  ['a failed, arrived, b accepted', 'a again?'],
  ['arrived, a accepted, arrived, b failed', ''],
  ['a accepted', 'a b'],
])('%s: "%s" is still being sent', (course, expected) => {
  const state = new SendingImagesState();
  for (const image of ['a', 'b']) state.add({ image, timestamp: 0, retry() {}, discard() {} });
  for (const step of course.split(', ')) {
    const [image = '', event] = step.split(' ');
    if (event === 'accepted') state.handleAccepted(image);
    else if (event === 'failed') state.handleFailed(image);
    else state.handleArrived();
  }
  expect(state.images.map(({ image, canRetry }) => (canRetry ? `${image} again?` : image)).join(' ')).toBe(expected);
});
