import type { UserService } from '#connection/user/user-service.ts';
import { wordsOf, wordsOfFormatted } from '#core/formatted-text/words-of.ts';
import type { ChannelMessage } from '../session/channel-message.ts';
import type { ChannelModel } from '../session/channel-model.ts';

/**
 * Finds out whether a line without an answer has arrived in the channel. Several lines may have the same words, so
 * those that have arrived are counted.
 */
export class SentLines {
  private readonly earlier: ReadonlySet<ChannelMessage>;
  private readonly arrived: string[] = [];

  constructor(
    readonly channel: ChannelModel,
    private readonly users: UserService,
  ) {
    this.earlier = new Set(channel.getMessages());
  }

  /** Must be called for each line that has arrived. */
  add(text: string): void {
    this.arrived.push(wordsOf(text));
  }

  /** Whether the channel contains a message with these words that belongs to none of the arrived lines. */
  isInChannel(text: string): boolean {
    const words = wordsOf(text);
    const messages = this.channel.getMessages().filter(message => this.wordsOfOwn(message) === words);
    return messages.length > this.arrived.filter(other => other === words).length;
  }

  /** Returns undefined for messages by others and for those that are older than the lines. */
  private wordsOfOwn(message: ChannelMessage): string | undefined {
    if (message.__typename !== 'ChannelMsgPublic' || this.earlier.has(message)) return undefined;
    if (!this.users.isCurrentUser(message.sender.id)) return undefined;
    return wordsOfFormatted(message.formattedText);
  }
}
