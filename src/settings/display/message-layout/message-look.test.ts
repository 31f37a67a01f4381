/*
 * Runs readMessageLook on stored values that are absent, complete, partial, malformed or no object
 * at all, and compares each result with the defaults.
 */
import { expect, test } from 'vitest';
import { type MessageLook, readMessageLook } from './message-look.ts';

const usual: MessageLook = { mode: 'modern', size: 'normal', showChannelBackground: true };

test.each<[stored: unknown, look: Partial<MessageLook>]>([
  [undefined, {}],
  [
    { mode: 'condensed', size: 'large', showChannelBackground: false },
    { mode: 'condensed', size: 'large', showChannelBackground: false },
  ],
  [{ mode: 'condensed' }, { mode: 'condensed' }],
  [{ mode: 'toString', size: 14, showChannelBackground: 'no' }, {}],
  ['condensed', {}],
])('reads the stored look %j, and replaces invalid values', (stored, look) => {
  // A row names just the fields in which the result departs from the defaults.
  expect(readMessageLook(stored)).toEqual({ ...usual, ...look });
});
