import { action, computed, observable, observableRef } from 'mobx';
import type { UserService } from '#connection/user/user-service.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { $ClientSettingsService } from '#settings/service-ids.ts';
import { dynamicSlotType, findByTitle } from './bottom-bar-items.ts';

export type SlotSettings = Pick<ServiceOf<typeof $ClientSettingsService>, 'navIconSlot' | 'setNavIconSlot'>;
export type SlotOwner = Pick<UserService, 'currentUser'>;

/** Longest time to wait for the chosen entry after the login, in ms. A feature may add its entry late. */
const LONGEST_WAIT_MS = 5000;

/**
 * The slot next to the menu, which the member can configure: either a fixed entry, or the last one opened from the
 * menu.
 */
export class MemberSlot {
  readonly dispose = Disposable.fn();

  @observableRef accessor dynamicItem: NavBarItem | undefined;
  @observable private accessor hasWaited = false;

  /** The title of the last entry opened from the menu, stored separately for each member. */
  private readonly lastTitle: StorageEntry<string | undefined>;

  constructor(
    private readonly settings: SlotSettings,
    storage: LocalStorage,
    owner: SlotOwner,
    private readonly getItems: () => readonly NavBarItem[],
    /** Whether it isn't known yet which entry is shown if the member hasn't chosen any. */
    private readonly isDefaultPending: () => boolean,
  ) {
    this.lastTitle = storage.getEntry(
      StorageKey.withJsonSerializer<string>({
        name: 'lastVisitedSlot',
        cookieExpires: { inDays: Number.MAX_SAFE_INTEGER },
        getNamespace: () => owner.currentUser?.id,
      }),
    );
    const endWait = () => runNamedAction('Show another entry in the place', () => (this.hasWaited = true));
    this.dispose.track([Disposable.create(this.restore()), disposableTimeout(LONGEST_WAIT_MS, endWait)]);
  }

  /** "dynamic" or the title of an entry. Undefined if the member hasn't chosen anything. */
  get type(): string | undefined {
    return this.settings.navIconSlot ?? undefined;
  }

  get isDynamic(): boolean {
    return this.type === dynamicSlotType;
  }

  /**
   * Whether the chosen entry, or the default one, may still be added. The slot stays empty until then, so that the member
   * doesn't press another entry by mistake.
   */
  @computed get isAwaited(): boolean {
    const title = this.isDynamic ? this.lastTitle.get() : this.type;
    if (this.dynamicItem || findByTitle(this.getItems(), title)) return false;
    return this.isDefaultPending() || (title !== undefined && !this.hasWaited);
  }

  @action('Choose the entry beside the menu') select(type: string): void {
    if (type !== dynamicSlotType) this.dynamicItem = undefined;
    this.settings.setNavIconSlot(type);
  }

  @action('Remember the entry opened from the menu') remember(item: NavBarItem): void {
    this.dynamicItem = item;
    this.lastTitle.set(item.title);
  }

  private restore(): () => void {
    return observeEffect({ name: 'Check stored items' }, reaction => {
      if (!this.isDynamic) return;
      const item = this.dynamicItem ?? findByTitle(this.getItems(), this.lastTitle.get());
      if (!item) return;
      reaction.dispose();
      runNamedAction('set dynamicItem', () => {
        this.dynamicItem = item;
      });
    });
  }
}
