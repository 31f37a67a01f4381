import type { Environment } from '#core/environment/environment.ts';
import { $Environment, $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { DeepLink } from './deep-link.ts';
import { takeQueryParam } from './deep-link-intake.ts';

const deepLinkKey = StorageKey.withJsonSerializer<DeepLink | undefined>({
  name: 'deeplink',
  cookieExpires: { inDays: 1 },
});

/** Keeps the app that the page's address asks for until somebody has logged in, even if the page loads anew. */
export class DeepLinkingStorage {
  static readonly inject = [$Environment, $LocalStorage] as const;

  private readonly entry;

  constructor(environment: Environment, storage: LocalStorage) {
    this.entry = storage.getEntry(deepLinkKey);
    const app = takeQueryParam(environment, 'app');
    if (app) this.entry.set({ type: 'App', target: app });
  }

  getAndRemoveStoredDeepLink(): DeepLink | undefined {
    return this.entry.getAndReset();
  }
}
