import type { ChannelMessageFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { NewPrivateMessage } from '#messenger/service-ids.ts';

export const clientMessengerMessageType = 'CLIENT_MESSENGER_MESSAGE';

/** A private message that the member sees in the channel, too. The client makes it; no channel has ever heard it. */
export interface MirroredMessage {
  readonly __typename: typeof clientMessengerMessageType;
  readonly id: string;
  readonly message: NewPrivateMessage['conversationMessage'];
  readonly conversation: NewPrivateMessage['conversation'];
}

/** What is said in a channel. */
export type SpokenMessage = ChannelMessageFragment;

export type ChannelMessage = SpokenMessage | MirroredMessage;

/** Whether the message has everything that it takes to draw it. */
export function isWhole(message: SpokenMessage | null): boolean {
  if (typeof message?.id !== 'string') return false;
  const named = message.__typename === 'ChannelMsgPrivateGroup' ? message.receiver : [];
  return Array.isArray(named) && [message.sender, ...named].every(user => typeof user?.id === 'string');
}
