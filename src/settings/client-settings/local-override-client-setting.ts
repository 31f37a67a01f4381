import type { ClientSetting } from './client-setting.ts';
import type { ClientSettingValues, SettingName } from './client-setting-values.ts';
import type { LocalStorageSetting } from './local-storage-setting.ts';

/**
 * A setting stored by the service that can be overridden on this device. Once the member has changed it here, the
 * service's value no longer applies to this device.
 */
export class LocalOverrideClientSetting<TName extends SettingName> {
  /** The value to restore if the pending change is refused. */
  private lastShown: ClientSettingValues[TName] | undefined;
  private changes = 0;

  constructor(
    private readonly clientSetting: ClientSetting<TName>,
    private readonly localStorageSetting: LocalStorageSetting<ClientSettingValues[TName] | null>,
  ) {}

  get value(): ClientSettingValues[TName] {
    return this.localStorageSetting.get() ?? this.clientSetting.value;
  }

  /** Returns immediately. If the service refuses the change, it is reverted without an error message. */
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
