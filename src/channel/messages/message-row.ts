import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import type { ChannelMessage } from '../session/channel-message.ts';
import type { ChannelUser } from '../session/participants.ts';

/**
 * A message with the data needed to render it. It never changes, because the rows read the member's settings
 * themselves.
 */
export interface MessageRow<TMessage extends ChannelMessage = ChannelMessage> {
  readonly uniqueKey: string;
  readonly message: TMessage;
  /** The parsed text. Empty for private messages, which may contain other things than text. */
  readonly text: FormattedText;
  /** The sender's data when the message arrived. Undefined if the sender wasn't in the channel. */
  readonly sender: ChannelUser | undefined;
  /** Consecutive messages of one sender form a set. The first one shows the sender, the last one the reply button. */
  readonly isFirstOfSet: boolean;
  readonly isLastOfSet: boolean;
  readonly isOwn: boolean;
}

export type MessageRowOf<TName extends ChannelMessage['__typename']> = MessageRow<
  Extract<ChannelMessage, { __typename: TName }>
>;
