import { action, observableRef } from 'mobx';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { $ClientSettingsService } from '#settings/service-ids.ts';
import { dynamicSlotType } from './bottom-bar-items.ts';

export type SlotSettings = Pick<ServiceOf<typeof $ClientSettingsService>, 'navIconSlot' | 'setNavIconSlot'>;

/** Who hasn't chosen an entry yet gets the one with this title. */
const defaultSlotType = 'Picora';

const lastVisitedSlotKey = StorageKey.withJsonSerializer<string>({
  name: 'lastVisitedSlot',
  cookieExpires: { inDays: Number.MAX_SAFE_INTEGER },
});

/** The place beside the menu that the member fills: with a fixed entry, or with the last one opened from the menu. */
export class MemberSlot {
  readonly dispose = Disposable.fn();

  @observableRef accessor dynamicItem: NavBarItem | undefined;

  private readonly lastTitle: StorageEntry<string | undefined>;

  constructor(
    private readonly settings: SlotSettings,
    storage: LocalStorage,
    getItems: () => readonly NavBarItem[],
  ) {
    this.lastTitle = storage.getEntry(lastVisitedSlotKey);
    this.dispose.track(this.restore(getItems));
    // a reload keeps it, the next member has opened nothing yet
    this.dispose.track(() => this.lastTitle.reset());
  }

  /** "dynamic", or the title of an entry. */
  get type(): string {
    return this.settings.navIconSlot ?? defaultSlotType;
  }

  get isDynamic(): boolean {
    return this.type === dynamicSlotType;
  }

  @action('Choose the entry beside the menu') select(type: string): void {
    if (type !== dynamicSlotType) this.dynamicItem = undefined;
    this.settings.setNavIconSlot(type);
  }

  @action('Remember the entry opened from the menu') remember(item: NavBarItem): void {
    this.dynamicItem = item;
    this.lastTitle.set(item.title);
  }

  /** The feature behind the entry may bring it only after a while. */
  private restore(getItems: () => readonly NavBarItem[]): () => void {
    return observeEffect({ name: 'Check stored items' }, reaction => {
      if (!this.isDynamic) return;
      const title = this.lastTitle.get();
      const item = this.dynamicItem ?? getItems().find(other => other.title === title);
      if (!item) return;
      reaction.dispose();
      runNamedAction('set dynamicItem', () => {
        this.dynamicItem = item;
      });
    });
  }
}
