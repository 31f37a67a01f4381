import type { Environment } from '#core/environment/environment.ts';
import { $Environment, $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

const lastLocationKey = StorageKey.withJsonSerializer({ name: 'lastLocation', cookieExpires: { inDays: 365 } });

/** Clears away the address that earlier versions of the client kept on the device. */
export class LocationPersistor {
  static readonly inject = [$LocalStorage, $Environment] as const;

  constructor(storage: LocalStorage, { messengerSystemAppInterface }: Environment) {
    // The desktop edition's windows leave the storage to the client beside them.
    if (!messengerSystemAppInterface) storage.getEntry(lastLocationKey).reset();
  }
}
