import { action, observable } from 'mobx';
import { onlyRecords } from '#core/foundation/lists.ts';
import { ConversationList, type KnownConversation, type ListState } from './conversation-list.ts';
import { readConversation } from './read-records.ts';
import type { Conversation } from './records.ts';

export interface ConversationPage {
  readonly conversations: readonly Conversation[];
  readonly hasMore: boolean;
}

const timeOf = ({ latestConversationMessage }: Conversation) =>
  latestConversationMessage ? Number(latestConversationMessage.timestamp) : Infinity;

/** Stores each conversation once. The lists are computed from this, so they are always consistent. */
export class ConversationRecords {
  private readonly known = observable.map<string, KnownConversation>([], { deep: false });
  private readonly changedAt = new Map<string, number>();
  /** Increased with every change and outage. `changedAt`, `outageAt` and `requestedAt` are values of this counter. */
  private now = 0;
  private outageAt = 0;

  readonly lists: Readonly<Record<ListState, ConversationList>> = {
    NOT_ARCHIVED: new ConversationList('NOT_ARCHIVED', this.known),
    ARCHIVED: new ConversationList('ARCHIVED', this.known),
    UNREAD: new ConversationList('UNREAD', this.known),
  };

  get(id: string): Conversation | undefined {
    return this.known.get(id)?.conversation;
  }

  /** Returns the ids of all conversations with a member, whatever list they belong to. */
  idsWith(partnerId: string): readonly string[] {
    const isWith = ({ otherParticipants }: Conversation) => otherParticipants.some(({ id }) => id === partnerId);
    return [...this.known].flatMap(([id, { conversation }]) => (isWith(conversation) ? id : []));
  }

  /** Applies an event. Returns false if the conversation has to be loaded because its record may be incomplete. */
  @action('Change a conversation')
  change(id: string, change: (conversation: Conversation) => Conversation): boolean {
    this.now += 1;
    this.changedAt.set(id, this.now);
    const known = this.known.get(id);
    if (!known) return false;
    this.keep({ ...known, conversation: change(known.conversation) });
    // Changes missed during an outage are only contained in a newer answer.
    return known.isListed && known.requestedAt >= this.outageAt;
  }

  /** Called after an outage. Events may have been missed, also by answers that are still on their way. */
  suspend(): void {
    this.now += 1;
    this.outageAt = this.now;
    for (const list of Object.values(this.lists)) list.pagedTo = Infinity;
  }

  /**
   * Call this when sending a request. The returned functions take over the answer, and return false if it was outdated.
   */
  expect() {
    const requestedAt = this.now;
    const isLate = (id: string) => (this.changedAt.get(id) ?? 0) > requestedAt;
    return {
      takePage: (state: ListState, page: ConversationPage, before: number): boolean => {
        if (this.outageAt > requestedAt) return false;
        this.takePage(this.lists[state], page, before, requestedAt, isLate);
        return true;
      },
      takeConversation: (conversation: Conversation): boolean => {
        if (this.outageAt > requestedAt || isLate(conversation.id)) return false;
        this.takeConversation(conversation, requestedAt);
        return true;
      },
    };
  }

  @action('Take a conversation')
  private takeConversation(conversation: Conversation, requestedAt: number): void {
    this.keep({
      conversation: readConversation(conversation),
      isListed: Boolean(conversation.latestConversationMessage),
      requestedAt,
    });
  }

  @action('Take a page of conversations')
  private takePage(
    list: ConversationList,
    page: ConversationPage,
    before: number,
    requestedAt: number,
    isLate: (id: string) => boolean,
  ): void {
    const conversations = onlyRecords(page.conversations).map(readConversation);
    const times = conversations.map(timeOf).filter(Number.isFinite);
    // The next page is requested by the time of the oldest entry. The list ends if no entry has a time.
    const oldest = page.hasMore && times.length > 0 ? Math.min(before, ...times) : -Infinity;
    const paged = new Set(conversations.map(({ id }) => id));
    const isWithin = (time: number) => time > oldest && (time < before || before === Infinity);
    // Checks all known conversations, not only the listed ones, because an old one would reappear with a later page.
    for (const [id, known] of this.known) {
      if (list.has(known) && isWithin(known.time) && !paged.has(id) && !isLate(id)) this.removeFromList(list, known);
    }
    for (const conversation of conversations) {
      if (!isLate(conversation.id)) this.keep({ conversation, isListed: true, requestedAt });
    }
    list.pagedTo = Math.min(list.pagedTo, oldest);
    list.from = Math.min(list.from, oldest);
  }

  /** Removes a conversation from a list, because it was read, archived or deleted elsewhere during an outage. */
  private removeFromList(list: ConversationList, known: KnownConversation): void {
    const { conversation } = known;
    if (list !== this.lists.UNREAD) {
      this.keep({ ...known, isListed: false });
      return;
    }
    const readState = { ...conversation.readState, markedAsUnread: false, unreadMessageCount: 0 };
    this.keep({ ...known, conversation: { ...conversation, readState } });
  }

  private keep(known: Omit<KnownConversation, 'time'>): void {
    this.known.set(known.conversation.id, { ...known, time: timeOf(known.conversation) });
  }
}
