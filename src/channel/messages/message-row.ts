import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import type { ChannelMessage } from '../session/channel-message.ts';
import type { ChannelUser } from '../session/participants.ts';

/** A message with all that it takes to draw it. It never changes: what the member chooses is read by the rows. */
export interface MessageRow<TMessage extends ChannelMessage = ChannelMessage> {
  readonly uniqueKey: string;
  readonly message: TMessage;
  /** Empty for a private message, whose content may be anything. */
  readonly text: FormattedText;
  /** As the channel knew the sender at that moment. Undefined if the sender wasn't in it. */
  readonly sender: ChannelUser | undefined;
  /** Neighbouring messages of one sender are a set: the first names the sender, the last can be answered. */
  readonly isFirstOfSet: boolean;
  readonly isLastOfSet: boolean;
  readonly isOwn: boolean;
}

export type MessageRowOf<TName extends ChannelMessage['__typename']> = MessageRow<
  Extract<ChannelMessage, { __typename: TName }>
>;
