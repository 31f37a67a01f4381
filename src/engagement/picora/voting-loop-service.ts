import { action, computed, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { picoraStatus } from '#connection/operations/picora.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { booleanSerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $PicoraSubscriptionService } from '../service-ids.ts';
import type { PicoraSubscriptionService } from './picora-subscription-service.ts';

type PicoraStatus = PrimaryDataOf<typeof picoraStatus>;

/** Lets the game's entry stand in the navigation before the service has answered. */
const picoraEnabledKey = new StorageKey({
  name: 'picoraEnabled',
  cookieExpires: { inDays: 365 },
  serializer: booleanSerializer,
});

/** Knows how the member stands in the game. */
export class VotingLoopService {
  static readonly inject = [
    $AuthenticatedClientService,
    $SnackbarService,
    $PicoraSubscriptionService,
    $LocalStorage,
  ] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor status: PicoraStatus | undefined;
  @observable private accessor storedEnabled: boolean;

  private readonly storedEntry;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    events: PicoraSubscriptionService,
    storage: LocalStorage,
  ) {
    this.storedEntry = storage.getEntry(picoraEnabledKey);
    this.storedEnabled = this.storedEntry.get() ?? false;
    this.init();
    this.dispose.track([
      events.onPremiumAcquired.sub(() => this.status && this.init()),
      events.onPotentialMatchCountChanged.sub(potentialMatchCount => this.changeStatus({ potentialMatchCount })),
      events.onEnabledChanged.sub(enabled => {
        this.changeStatus({ enabled });
        this.updateStoredEnabled(enabled);
      }),
    ]);
  }

  @computed get enabled(): boolean {
    return this.status?.enabled ?? this.storedEnabled;
  }

  /** How many have voted for the member. */
  @computed get potentialMatchCount(): number {
    return this.status?.potentialMatchCount ?? 0;
  }

  async init(): Promise<void> {
    const result = await this.connection.currentMv3Client.queryWithResultPromise(picoraStatus, {}, 'network-only');
    if (this.dispose.disposed) return;
    if (result.isOk()) this.updateState(result.value);
    else this.snackbars.showGenericError();
  }

  @action updateState(status: PicoraStatus): void {
    this.status = status;
    this.updateStoredEnabled(this.enabled);
  }

  @action private changeStatus(change: Partial<PicoraStatus>): void {
    if (this.status) this.status = { ...this.status, ...change };
  }

  @action private updateStoredEnabled(enabled: boolean): void {
    if (enabled === this.storedEnabled) return;
    this.storedEnabled = enabled;
    this.storedEntry.set(enabled);
  }
}
