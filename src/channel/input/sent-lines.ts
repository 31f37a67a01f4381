import type { CallError, DomainError } from '#connection/client/call-errors.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { wordsOf, wordsOfFormatted } from '#core/formatted-text/words-of.ts';
import { delay } from '#core/foundation/delay.ts';
import type { SpokenMessage } from '../session/channel-message.ts';
import type { ChannelModel } from '../session/channel-model.ts';

/** How long to wait for the message of a line without an answer before looking for it again, in ms. */
const EVENT_DELAY_MS = 1000;
/** Time limit for finding such a message, in ms. */
const LONGEST_SEARCH_MS = 30_000;
/** Time after which a message that still hasn't arrived counts as lost, in ms. */
const LONGEST_EVENT_DELAY_MS = 60_000;

/** Lines with the same words in the same channel. All smileys have the same words: none. */
interface EqualLines {
  readonly channelId: string;
  readonly words: string;
  /** Id of the channel's latest message before the first of these lines was sent. */
  readonly latestBefore: number;
  /** Ids of the member's messages with these words that have arrived since then. */
  readonly heard: Set<string>;
  /** Number of lines that are certainly stored. */
  stored: number;
  /** Number of requests that haven't ended. */
  running: number;
  /** Number of lines whose result isn't known. After a lost answer, the client still looks for the message. */
  open: number;
  settledAt: number;
}

/**
 * Sends lines to channels. If an answer was lost, it finds out whether the line has arrived. The service gives lines no
 * ids and formats smileys and mentions differently, so a line can only be recognised by its words. Lines with the same
 * words can't be told apart, but they can be counted: one without an answer has arrived if there are more messages than
 * the others explain.
 */
export class SentLines {
  static readonly inject = [$UserService] as const;

  private groups: readonly EqualLines[] = [];
  /** Id of the latest message in each channel. */
  private readonly latest = new Map<string, number>();

  constructor(private readonly users: UserService) {}

  /**
   * Resolves to undefined if the line has arrived, and otherwise to the reason. After a lost answer, `waitForReturn` is
   * called until the result is known. The search ends if it resolves to false.
   */
  async send(
    channel: ChannelModel,
    text: string,
    waitForReturn: () => Promise<boolean>,
  ): Promise<CallError | DomainError<unknown> | undefined> {
    const lines = this.groupOf(channel.id, wordsOf(text));
    lines.open++;
    lines.running++;
    const result = await channel.send(text);
    lines.running--;
    const error = result.isError() ? result.value : undefined;
    if (!error) lines.stored++;
    const isFound = error?.kind === 'NetworkError' && (await this.find(lines, channel, waitForReturn));
    lines.open--;
    lines.settledAt = Date.now();
    return isFound ? undefined : error;
  }

  /** Must be called with every message of every channel, in any order. It may be called repeatedly. */
  hear(channelId: string, { __typename, id, sender, formattedText }: SpokenMessage): void {
    if (__typename !== 'ChannelMsgPublic') return;
    this.latest.set(channelId, Math.max(Number(id), this.latest.get(channelId) ?? 0));
    if (this.groups.length === 0 || !this.users.isCurrentUser(sender.id)) return;
    const lines = this.findGroup(channelId, wordsOfFormatted(formattedText));
    if (lines && Number(id) > lines.latestBefore) lines.heard.add(id);
  }

  /** Looks for a line without an answer. Resolves to false if it hasn't arrived or can't be found in time. */
  private async find(
    lines: EqualLines,
    channel: ChannelModel,
    waitForReturn: () => Promise<boolean>,
  ): Promise<boolean> {
    const limit = delay(LONGEST_SEARCH_MS).then(() => false);
    const isHeard = () => lines.heard.size > lines.stored;
    for (;;) {
      await delay(EVENT_DELAY_MS);
      // As long as another of these lines has no answer, the message may belong to either of them.
      if (isHeard() && lines.running === 0) {
        lines.stored++;
        return true;
      }
      if (!(await Promise.race([limit, waitForReturn()]))) return false;
      const { stored } = lines;
      // The event may be late or lost, but the channel's latest messages contain the line. They may lack another of these
      // lines that has been stored since the request.
      const isLoaded = !isHeard() && (await Promise.race([limit, channel.loadMissedMessages()]));
      if (isLoaded && !isHeard() && stored === lines.stored) return false;
    }
  }

  private groupOf(channelId: string, words: string): EqualLines {
    this.groups = this.groups.filter(isNeeded);
    const known = this.findGroup(channelId, words);
    if (known) return known;
    const latestBefore = this.latest.get(channelId) ?? 0;
    const counts = { stored: 0, running: 0, open: 0, settledAt: 0 };
    const lines = { channelId, words, latestBefore, heard: new Set<string>(), ...counts };
    this.groups = [...this.groups, lines];
    return lines;
  }

  private findGroup(channelId: string, words: string): EqualLines | undefined {
    return this.groups.find(lines => lines.channelId === channelId && lines.words === words);
  }
}

/** Whether messages may still arrive that would otherwise be taken for those of a later line. */
const isNeeded = ({ open, heard, stored, settledAt }: EqualLines) =>
  open > 0 || (heard.size < stored && Date.now() < settledAt + LONGEST_EVENT_DELAY_MS);
