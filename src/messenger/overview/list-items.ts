import type { ConversationListEntry } from '../lists/conversation-entries.ts';
import type { FetchStatus } from '../lists/messenger-list-query.ts';

interface Item<TType extends string> {
  readonly type: TType;
  readonly key: string;
  /** In px. */
  readonly height: number;
}

export interface ConversationItem extends Item<'conversation'> {
  readonly entry: ConversationListEntry;
}

/** All kinds of rows in a list of conversations. */
export type MessengerListItem =
  | ConversationItem
  | Item<'notificationConfirmBox' | 'adzone' | 'loadingIndicator'>
  | (Item<'profileVisitors'> & { readonly showTopSpacer: boolean });

/** Tells which rows besides the conversations the list contains. */
export interface ListExtras {
  readonly notificationBox: boolean;
  readonly visitors: boolean;
  readonly ads: boolean;
  readonly fetchStatus: FetchStatus;
}

/** The number of conversations above the ad. */
const AD_PLACE = 3;

/**
 * Returns the height of a row in px. It is lower next to the desktop edition's chat, and lowest if only pictures are
 * shown.
 */
export function conversationRowHeight(isMinified: boolean, isDesktopSidebar: boolean): number {
  if (!isDesktopSidebar) return 94;
  return isMinified ? 40 : 67;
}

const items = new WeakMap<ConversationListEntry, ConversationItem>();

/** Returns the same item for the same entry, so that its row isn't rendered again. */
function toItem(entry: ConversationListEntry, height: number): ConversationItem {
  let item = items.get(entry);
  if (item?.height !== height) {
    item = { type: 'conversation', key: entry.conversationId, height, entry };
    items.set(entry, item);
  }
  return item;
}

export function buildListItems(
  entries: readonly ConversationListEntry[],
  height: number,
  { notificationBox, visitors, ads, fetchStatus }: ListExtras,
): readonly MessengerListItem[] {
  const list: MessengerListItem[] = entries.map(entry => toItem(entry, height));
  if (ads) list.splice(AD_PLACE, 0, { type: 'adzone', key: 'ad', height: 328 });
  if (fetchStatus === 'fetchingMore') list.push({ type: 'loadingIndicator', key: 'spinner', height: 36 });
  if (visitors)
    list.unshift({ type: 'profileVisitors', key: 'visitors', height: 164, showTopSpacer: !notificationBox });
  if (notificationBox) list.unshift({ type: 'notificationConfirmBox', key: 'push messages', height: 194 });
  return list;
}
