/*
 * Adds starred messages to a loaded list and skips ids it already has. A single message is sorted
 * in from newest to oldest, while a page is appended as it comes, so it has to hold older messages
 * in the same order.
 */
import type { StarredMessage } from './star-message-service.ts';

export interface StarredMessageList {
  readonly messages: readonly StarredMessage[];
  readonly hasMore: boolean;
}

const timeOf = ({ message }: StarredMessage) => Number(message.timestamp);

/** Inserts a starred message. Ignores it if it is older than all loaded ones, because a later page will contain it. */
export function insertStarredMessage(list: StarredMessageList, starred: StarredMessage): StarredMessageList {
  const { messages, hasMore } = list;
  const oldest = messages.at(-1);
  const isKnown = messages.some(({ message }) => message.id === starred.message.id);
  // While hasMore is true and the loaded times are 9 and 5, a message of time 7 goes between them
  // and one of time 3 is skipped. Once hasMore is false, 3 goes to the end.
  if (isKnown || (hasMore && oldest && timeOf(starred) < timeOf(oldest))) return list;
  return { hasMore, messages: [...messages, starred].sort((one, other) => timeOf(other) - timeOf(one)) };
}

export function mergeStarredMessagesPage(
  list: StarredMessageList | undefined,
  page: StarredMessageList,
): StarredMessageList {
  const known = new Set(list?.messages.map(({ message }) => message.id));
  return {
    messages: [...(list?.messages ?? []), ...page.messages.filter(({ message }) => !known.has(message.id))],
    hasMore: page.hasMore,
  };
}
