import { action, observableRef } from 'mobx';
import type { StorageEntry } from '#core/storage/storage-entry.ts';

/** A choice that stays on this device, for whoever logs in. */
export class LocalStorageSetting<TValue> {
  @observableRef private accessor value: TValue;

  constructor(private readonly entry: StorageEntry<TValue>) {
    this.value = entry.get();
  }

  get(): TValue {
    return this.value;
  }

  /** An empty value takes the entry away. */
  @action('Set local setting') set(value: TValue): void {
    this.entry.set(value);
    this.value = value;
  }
}
