import { action, observableRef } from 'mobx';
import type { StorageEntry } from '#core/storage/storage-entry.ts';

/** A setting stored on this device. It applies to every member who logs in here. */
export class LocalStorageSetting<TValue> {
  @observableRef private accessor value: TValue;

  constructor(private readonly entry: StorageEntry<TValue>) {
    this.value = entry.get();
  }

  get(): TValue {
    return this.value;
  }

  /** Null or undefined removes the stored entry. */
  @action('Set local setting') set(value: TValue): void {
    this.entry.set(value);
    this.value = value;
  }
}
