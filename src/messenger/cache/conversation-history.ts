import { action, observableRef } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { appendMessage, changeMessage, joinNewest, joinOlder, keepNewest, type MessageList } from './message-list.ts';
import { readPage } from './read-records.ts';
import type { Message } from './records.ts';

/** How many messages are kept after a conversation was left, so that it opens at once the next time. */
const KEPT_COUNT = 50;
/** Older messages are dropped only after this time, since a turned tablet leaves and reopens the conversation. */
const KEPT_MS = 30_000;

/** The key of a message on its way. Its row keeps it when the service has confirmed the message. */
export const sendingKey = (correlationId: string): string => `sending_${correlationId}`;

interface MessageChange {
  readonly id: string;
  readonly change: (message: Message) => Message;
}

/** Takes the requested page. Returns false if it was outdated. */
type PageTaker = (page: MessageList) => boolean;

/**
 * The messages of one conversation, as far as they are known.
 * The list never has a gap: while something may be missing, what arrives waits for the newest page.
 */
export class ConversationHistory {
  @observableRef accessor list: MessageList | undefined;

  private readonly ownListed = new EventEmitter<[correlationIds: readonly string[]]>();
  /** Emitted for own messages within the action that adds them to the list. */
  readonly onOwnMessagesListed = this.ownListed.asEvent();

  private waiting: readonly Message[] | undefined;
  private questions = 0;
  /** A page can have been written before a change that was told while it was on its way. */
  private readonly changes: MessageChange[] = [];
  private readonly keys = new Map<string, string>();
  /** Own messages that have come back but may still be waiting. */
  private echoed: readonly string[] = [];
  /** Own messages that the service has accepted. Their echo can be lost with the line. */
  private readonly accepted = new Set<string>();
  private shownTimes = 0;
  private farewell = Disposable.empty;

  /** Whether the list may lack what was written last. */
  get isOutdated(): boolean {
    return !this.list || this.waiting !== undefined;
  }

  /** An own message keeps the key that it had on its way. */
  keyOf({ id }: Message): string {
    return this.keys.get(id) ?? id;
  }

  @action('Receive a private message')
  receive(message: Message, correlationId?: string | null): void {
    if (correlationId) {
      this.keys.set(message.id, sendingKey(correlationId));
      this.echoed = [...this.echoed, correlationId];
    }
    if (this.waiting) {
      this.waiting = [...this.waiting, message];
      return;
    }
    if (this.list) this.list = appendMessage(this.list, message);
    this.tellOwnListed([]);
  }

  noteAccepted(correlationId: string): void {
    this.accepted.add(correlationId);
  }

  /** Messages may have been missed, also by answers that are on their way. */
  suspend(): void {
    this.questions += 1;
    if (this.list) this.waiting ??= [];
  }

  /** To be called when the newest page is asked for. */
  expectNewest(): PageTaker {
    this.questions += 1;
    this.waiting ??= [];
    const mine = this.questions;
    const told = this.changes.length;
    const accepted = [...this.accepted];
    return page => {
      if (mine !== this.questions) return false;
      this.takeNewest(readPage(page), told, accepted);
      return true;
    };
  }

  /** To be called when the page before the oldest known message is asked for. */
  expectOlder(): PageTaker {
    const before = this.list?.messages[0];
    const told = this.changes.length;
    return page => {
      // If the list was replaced meanwhile, the page no longer fits in front of it.
      if (!before || this.list?.messages[0]?.id !== before.id) return false;
      this.takeOlder(this.list, readPage(page), told);
      return true;
    };
  }

  @action('Change a private message')
  change(id: string, change: (message: Message) => Message): void {
    this.changes.push({ id, change });
    if (this.list) this.list = changeMessage(this.list, id, change);
    this.waiting = this.waiting?.map(message => (message.id === id ? change(message) : message));
  }

  /** Call it while showing the messages. A while after the last view was disposed, older messages are dropped. */
  show(): Disposable {
    this.shownTimes += 1;
    this.farewell.dispose();
    return {
      dispose: () => {
        this.shownTimes -= 1;
        if (this.shownTimes === 0) this.farewell = disposableTimeout(KEPT_MS, () => this.forgetOlder());
      },
    };
  }

  @action('Forget the older messages of a conversation')
  forgetOlder(): void {
    if (this.list) this.list = keepNewest(this.list, KEPT_COUNT);
  }

  @action('Take the newest page of a conversation')
  private takeNewest(page: MessageList, told: number, accepted: readonly string[]): void {
    this.list = this.withChangesSince(told, joinNewest(this.list, page, this.waiting));
    this.waiting = undefined;
    this.tellOwnListed(accepted);
  }

  @action('Take an older page of a conversation')
  private takeOlder(list: MessageList, page: MessageList, told: number): void {
    this.list = this.withChangesSince(told, joinOlder(list, page));
  }

  private withChangesSince(told: number, list: MessageList): MessageList {
    return this.changes.slice(told).reduce((changed, { id, change }) => changeMessage(changed, id, change), list);
  }

  private tellOwnListed(accepted: readonly string[]): void {
    const listed = [...this.echoed, ...accepted];
    this.echoed = [];
    for (const correlationId of listed) this.accepted.delete(correlationId);
    if (listed.length > 0) this.ownListed.emit(listed);
  }
}
