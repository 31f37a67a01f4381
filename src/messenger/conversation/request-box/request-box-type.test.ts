import { expect, test } from 'vitest';
import { doMembersKnowEachOther, getCommunicationRequestBoxType } from './request-box-type.ts';

const sentBy = (senders: string) => [...senders].map(id => ({ sender: { id } }));

test.each([
  ['', 'sender_no_messages', false],
  ['', 'potential_mentee', true],
  ['AA', 'sender_no_response', false],
  ['AB', 'sender', false],
  ['BA', 'receiver', false],
])('after "%s" Anna sees "%s"', (senders, type, hasMenteeStatus) => {
  expect(getCommunicationRequestBoxType(sentBy(senders), 'A', hasMenteeStatus)).toBe(type);
});

test.each([
  ['AABABBAB', true],
  ['ABABAAA', false],
  ['BABABA', true],
  ['AAAA', false],
])('after "%s" the two members know each other: %s', (senders, isAcquainted) => {
  expect(doMembersKnowEachOther(sentBy(senders))).toBe(isAcquainted);
});
