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

export function appendMessage(list: MessageList, message: Message): MessageList {
  if (list.messages.some(({ id }) => id === message.id)) return list;
  return { ...list, messages: [...mergeCollapsibleSystemMessage(list.messages, message), message] };
}

/**
 * Updates a list with the newest page. The order depends on positions instead of times, because many messages can have
 * the same time. `arrived` contains the messages received since the page was requested.
 */
export function joinNewest(
  known: MessageList | undefined,
  page: MessageList,
  arrived: readonly Message[] = [],
): MessageList {
  const knownMessages = known?.messages ?? [];
  const paged = new Set(page.messages.map(idOf));
  const isPaged = ({ id }: Message) => paged.has(id);

  // Looks for any shared message, because a repeated notice may have replaced the first one of the page here.
  const firstShared = page.hasMore ? knownMessages.findIndex(isPaged) : 0;
  const earlier = knownMessages.slice(0, Math.max(0, firstShared));

  const later = messagesAfter(page, knownMessages, arrived, isPaged);
  return {
    messages: [...earlier, ...keepUnchanged(page.messages, knownMessages), ...uniqueBy(later, idOf)],
    hasMore: known && earlier.length > 0 ? known.hasMore : page.hasMore,
  };
}

/** Returns the known messages that are newer than the page. */
function messagesAfter(
  page: MessageList,
  known: readonly Message[],
  arrived: readonly Message[],
  isPaged: (message: Message) => boolean,
): readonly Message[] {
  const end = page.messages.at(-1);
  if (!end) return arrived;
  const candidates = [...known, ...arrived];
  const lastShared = candidates.findLastIndex(isPaged);
  if (lastShared >= 0) return candidates.slice(lastShared + 1);
  return candidates.filter(({ timestamp }) => Number(timestamp) >= Number(end.timestamp));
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
