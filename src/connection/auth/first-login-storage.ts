import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { booleanSerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

const firstLoginKey = new StorageKey({ name: 'isLoginAfterRegistration', serializer: booleanSerializer });

/** Stores whether the member has just registered, until the client has shown its welcome. */
export class FirstLoginStorage {
  static readonly inject = [$LocalStorage] as const;

  private isFirstLogin: boolean | undefined;

  constructor(private readonly storage: LocalStorage) {}

  isFirstLoginAfterRegistration(): boolean {
    this.isFirstLogin ??= this.storage.getEntry(firstLoginKey).get() ?? false;
    return this.isFirstLogin;
  }

  setFirstLoginAfterRegistration(): void {
    this.isFirstLogin = true;
    this.storage.getEntry(firstLoginKey).set(true);
  }

  resetFirstLoginAfterRegistration(): void {
    if (!this.isFirstLogin) return;
    this.isFirstLogin = false;
    this.storage.getEntry(firstLoginKey).reset();
  }
}
