import { uniqueBy } from '#core/foundation/lists.ts';
import { mergeCollapsibleSystemMessage } from './merge-collapsible-system-message.ts';
import type { Message } from './records.ts';

/** Messages without a gap between them, oldest first. */
export interface MessageList {
  readonly messages: readonly Message[];
  /** True if the service has older messages. */
  readonly hasMore: boolean;
}

const idOf = ({ id }: Message) => id;
const timeOf = ({ timestamp }: Message) => Number(timestamp);

/**
 * Adds a new message. Ignores an old one that the service announces again: it is already in the list, or belongs to a
 * page that isn't loaded yet.
 */
export function appendMessage(list: MessageList, message: Message): MessageList {
  const { messages, hasMore } = list;
  const isOlder = hasMore && messages[0] && timeOf(message) < timeOf(messages[0]);
  if (isOlder || messages.some(({ id }) => id === message.id)) return list;
  return { ...list, messages: [...mergeCollapsibleSystemMessage(messages, message), message] };
}

/** Updates a list with the newest page. `arrived` contains the messages received since the page was requested. */
export function joinNewest(
  known: MessageList | undefined,
  page: MessageList,
  arrived: readonly Message[] = [],
): MessageList {
  const knownMessages = known?.messages ?? [];
  const paged = new Set(page.messages.map(idOf));

  // Decided by position, because many messages can have the same time. Looks for any shared message, because a repeated
  // notice may have replaced the first one of the page here.
  const firstShared = page.hasMore ? knownMessages.findIndex(({ id }) => paged.has(id)) : 0;
  const earlier = knownMessages.slice(0, Math.max(0, firstShared));

  // Decided by time, because the service may have announced an old message again after newer ones.
  const end = page.messages.at(-1);
  const later = end
    ? [...knownMessages.slice(earlier.length), ...arrived].filter(
        message => !paged.has(message.id) && timeOf(message) >= timeOf(end),
      )
    : arrived;
  return {
    messages: [...earlier, ...keepUnchanged(page.messages, knownMessages), ...uniqueBy(later, idOf)],
    hasMore: known && earlier.length > 0 ? known.hasMore : page.hasMore,
  };
}

/** Reuses the objects of unchanged messages, so that their rows aren't rendered again. */
function keepUnchanged(page: readonly Message[], known: readonly Message[]): readonly Message[] {
  const knownById = new Map(known.map(message => [message.id, message]));
  return page.map(message => {
    const before = knownById.get(message.id);
    return before && isSame(before, message) ? before : message;
  });
}

/** Compares senders by id only, because their records also contain their presence. */
function isSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isRecord(one) || !isRecord(other)) return false;
  const keys = Object.keys(one);
  return (
    keys.length === Object.keys(other).length &&
    keys.every(key =>
      key === 'sender'
        ? (one[key] as Message['sender']).id === (other[key] as Message['sender'] | undefined)?.id
        : isSame(one[key], other[key]),
    )
  );
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Adds an older page to the start of a list. */
export function joinOlder(list: MessageList, page: MessageList): MessageList {
  const known = new Set(list.messages.map(idOf));
  return {
    messages: [...page.messages.filter(({ id }) => !known.has(id)), ...list.messages],
    hasMore: page.hasMore,
  };
}

export function changeMessage(list: MessageList, id: string, change: (message: Message) => Message): MessageList {
  const place = list.messages.findLastIndex(message => message.id === id);
  const message = list.messages[place];
  return message ? { ...list, messages: list.messages.with(place, change(message)) } : list;
}

export function keepNewest(list: MessageList, count: number): MessageList {
  return list.messages.length > count ? { messages: list.messages.slice(-count), hasMore: true } : list;
}
