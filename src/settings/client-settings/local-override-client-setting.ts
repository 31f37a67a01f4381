import type { ClientSetting } from './client-setting.ts';
import type { ClientSettingValues, SettingName } from './client-setting-values.ts';
import type { LocalStorageSetting } from './local-storage-setting.ts';

/**
 * A setting that the service keeps and this device may see otherwise: a choice once made here wins here, and the
 * service's value serves the devices without one.
 */
export class LocalOverrideClientSetting<TName extends SettingName> {
  /** What to go back to when the change under way is refused. */
  private lastShown: ClientSettingValues[TName] | undefined;
  private changes = 0;

  constructor(
    private readonly clientSetting: ClientSetting<TName>,
    private readonly localStorageSetting: LocalStorageSetting<ClientSettingValues[TName] | null>,
  ) {}

  get value(): ClientSettingValues[TName] {
    return this.localStorageSetting.get() ?? this.clientSetting.value;
  }

  /** Doesn't wait for the service, and takes a refused change back without a word. */
  updateValue(value: ClientSettingValues[TName]): void {
    const change = ++this.changes;
    this.lastShown ??= this.value;
    this.localStorageSetting.set(value);
    this.clientSetting.updateValue(value).then(
      () => {
        this.lastShown = change === this.changes ? undefined : value;
      },
      () => {
        if (change !== this.changes) return;
        this.localStorageSetting.set(this.lastShown ?? null);
        this.lastShown = undefined;
      },
    );
  }
}
