/*
 * Turns whatever was stored for the message layout into a complete MessageLook, field by field,
 * against tables that supply both the types and the accepted names.
 */
import { StorageKey } from '#core/storage/storage-key.ts';
import { plainJson } from '../../client-settings/plain-json.ts';

/** The analytics name of each mode. */
export const renderModes = { modern: 'Modern', modernWithoutBubbles: 'Slim', condensed: 'Classic' } as const;
export type MessageRenderMode = keyof typeof renderModes;

export const fontSizes = { smallest: 12, small: 14, normal: 16, large: 18, largest: 20 } as const;
export type FontSize = keyof typeof fontSizes;

/** The stored form of the settings. */
export interface MessageLook {
  readonly mode: MessageRenderMode;
  readonly size: FontSize;
  readonly showChannelBackground: boolean;
}

/** Replaces missing and unknown values with the defaults. */
export function readMessageLook(stored: unknown): MessageLook {
  // A stored primitive such as 'condensed' has none of these properties, so each field gets its
  // default.
  const { mode, size, showChannelBackground } = (stored ?? {}) as Partial<Record<keyof MessageLook, unknown>>;
  // Only a stored false hides the background: 'no' or a missing value gives true.
  return {
    mode: isKeyOf(renderModes, mode) ? mode : 'modern',
    size: isKeyOf(fontSizes, size) ? size : 'normal',
    showChannelBackground: showChannelBackground !== false,
  };
}

function isKeyOf<TTable extends object>(table: TTable, key: unknown): key is keyof TTable {
  // An inherited name such as 'toString' is no own key and is refused.
  return typeof key === 'string' && Object.hasOwn(table, key);
}

export const messageLookKey = new StorageKey({ name: 'layoutSettings', serializer: plainJson(readMessageLook) });
