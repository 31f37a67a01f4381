/*
 * Hands out one shared entry per key, so that an old value is migrated only once.
 */
import { StorageEntry } from './storage-entry.ts';
import type { StorageKey } from './storage-key.ts';

/** Returns the entries that the client stores on the device. */
export class LocalStorage {
  /**
   * Keys are compared by identity: two key objects with the same name get separate entries.
   */
  private readonly entries = new Map<StorageKey<never>, StorageEntry<never>>();

  getEntry<TValue>(key: StorageKey<TValue>): StorageEntry<TValue> {
    const known = this.entries.get(key as StorageKey<never>) as StorageEntry<TValue> | undefined;
    if (known) return known;
    const entry = new StorageEntry(key, this);
    this.entries.set(key as StorageKey<never>, entry as StorageEntry<never>);
    entry.removeOtherNamespaceCookies();
    return entry;
  }
}
