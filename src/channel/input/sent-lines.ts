import type { UserService } from '#connection/user/user-service.ts';
import { wordsOf, wordsOfFormatted } from '#core/formatted-text/words-of.ts';
import type { ChannelMessage } from '../session/channel-message.ts';
import type { ChannelModel } from '../session/channel-model.ts';

/**
 * Sends lines to a channel, and finds out whether a line without an answer has arrived. The service formats smileys and
 * mentions differently, so a line is recognised by its words. Lines with the same words are counted.
 */
export class SentLines {
  private readonly earlier: ReadonlySet<ChannelMessage>;
  /** The words of all lines that are known to have arrived. */
  private readonly arrived: string[] = [];
  private readonly running = new Map<PromiseLike<unknown>, string>();

  constructor(
    readonly channel: ChannelModel,
    private readonly users: UserService,
  ) {
    this.earlier = new Set(channel.getMessages());
  }

  async send(text: string) {
    const words = wordsOf(text);
    const request = this.channel.send(text);
    this.running.set(request, words);
    const result = await request;
    this.running.delete(request);
    if (!result.isError()) this.arrived.push(words);
    return result;
  }

  /** Whether the channel contains a message with these words that belongs to no other line. */
  async hasArrived(text: string): Promise<boolean> {
    const words = wordsOf(text);
    // As long as another line with the same words is on its way, a message may belong to either of them.
    await Promise.all([...this.running].filter(([, other]) => other === words).map(([request]) => request));
    const messages = this.channel.getMessages().filter(message => this.wordsOfOwn(message) === words);
    const isFound = messages.length > this.arrived.filter(other => other === words).length;
    if (isFound) this.arrived.push(words);
    return isFound;
  }

  /** Returns undefined for messages by others and for those that are older than the lines. */
  private wordsOfOwn(message: ChannelMessage): string | undefined {
    if (message.__typename !== 'ChannelMsgPublic' || this.earlier.has(message)) return undefined;
    if (!this.users.isCurrentUser(message.sender.id)) return undefined;
    return wordsOfFormatted(message.formattedText);
  }
}
