import { action, observableRef } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { appendMessage, changeMessage, joinNewest, joinOlder, keepNewest, type MessageList } from './message-list.ts';
import { readPage } from './read-records.ts';
import type { Message } from './records.ts';

/** The number of messages kept after a conversation was left, so that it opens immediately the next time. */
const KEPT_COUNT = 50;
/**
 * Older messages are dropped only after this time (in ms), because turning a tablet closes and reopens the
 * conversation.
 */
const KEPT_MS = 30_000;

/**
 * Returns the row key of a message that is being sent. The row keeps it after the service has confirmed the message.
 */
export const sendingKey = (correlationId: string): string => `sending_${correlationId}`;

/** Takes over the requested page. Returns false if it was outdated. */
type PageTaker = (page: MessageList) => boolean;

/**
 * The known messages of one conversation. The list never has a gap: while messages may be missing, new ones wait until
 * the newest page has been loaded.
 */
export class ConversationHistory {
  @observableRef accessor list: MessageList | undefined;

  private readonly listed = new EventEmitter<[correlationIds: readonly string[]]>();
  /** Emitted within the action that adds messages to the list, with the correlation ids of the own ones among them. */
  readonly onMessagesListed = this.listed.asEvent();

  private waiting: readonly Message[] | undefined;
  private requests = 0;
  private readonly changes = new RecentChanges<MessageList>();
  private readonly keys = new Map<string, string>();
  /** The correlation ids of own messages that the service has sent back but that may not be in the list yet. */
  private echoed: readonly string[] = [];
  /**
   * The correlation ids of own messages that the service has accepted. If their event is lost during an outage, the
   * newest page contains them.
   */
  private readonly accepted = new Set<string>();
  private shownTimes = 0;
  private dropTimer = Disposable.empty;

  /** True if the newest messages may be missing. */
  get isOutdated(): boolean {
    return !this.list || this.waiting !== undefined;
  }

  /** Returns the row key of a message. Own messages keep the key that they had while they were being sent. */
  keyOf({ id }: Message): string {
    return this.keys.get(id) ?? id;
  }

  /** Whether an own message has been received before. The service announces it again if it was sent twice. */
  isRepeated({ id }: Message): boolean {
    return this.keys.has(id);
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
    this.emitListed([]);
  }

  noteAccepted(correlationId: string): void {
    this.accepted.add(correlationId);
  }

  /** Called after an outage. Messages may be missing, also in answers that are still on their way. */
  suspend(): void {
    this.requests += 1;
    if (this.list) this.waiting ??= [];
  }

  /** Call this when requesting the newest page. */
  expectNewest(): PageTaker {
    this.requests += 1;
    this.waiting ??= [];
    const request = this.requests;
    const makeNewerChanges = this.changes.expect();
    const accepted = [...this.accepted];
    return page => {
      if (request !== this.requests) return false;
      this.takeNewest(makeNewerChanges(joinNewest(this.list, readPage(page), this.waiting)), accepted);
      return true;
    };
  }

  /** Call this when requesting the page before the oldest known message. */
  expectOlder(): PageTaker {
    const before = this.list?.messages[0];
    const makeNewerChanges = this.changes.expect();
    return page => {
      // If the list was replaced meanwhile, the page no longer fits in front of it.
      if (!before || this.list?.messages[0]?.id !== before.id) return false;
      this.setList(makeNewerChanges(joinOlder(this.list, readPage(page))));
      return true;
    };
  }

  @action('Change a private message')
  change(id: string, change: (message: Message) => Message): void {
    const changeList = (list: MessageList) => changeMessage(list, id, change);
    this.changes.note(changeList);
    if (this.list) this.list = changeList(this.list);
    this.waiting = this.waiting?.map(message => (message.id === id ? change(message) : message));
  }

  /** Call this while showing the messages. Older ones are dropped some time after the last view was disposed. */
  show(): Disposable {
    this.shownTimes += 1;
    this.dropTimer.dispose();
    return {
      dispose: () => {
        this.shownTimes -= 1;
        if (this.shownTimes === 0) this.dropTimer = disposableTimeout(KEPT_MS, () => this.forgetOlder());
      },
    };
  }

  @action('Forget the older messages of a conversation')
  forgetOlder(): void {
    if (this.list) this.list = keepNewest(this.list, KEPT_COUNT);
  }

  @action('Take the newest page of a conversation')
  private takeNewest(list: MessageList, accepted: readonly string[]): void {
    this.list = list;
    this.waiting = undefined;
    this.emitListed(accepted);
  }

  @action('Take an older page of a conversation')
  private setList(list: MessageList): void {
    this.list = list;
  }

  private emitListed(accepted: readonly string[]): void {
    const own = [...this.echoed, ...accepted];
    this.echoed = [];
    for (const correlationId of own) this.accepted.delete(correlationId);
    this.listed.emit(own);
  }
}
