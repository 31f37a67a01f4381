/*
 * Connects a storage key with the place where its value is kept. Reads and writes first give the
 * key one chance to take over an older value, then pass the text through the key's serializer. The
 * id is taken from the key each time, because its namespace may change.
 */
import { serverOrigins } from '#shared/deployment.ts';
import type { LocalStorage } from './local-storage.ts';
import { readStored, type StoragePlace, writeStored } from './storage-backend.ts';
import type { StorageKey } from './storage-key.ts';

/** Reads and writes the value of a key, in local storage or in a cookie. */
export class StorageEntry<TValue> {
  private readonly place: StoragePlace;
  private migrated = false;

  constructor(
    private readonly key: StorageKey<TValue>,
    private readonly storage: LocalStorage,
  ) {
    const { cookieDomain, cookieDays } = key;
    // A cookie domain alone decides the place: without one, the value goes to local storage.
    this.place = { preferLocalStorage: cookieDomain === undefined, cookieDomain, cookieDays };
  }

  get isSet(): boolean {
    return this.storedText !== undefined;
  }

  get(): TValue {
    return this.key.serializer.deserialize(this.storedText);
  }

  set(value: TValue | undefined): void {
    this.migrateOnce();
    this.write(value);
  }

  reset(): void {
    // Without this, the next read would find no value and bring the old one back.
    this.migrateOnce();
    writeStored(this.key.id, undefined, this.place);
  }

  getAndReset(): TValue {
    const value = this.get();
    this.reset();
    return value;
  }

  /** Removes the cookies that were stored for logins on other servers. */
  removeOtherNamespaceCookies(): void {
    if (this.place.preferLocalStorage || !this.key.namespace) return;
    for (const server of Object.keys(serverOrigins)) {
      const id = this.key.getIdForNamespace(server.toLowerCase());
      // The current server's own cookie is kept.
      if (id !== this.key.id) writeStored(id, undefined, this.place);
    }
  }

  private get storedText(): string | undefined {
    this.migrateOnce();
    return readStored(this.key.id, this.place);
  }

  private write(value: TValue | undefined): void {
    writeStored(this.key.id, this.key.serializer.serialize(value), this.place);
  }

  private migrateOnce(): void {
    if (this.migrated) return;
    // Set before the migration runs, so that a migration that reads this entry again doesn't start
    // over.
    this.migrated = true;
    // A value under the current id takes precedence over an older one.
    if (readStored(this.key.id, this.place) !== undefined) return;
    const old = this.key.tryMigrateFromOld(this.storage);
    if (old) this.write(old.value);
  }
}
