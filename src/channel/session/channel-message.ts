import type { ChannelMessageFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { NewPrivateMessage } from '#messenger/service-ids.ts';

export const clientMessengerMessageType = 'CLIENT_MESSENGER_MESSAGE';

/**
 * A private message that is also shown in the channel. Created by the client, so the service's channel doesn't contain
 * it.
 */
export interface MirroredMessage {
  readonly __typename: typeof clientMessengerMessageType;
  readonly id: string;
  readonly message: NewPrivateMessage['conversationMessage'];
  readonly conversation: NewPrivateMessage['conversation'];
}

/** A message that was sent to the channel. */
export type SpokenMessage = ChannelMessageFragment;

export type ChannelMessage = SpokenMessage | MirroredMessage;

/** Whether the message contains all data needed to render it. */
export function isComplete(message: SpokenMessage | null): boolean {
  if (typeof message?.id !== 'string') return false;
  const named = message.__typename === 'ChannelMsgPrivateGroup' ? message.receiver : [];
  return Array.isArray(named) && [message.sender, ...named].every(user => typeof user?.id === 'string');
}

/**
 * Whether two records are the same message. The id isn't enough, because whispers and messages by bots may come from
 * another channel.
 */
export function isSameMessage(one: ChannelMessage, other: ChannelMessage): boolean {
  if (one.id !== other.id || one.__typename !== other.__typename) return false;
  if (one.__typename === clientMessengerMessageType || other.__typename === clientMessengerMessageType) return true;
  return one.sender.id === other.sender.id && one.formattedText === other.formattedText;
}
