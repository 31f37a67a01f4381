/*
 * Keeps the bar's state twice: as an observable for the running app and as a storage entry for the
 * next start. The constructor reads the entry once, and `setState` then writes both, so they agree
 * after each change. An undefined state means that nothing has been stored.
 */
import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService } from '#connection/service-ids.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import { StorageKey } from '#core/storage/storage-key.ts';

type NavBarState = 'collapsed' | 'extended';

const navBarStateKey = StorageKey.withJsonSerializer<NavBarState>({
  name: 'navbar.state',
  cookieExpires: { inDays: 365 },
});

/** Stores whether the member has collapsed the bar. Reset when the member logs out. */
export class NavBarStateStore {
  static readonly inject = [$LocalStorage, $AuthService] as const;

  readonly dispose = Disposable.fn();
  readonly deferredReady = new Deferred();

  @observable accessor state: NavBarState | undefined;

  private readonly entry: StorageEntry<NavBarState | undefined>;

  constructor(storage: LocalStorage, auth: AuthService) {
    this.entry = storage.getEntry(navBarStateKey);
    this.state = this.entry.get();
    // Reading the entry is synchronous, so the deferred is already resolved when the constructor
    // returns and nobody waits for storage through it.
    this.deferredReady.resolve();
    this.dispose.track(auth.onBeforeVoluntaryLogout.sub(() => this.entry.reset()));
  }

  @action('Update navbar state') setState(state: NavBarState): void {
    this.state = state;
    this.entry.set(state);
  }
}
