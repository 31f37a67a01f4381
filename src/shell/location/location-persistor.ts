import type { Environment } from '#core/environment/environment.ts';
import { $Environment, $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

const lastLocationKey = StorageKey.withJsonSerializer({ name: 'lastLocation', cookieExpires: { inDays: 365 } });

/** Deletes the URL that earlier versions of the client stored on the device. */
export class LocationPersistor {
  static readonly inject = [$LocalStorage, $Environment] as const;

  constructor(storage: LocalStorage, { messengerSystemAppInterface }: Environment) {
    // The other windows of the desktop edition leave this to the main window.
    if (!messengerSystemAppInterface) storage.getEntry(lastLocationKey).reset();
  }
}
