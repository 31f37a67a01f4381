import { computed, observableRef } from 'mobx';
import type { MessengerConversationState } from '#connection/schema.generated.ts';
import { isConversationUnread } from './is-conversation-unread.ts';
import type { Conversation } from './records.ts';

/** A conversation in the store. */
export interface KnownConversation {
  readonly conversation: Conversation;
  /** The time of the latest message. Conversations without messages have Infinity and come first. */
  readonly time: number;
  /** False if the conversation was only opened, or has disappeared from its list during an outage. */
  readonly isListed: boolean;
  /** The time of the last request for the whole record, as counted by `ConversationRecords`. */
  readonly requestedAt: number;
}

export type ListState = Exclude<MessengerConversationState, 'ALL'>;

const belongsTo: Record<ListState, (conversation: Conversation) => boolean> = {
  NOT_ARCHIVED: ({ visibility }) => visibility === 'VISIBLE',
  ARCHIVED: ({ visibility }) => visibility === 'ARCHIVED',
  UNREAD: ({ visibility, readState }) => visibility === 'VISIBLE' && isConversationUnread(readState),
};

/** One of the member's lists: all known conversations that belong to it, as far back as its pages were loaded. */
export class ConversationList {
  /** The time of the oldest listed conversation. */
  @observableRef accessor from = Infinity;
  /** The time at which the next page starts. Reset after an outage, while the list keeps its conversations. */
  pagedTo = Infinity;

  constructor(
    private readonly state: ListState,
    private readonly known: ReadonlyMap<string, KnownConversation>,
  ) {}

  get hasMore(): boolean {
    return this.from !== -Infinity;
  }

  /** Newest first. */
  @computed get conversations(): readonly Conversation[] {
    return [...this.known.values()]
      .filter(known => known.time >= this.from && this.has(known))
      .sort((one, other) => (one.time === other.time ? 0 : other.time - one.time))
      .map(({ conversation }) => conversation);
  }

  has({ conversation, isListed }: KnownConversation): boolean {
    return isListed && belongsTo[this.state](conversation);
  }
}
