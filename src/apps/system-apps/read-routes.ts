/*
 * Turns an app's unchecked report into routes that a view can store.
 */
import type { Route } from '#shell/views/route-view-state.ts';
import { asRecord, asText } from '../bridge/read-record.ts';

/** Reads the open screens from an app's report. */
export function readRoutes(stack: unknown): readonly Route[] {
  if (!Array.isArray(stack)) return [];
  // Entries without a usable key and path are dropped: `[{ key: 'a', path: 'home' }, { key: 'b'
  // }]` gives one route.
  return stack.flatMap(entry => {
    const { key, path, params } = asRecord(entry) ?? {};
    const [keyText, pathText] = [asText(key), asText(path)];
    return keyText && pathText ? { key: keyText, path: pathText, params: asRecord(params) } : [];
  });
}
