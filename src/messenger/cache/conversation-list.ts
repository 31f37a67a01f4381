import { computed, observableRef } from 'mobx';
import type { MessengerConversationState } from '#connection/schema.generated.ts';
import { isConversationUnread } from './is-conversation-unread.ts';
import type { Conversation } from './records.ts';

/** A conversation as it is kept. */
export interface KnownConversation {
  readonly conversation: Conversation;
  /** The time of the latest message. Conversations without one come first. */
  readonly time: number;
  /** False if the conversation was only opened, or has left its list during an outage. */
  readonly isListed: boolean;
  /** When the service was last asked for the whole record. */
  readonly askedAt: number;
}

export type ListState = Exclude<MessengerConversationState, 'ALL'>;

const belongsTo: Record<ListState, (conversation: Conversation) => boolean> = {
  NOT_ARCHIVED: ({ visibility }) => visibility === 'VISIBLE',
  ARCHIVED: ({ visibility }) => visibility === 'ARCHIVED',
  UNREAD: ({ visibility, readState }) => visibility === 'VISIBLE' && isConversationUnread(readState),
};

/** One of the member's lists: all known conversations that belong there, as far back as its pages reach. */
export class ConversationList {
  /** The time down to which the list is shown. */
  @observableRef accessor from = Infinity;
  /** Where the next page begins. Reset after an outage, while the list keeps showing what it has. */
  pagedTo = Infinity;

  constructor(
    private readonly state: ListState,
    private readonly known: ReadonlyMap<string, KnownConversation>,
  ) {}

  get hasMore(): boolean {
    return this.from !== -Infinity;
  }

  /** The latest first. */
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
