import type { ChannelMessage } from '../session/channel-message.ts';

interface User {
  readonly id: string;
  readonly nick: string;
}

/** Whether two consecutive messages belong together: they have the same sender, type and receivers. */
export function doMessagesBelongToSameSet(previous: ChannelMessage, next: ChannelMessage): boolean {
  if (previous.__typename === 'CLIENT_MESSENGER_MESSAGE') {
    return (
      next.__typename === previous.__typename &&
      next.message.sender.id === previous.message.sender.id &&
      next.conversation.id === previous.conversation.id
    );
  }
  if (next.__typename !== previous.__typename || next.__typename === 'ChannelMsgAction') return false;
  if (next.sender.id !== previous.sender.id) return false;
  if (next.__typename !== 'ChannelMsgPrivateGroup' || previous.__typename !== 'ChannelMsgPrivateGroup') return true;
  return idsOf(next.receiver) === idsOf(previous.receiver);
}

/** Sorted, because the receivers come in any order. */
const idsOf = (users: readonly User[]) =>
  users
    .map(({ id }) => id)
    .sort()
    .join(' ');
