/*
 * Keeps the last favourites report in local storage and offers it as a typed list. A new report is
 * stored unparsed together with the member's id, and is only read and checked when favoriteApps is
 * requested. The class also passes slash commands on to the app service, which it loads when the
 * first one needs it.
 */
import { action, computed, observableRef } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { AppService } from '../app-service.ts';
import { asRecord } from '../bridge/read-record.ts';
import { $AppService } from '../service-ids.ts';
import { type FavoriteApp, readFavoriteApps } from './favorite-apps.ts';

const favoritesKey = StorageKey.withJsonSerializer<unknown>({ name: 'globalAppsFavourites' });

/** Stores the member's favourite apps, so that the navigation can show them before the overview has loaded. */
export class GlobalAppView {
  static readonly inject = [$LocalStorage, $UserService, lazy($AppService)] as const;

  /** The last report with the id of its member, because several members may use the device. */
  @observableRef private accessor storedState: unknown;

  private readonly entry: StorageEntry<unknown>;

  constructor(
    storage: LocalStorage,
    private readonly users: UserService,
    private readonly loadApps: () => Promise<AppService>,
  ) {
    this.entry = storage.getEntry(favoritesKey);
    // Fills the state at once from the last session, so favoriteApps can return a list before any
    // new report arrives.
    this.storedState = this.entry.get();
  }

  @computed get favoriteApps(): readonly FavoriteApp[] | undefined {
    const { memberId, state } = asRecord(this.storedState) ?? {};
    const { currentUser } = this.users;
    // A report stored for member 7 gives undefined once member 8 is logged in. The check for a
    // user is needed as well: a report stored without one has an undefined id, which would
    // otherwise equal the missing id of the current user.
    return currentUser && memberId === currentUser.id ? readFavoriteApps(state) : undefined;
  }

  @action updateFavoritesState(state: unknown): void {
    // Replaces the whole report, including that of another member, since there is only one entry
    // per device.
    this.storedState = { memberId: this.users.currentUser?.id, state };
    this.entry.set(this.storedState);
  }

  async executeSlashCommand(text: string): Promise<void> {
    const apps = await this.loadApps();
    await apps.executeSlashCommand(text);
  }
}
