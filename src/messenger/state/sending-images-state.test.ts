/*
 * Plays courses of uploads and messages against a fresh SendingImagesState and compares the
 * pictures it still lists, in order. Those that can be retried are marked with "again?".
 */
import { expect, test } from 'vitest';
import type { Message } from '../cache/records.ts';
import type { UnsentPicture } from '../pictures/unsent-pictures.ts';
import { SendingImagesState } from './sending-images-state.ts';

const message = (timestamp: number) =>
  ({
    timestamp: String(timestamp),
    sender: { id: '1' },
    content: { __typename: 'ConversationImageMessageContent' },
  }) as Message;

/**
 * Two pictures, "a" and "b", are sent at the same time. "arrived" means that one of them has come back as a message,
 * but it is unknown which. "waiting" means that the upload hasn't begun.
 */
test.each([
  ['arrived', 'b'],
  ['arrived, b accepted', 'a'],
  ['arrived, b accepted, a failed', 'a again?'],
  ['b accepted, arrived, a failed', 'a again?'],
  ['a failed, arrived, b accepted', 'a again?'],
  ['arrived, a accepted, arrived, b failed', ''],
  ['a failed, b accepted, arrived, arrived', ''],
  ['a waiting, a failed, arrived, b failed', 'a again?'],
  ['a accepted', 'a b'],
])('%s: "%s" is still being sent', (course, expected) => {
  const state = new SendingImagesState();
  // Its time equals sentAfter, so it counts as known and isn't taken for one of the pictures.
  const messages = [message(1)];
  const pictures = Object.fromEntries(
    ['a', 'b'].map(image => {
      const file = new File([], image);
      const upload = Promise.resolve(false);
      const picture: UnsentPicture = {
        userId: '1',
        conversationId: '',
        file,
        duration: undefined,
        upload,
        sentAfter: 1,
      };
      state.add({ picture, image, timestamp: 0, retry() {}, discard() {} });
      return [image, picture];
    }),
  );
  // In "arrived, b accepted", the first step hides "a" as the oldest picture. The answer for "b"
  // then removes "b" and lowers the count of arrived messages to 0, so "a" is listed again.
  for (const step of course.split(', ')) {
    const [image = '', event] = step.split(' ');
    // The state holds the same picture object, so it sees the missing upload and doesn't count
    // this picture as one that may have arrived.
    if (event === 'waiting') pictures[image]!.upload = undefined;
    else if (event === 'accepted') state.handleAccepted(image);
    else if (event === 'failed') state.handleFailed(image);
    else {
      messages.push(message(messages.length + 1));
      // The whole list is passed each time. Messages of earlier steps are skipped, because
      // recognizing one raises sentAfter to its time.
      state.recognize(messages);
    }
  }
  expect(state.images.map(({ image, canRetry }) => (canRetry ? `${image} again?` : image)).join(' ')).toBe(expected);
});
