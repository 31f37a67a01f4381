import { action, observableRef } from 'mobx';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { EndpointId } from './endpoint-ids.ts';

const allowedServerKey = StorageKey.withJsonSerializer<readonly EndpointId[]>({
  name: 'allowedServer',
  defaultValue: [],
});

/** Stores which servers have been unlocked on this device. Only native apps offer a choice. */
export class AllowedServerAccessStore {
  static readonly inject = [$NativeShell, $LocalStorage] as const;

  @observableRef accessor speciallyAllowedServers: readonly EndpointId[] = [];

  constructor(
    private readonly shell: NativeShell,
    private readonly storage: LocalStorage,
  ) {
    if (this.isActive) this.speciallyAllowedServers = storage.getEntry(allowedServerKey).get();
  }

  @action('Add access to server') addAllowedServer(id: EndpointId): void {
    if (!this.isActive || this.speciallyAllowedServers.includes(id)) return;
    this.speciallyAllowedServers = [...this.speciallyAllowedServers, id];
    this.storage.getEntry(allowedServerKey).set(this.speciallyAllowedServers);
  }

  private get isActive(): boolean {
    return this.shell.platform !== 'web';
  }
}
