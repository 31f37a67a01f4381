import type { Conversation } from '../cache/records.ts';

interface EntryOf<TType, TTimestamp> {
  readonly type: TType;
  readonly conversation: Conversation;
  readonly conversationId: string;
  readonly timestamp: TTimestamp;
}

/** A conversation in a list. An invalid one has no readable latest message. */
export type ConversationListEntry = EntryOf<'conversation', number> | EntryOf<'invalid-conversation', 'invalid'>;

const entries = new WeakMap<Conversation, ConversationListEntry>();

/** Returns the same entry for the same conversation, so that its row isn't rendered again. */
export function toConversationListEntry(conversation: Conversation): ConversationListEntry {
  let entry = entries.get(conversation);
  if (!entry) {
    const { id: conversationId, latestConversationMessage: latest } = conversation;
    entry = latest
      ? { type: 'conversation', conversation, conversationId, timestamp: Number(latest.timestamp) }
      : { type: 'invalid-conversation', conversation, conversationId, timestamp: 'invalid' };
    entries.set(conversation, entry);
  }
  return entry;
}

const timeOf = ({ timestamp }: ConversationListEntry) => (timestamp === 'invalid' ? Infinity : timestamp);

/** Sorts the newest first. Entries without a time come before all others. */
export function sortConversationEntries(list: readonly ConversationListEntry[]): readonly ConversationListEntry[] {
  return list.toSorted((one, other) => (timeOf(one) === timeOf(other) ? 0 : timeOf(other) - timeOf(one)));
}
