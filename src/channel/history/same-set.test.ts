import { expect, test } from 'vitest';
import type { ChannelMessage } from '../session/channel-message.ts';
import { doMessagesBelongToSameSet } from './same-set.ts';

type Kind = 'Public' | 'System' | 'Action' | 'PrivateGroup';

const said = (kind: Kind, by: string, to = '') =>
  ({ __typename: `ChannelMsg${kind}`, sender: { id: by }, receiver: [...to].map(id => ({ id })) }) as ChannelMessage;

const written = (by: string, conversation: string) =>
  ({
    __typename: 'CLIENT_MESSENGER_MESSAGE',
    message: { sender: { id: by } },
    conversation: { id: conversation },
  }) as ChannelMessage;

test.each([
  [said('Public', 'a'), said('Public', 'a'), true],
  [said('Public', 'a'), said('Public', 'b'), false],
  [said('Public', 'a'), said('System', 'a'), false],
  [said('Action', 'a'), said('Action', 'a'), false],
  [said('PrivateGroup', 'a', 'bc'), said('PrivateGroup', 'a', 'cb'), true],
  [said('PrivateGroup', 'a', 'bc'), said('PrivateGroup', 'a', 'b'), false],
  [written('a', '1'), written('a', '1'), true],
  [written('a', '1'), written('a', '2'), false],
  [written('a', '1'), said('Public', 'a'), false],
])('%j and %j belong to the same set: %s', (previous, next, isOneSet) => {
  expect(doMessagesBelongToSameSet(previous, next)).toBe(isOneSet);
});
