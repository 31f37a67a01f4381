import { PrivateMessageReplyBehavior } from '#connection/schema.generated.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { ValuesByMember } from './member-value-cache.ts';
import { plainJson } from './plain-json.ts';

/** Answers private messages in the mini chat. Only devices know it; the service is never told. */
export const MiniChatReplyBehavior = 'MINI_CHAT';
export type LocalReplyBehavior = PrivateMessageReplyBehavior | typeof MiniChatReplyBehavior;

const isReplyBehavior = (stored: unknown): stored is PrivateMessageReplyBehavior =>
  stored === PrivateMessageReplyBehavior.MESSENGER || stored === PrivateMessageReplyBehavior.SLASH_COMMAND;

const onByDefault = plainJson(stored => stored !== false);

export const inappNotificationsKey = new StorageKey({
  name: 'enableInappMessengerNotifications',
  serializer: onByDefault,
});

export const miniChatTriggerKey = new StorageKey({ name: 'miniChatTriggerEnabled', serializer: onByDefault });

/** This device's own choice in place of the service's. */
export const replyBehaviorKey = new StorageKey({
  name: 'privateMessageReplyBehavior',
  serializer: plainJson(stored => (isReplyBehavior(stored) ? stored : null)),
});

export const stackedReplyBehaviorKey = new StorageKey<LocalReplyBehavior>({
  name: 'privateMessageReplyBehaviorMobile',
  serializer: plainJson(stored => (isReplyBehavior(stored) ? stored : MiniChatReplyBehavior)),
});

/** An older client stored the bare slot, without a record around it. */
function readSlots(stored: unknown): ValuesByMember<string | null> {
  const entries: [id: string, entry: unknown][] = Object.entries(stored ?? {});
  const slots = entries.map(([id, entry]) => [id, (entry as { navIconSlot?: unknown } | null)?.navIconSlot ?? entry]);
  return Object.fromEntries(slots.filter(([, slot]) => typeof slot === 'string'));
}

const writeSlots = (slots: ValuesByMember<string | null>) =>
  Object.fromEntries(Object.entries(slots).map(([id, navIconSlot]) => [id, { navIconSlot }]));

/** The chosen place in the navigation bar, for each member who has used the device. */
export const slotCacheKey = new StorageKey({ name: 'slotKey', serializer: plainJson(readSlots, writeSlots) });
