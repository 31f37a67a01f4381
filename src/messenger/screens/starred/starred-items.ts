import type { StarredMessage } from '../../starred/star-message-service.ts';

/** A starred message, or the divider with the day of the messages below it. */
export type StarredItem =
  | { readonly type: 'divider'; readonly uniqueKey: string; readonly text: string }
  | { readonly type: 'message'; readonly uniqueKey: string; readonly starred: StarredMessage };

const messageItems = new WeakMap<StarredMessage, StarredItem>();

/** Returns the same item for the same message, so that its row isn't rendered again. */
function toItem(starred: StarredMessage): StarredItem {
  const item = messageItems.get(starred) ?? { type: 'message', uniqueKey: starred.message.id, starred };
  messageItems.set(starred, item);
  return item;
}

export function buildStarredItems(
  messages: readonly StarredMessage[],
  dayLabelOf: (time: number) => string,
): readonly StarredItem[] {
  let day: string | undefined;
  return messages.flatMap(starred => {
    const text = dayLabelOf(Number(starred.message.timestamp));
    const item = toItem(starred);
    if (text === day) return item;
    day = text;
    return [{ type: 'divider', uniqueKey: text, text }, item];
  });
}
