import { expect, test } from 'vitest';
import { doMembersKnowEachOther, getCommunicationRequestBoxType } from './request-box-type.ts';

const sentBy = (senders: string) => [...senders].map(id => ({ sender: { id } }));
const stranger = { isNewMatch: false, hasMenteeStatus: false };

test.each([
  ['', 'sender_no_messages', stranger],
  ['', 'potential_mentee', { ...stranger, hasMenteeStatus: true }],
  ['AA', 'sender_no_response', stranger],
  ['AB', 'sender', stranger],
  ['BA', 'receiver', stranger],
  ['AB', 'picoraMatch', { isNewMatch: true, hasMenteeStatus: true }],
])('after "%s" Anna sees "%s"', (senders, type, partner) => {
  expect(getCommunicationRequestBoxType(sentBy(senders), 'A', partner)).toBe(type);
});

test.each([
  ['AABABBAB', true],
  ['ABABAAA', false],
  ['BABABA', true],
  ['AAAA', false],
])('after "%s" the two members know each other: %s', (senders, isAcquainted) => {
  expect(doMembersKnowEachOther(sentBy(senders))).toBe(isAcquainted);
});
