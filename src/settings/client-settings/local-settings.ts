import { PrivateMessageReplyBehavior } from '#connection/schema.generated.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { ValuesByMember } from './member-value-cache.ts';
import { plainJson } from './plain-json.ts';

/** Answers private messages in the mini chat. This value is stored only on the device and never sent to the service. */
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

/** Overrides the service's value on this device. */
export const replyBehaviorKey = new StorageKey({
  name: 'privateMessageReplyBehavior',
  serializer: plainJson(stored => (isReplyBehavior(stored) ? stored : null)),
});

export const stackedReplyBehaviorKey = new StorageKey<LocalReplyBehavior>({
  name: 'privateMessageReplyBehaviorMobile',
  serializer: plainJson(stored => (isReplyBehavior(stored) ? stored : MiniChatReplyBehavior)),
});

/** Older clients stored the slot itself instead of a record that contains it. */
function readSlots(stored: unknown): ValuesByMember<string | null> {
  const entries: [id: string, entry: unknown][] = Object.entries(stored ?? {});
  const slots = entries.map(([id, entry]) => [id, (entry as { navIconSlot?: unknown } | null)?.navIconSlot ?? entry]);
  return Object.fromEntries(slots.filter(([, slot]) => typeof slot === 'string'));
}

const writeSlots = (slots: ValuesByMember<string | null>) =>
  Object.fromEntries(Object.entries(slots).map(([id, navIconSlot]) => [id, { navIconSlot }]));

/** The entry chosen for the navigation bar, by member id. */
export const slotCacheKey = new StorageKey({ name: 'slotKey', serializer: plainJson(readSlots, writeSlots) });
