import { action, observableRef } from 'mobx';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import {
  type ChannelMessage,
  clientMessengerMessageType,
  isSameMessage,
  type SpokenMessage,
} from './channel-message.ts';
import { MessageOrderingQueue } from './message-order.ts';

export const maxChannelMessages = 1000;

const ORDERING_DELAY_MS = 50;
/** Maximum time that new messages wait for the answer to a request, in ms. */
const LONGEST_HOLD_MS = 10_000;

/** The latest messages, oldest first. */
export class OrderedMessageList {
  /** Replaced with every change. The messages in it stay the same objects. */
  @observableRef accessor messages: readonly ChannelMessage[] = [];

  @action('Add a message to a list')
  addMessage(message: ChannelMessage): void {
    const kept = this.messages.length > maxChannelMessages ? this.messages.slice(1) : this.messages;
    this.messages = [...kept, message];
  }

  @action('Clear a list of messages')
  clear(): void {
    this.messages = [];
  }

  protected has(message: ChannelMessage): boolean {
    return this.messages.some(other => isSameMessage(other, message));
  }
}

/** The messages of a channel, in the order in which they were sent. */
export class ChannelMessageList extends OrderedMessageList {
  private readonly messageOrderingQueue = new MessageOrderingQueue<SpokenMessage>(
    ({ id }) => Number(id),
    run => disposableTimeout(ORDERING_DELAY_MS, run),
  );
  /** Id of the last message before the connection was lost. Undefined once the missing messages have been added. */
  private lastBeforeLoss: number | undefined;
  /** How often messages had to wait. */
  private holds = 0;
  private holdLimit = Disposable.empty;

  constructor(private readonly analytics: FirebaseAnalyticsService) {
    super();
  }

  add(message: ChannelMessage): void {
    if (message.__typename === clientMessengerMessageType) this.addMessage(message);
    else if (!this.isKnown(message)) this.messageOrderingQueue.insert(message, this.insert);
  }

  /**
   * Called when messages may get lost. New ones then wait until the recent messages have been requested and the missing
   * ones added.
   */
  hold(): void {
    const queue = this.messageOrderingQueue;
    this.holdLimit.dispose();
    queue.hold();
    this.lastBeforeLoss ??= queue.lastProcessedKey ?? Number.NEGATIVE_INFINITY;
    this.holds++;
  }

  /**
   * Must be called when a join requests the recent messages. The returned function takes the answer, adds the missing
   * messages and ends the hold. Without an answer, the hold ends by itself after a while.
   */
  expectRecentMessages(): (messages: readonly SpokenMessage[]) => void {
    const { holds } = this;
    this.holdLimit.dispose();
    this.holdLimit = disposableTimeout(LONGEST_HOLD_MS, () => this.messageOrderingQueue.release());

    return action('Add recent channel messages', messages => {
      this.addMissed(messages);
      // Up to the latest of these messages, nothing is missing any more. Newer ones may still follow a missing one.
      this.messageOrderingQueue.process(Math.max(...messages.map(({ id }) => Number(id))));
      // Messages may have been lost since the request, so a later answer is still missing.
      if (holds !== this.holds) return;
      this.holdLimit.dispose();
      this.lastBeforeLoss = undefined;
      this.messageOrderingQueue.release();
    });
  }

  /** Adds those of the recent messages that are missing and newer than the last visible one. */
  @action('Add missed channel messages')
  addMissed(messages: readonly SpokenMessage[]): void {
    const queue = this.messageOrderingQueue;
    const last = this.lastBeforeLoss ?? queue.lastProcessedKey ?? Number.NEGATIVE_INFINITY;
    const missed = messages.filter(message => Number(message.id) > last && !this.isKnown(message));
    for (const message of missed) queue.insert(message, this.insert);
  }

  /** Whether the message has already been added. The answer to a join may contain the same messages as the events. */
  private isKnown(message: SpokenMessage): boolean {
    const { lastProcessedKey: last, waiting } = this.messageOrderingQueue;
    if (waiting.some(other => isSameMessage(other, message))) return true;
    return last !== undefined && Number(message.id) <= last && this.has(message);
  }

  private readonly insert = action('Insert channel message', (inOrder: boolean, message: SpokenMessage) => {
    this.addMessage(message);
    if (!inOrder) this.analytics.logEvent(AnalyticsCategory.Chatraum, 'MessageShownOutOfOrder');
  });
}

/** Messages that bots have sent to the member in any channel. They are shown in the conversations with these bots. */
export class BotMessageList extends OrderedMessageList {
  @action('Insert bot channel message')
  add(message: ChannelMessage): void {
    if (!this.has(message)) this.addMessage(message);
  }
}
