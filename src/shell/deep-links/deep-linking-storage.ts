import type { Environment } from '#core/environment/environment.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { DeepLink } from './deep-link.ts';
import { listenForAppUrlOpen, parsePushData, takeQueryParam } from './deep-link-intake.ts';

const deepLinkKey = StorageKey.withJsonSerializer<DeepLink | undefined>({
  name: 'deeplink',
  cookieExpires: { inDays: 1 },
});

/** Stores the latest link that opened the client until a member has logged in, even if the page is reloaded. */
export class DeepLinkingStorage {
  static readonly inject = [$Environment, $LocalStorage, $NativeShell] as const;

  /** Disposed by `DeepLinkingService` when it starts to listen for links itself. */
  readonly addressListener: Disposable;
  readonly pushListener: Disposable;

  private readonly entry;

  constructor(environment: Environment, storage: LocalStorage, shell: NativeShell) {
    this.entry = storage.getEntry(deepLinkKey);
    const app = takeQueryParam(environment, 'app');
    if (app) this.entry.set({ type: 'App', target: app });

    this.addressListener = listenForAppUrlOpen(shell, link => this.entry.set(link));
    const storePushedLink = (data: unknown) => {
      const link = parsePushData(data);
      if (link) this.entry.set(link);
    };
    this.pushListener = shell.push?.onOpened.sub(storePushedLink) ?? Disposable.empty;
  }

  getAndRemoveStoredDeepLink(): DeepLink | undefined {
    return this.entry.getAndReset();
  }
}
