import { action, computed, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { getPicoraUser, picoraStatus, picoraVote } from '#connection/operations/picora.ts';
import type { PicoraVote } from '#connection/schema.generated.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { booleanSerializer } from '#core/storage/serializers.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { $ProfilePictureUploadService } from '#profile/service-ids.ts';
import type { AppLoadingService } from '#shell/app-loading/app-loading-service.ts';
import { $AppLoadingService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { PaymentModule } from '../premium/payment-module.ts';
import { $PaymentModule } from '../premium/service-ids.ts';
import type { PicoraRoutingService } from './picora-routing-service.ts';
import type { PicoraSubscriptionService } from './picora-subscription-service.ts';
import { prefetchImage } from './prefetch-image.ts';
import { $PicoraRoutingService, $PicoraSubscriptionService } from './service-ids.ts';

type PicoraStatus = PrimaryDataOf<typeof picoraStatus>;

/** A member to vote on. The id identifies them in the game; it isn't their member id. */
export type Candidate = NonNullable<PicoraStatus['currentCandidate']>;

/** Remembers whether the member plays, so that the navigation can show the game before the service has answered. */
const picoraEnabledKey = new StorageKey({
  name: 'picoraEnabled',
  cookieExpires: { inDays: 365 },
  serializer: booleanSerializer,
});

/** Keeps the member's status in the game, and sends the votes. */
export class VotingLoopService {
  static readonly inject = [
    $AuthenticatedClientService,
    $SnackbarService,
    $PicoraSubscriptionService,
    $PicoraRoutingService,
    $ProfilePictureUploadService,
    lazy($PaymentModule),
    $LocalStorage,
    $AppLoadingService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor status: PicoraStatus | undefined;
  /** The last candidate voted on, for undoing the vote. */
  @observableRef accessor previousCandidate: Candidate | undefined;
  /** The candidate whose vote is being undone. Shown before the current candidate of the status. */
  @observableRef private accessor restoredCandidate: Candidate | undefined;
  @observable private accessor storedEnabled: boolean;

  private readonly storedEntry;
  /** The query for the status; its answer is kept up to date. */
  readonly current;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    events: PicoraSubscriptionService,
    routing: PicoraRoutingService,
    uploads: ServiceOf<typeof $ProfilePictureUploadService>,
    private readonly loadPayment: () => Promise<PaymentModule>,
    storage: LocalStorage,
    loading: AppLoadingService,
  ) {
    this.storedEntry = storage.getEntry(picoraEnabledKey);
    this.storedEnabled = this.storedEntry.get() ?? false;
    const current = keepCurrent(
      connection,
      picoraStatus,
      {},
      {
        onAnswer: status => this.takeStatus(status),
        onFirstError: () => snackbars.showGenericError(),
      },
    );
    this.current = current;
    this.dispose.track([
      current,
      events.onPremiumAcquired.sub(current.refetch),
      uploads.onProfilePictureUploaded.sub(() => this.voteUnavailableReason === 'NO_PHOTO' && current.refetch()),
      // A limit expires without an event, so the status is fetched again when the game is opened.
      routing.onPicoraOpened.sub(() => (this.voteUnavailableReason || !this.currentCandidate) && current.refetch()),
      events.onPotentialMatchCountChanged.sub(potentialMatchCount => this.changeStatus({ potentialMatchCount })),
      events.onEnabledChanged.sub(enabled => {
        this.changeStatus({ enabled });
        this.updateStoredEnabled(enabled);
      }),
    ]);
    this.dispose.track(
      watchValue(
        { name: 'Get the next pictures', fireImmediately: true },
        () => loading.isReady && this.prefetchedImageUrls,
        urls => urls && this.prefetchCandidateImages(urls),
      ),
    );
  }

  @computed get currentCandidate(): Candidate | undefined {
    return this.restoredCandidate ?? this.status?.currentCandidate ?? undefined;
  }

  /** The pictures of the next candidates. */
  @computed get prefetchedImageUrls(): readonly string[] {
    const { currentCandidate, prefetchImageUrls = [] } = this.status ?? {};
    return this.restoredCandidate && currentCandidate
      ? [currentCandidate.imageUrl, ...prefetchImageUrls]
      : prefetchImageUrls;
  }

  get voteUnavailableReason(): PicoraStatus['votingUnavailableReason'] | undefined {
    return this.status?.votingUnavailableReason;
  }

  get isPremium(): boolean {
    return this.status?.isPremium ?? false;
  }

  @computed get enabled(): boolean {
    return this.status?.enabled ?? this.storedEnabled;
  }

  /** The number of members who like the member but aren't matches yet. */
  @computed get potentialMatchCount(): number {
    return this.status?.potentialMatchCount ?? 0;
  }

  /** Votes for the current candidate. Resolves to true if the vote was counted, as `dislike` does. */
  readonly like = () => this.vote('YES');
  readonly dislike = () => this.vote('NO');

  /** Shows the last candidate again so that the member can vote anew. Opens the shop for members without premium. */
  @action undoVote(): void {
    if (!this.previousCandidate) return;
    if (!this.isPremium) {
      this.openShop();
      return;
    }
    this.restoredCandidate = this.previousCandidate;
    this.previousCandidate = undefined;
  }

  async openShop(): Promise<void> {
    try {
      await (await this.loadPayment()).openOverviewModal();
    } catch {
      this.snackbars.showGenericError();
    }
  }

  private async vote(vote: PicoraVote): Promise<boolean> {
    const candidate = this.currentCandidate;
    if (!candidate) return false;
    const variables = { id: candidate.id, vote };
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(picoraVote, variables);
    if (this.dispose.disposed) return false;
    const newStatus = result.isOk() ? result.value.newStatus : undefined;
    if (newStatus) this.endTurn(candidate, newStatus);
    else if (result.isError()) {
      this.snackbars.showChangeError(result.value);
      this.current.refetch(); // if only the answer was lost, the next candidate appears
    } else this.snackbars.showGenericError();
    return Boolean(newStatus);
  }

  @action private endTurn(candidate: Candidate, status: PicoraStatus): void {
    this.current.restart();
    this.previousCandidate = status.currentCandidate?.id === candidate.id ? undefined : candidate;
    this.restoredCandidate = undefined;
    this.updateState(status);
  }

  /**
   * Takes over a queried status (as opposed to the result of a vote). The vote before an expired limit can't be undone,
   * unless the limit ended because the member became premium.
   */
  @action private takeStatus(status: PicoraStatus): void {
    if (this.voteUnavailableReason && status.isPremium === this.isPremium) this.previousCandidate = undefined;
    this.updateState(status);
  }

  @action private updateState(status: PicoraStatus): void {
    const isNewlyPremium = status.isPremium && this.status?.isPremium === false;
    this.status = status;
    this.updateStoredEnabled(this.enabled);
    if (isNewlyPremium) this.revealPreviousCandidate();
  }

  /** Fetches the previous candidate again, because premium members may see who it is. */
  private async revealPreviousCandidate(): Promise<void> {
    const candidate = this.previousCandidate;
    if (!candidate) return;
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.queryWithResultPromise(getPicoraUser, { id: candidate.id }, 'network-only');
    if (this.dispose.disposed || this.previousCandidate !== candidate) return;
    if (result.isOk()) this.setPreviousCandidate(result.value ?? candidate);
    else this.snackbars.showGenericError();
  }

  @action private setPreviousCandidate(candidate: Candidate): void {
    this.previousCandidate = candidate;
  }

  private changeStatus(change: Partial<PicoraStatus>): void {
    this.current.change(() => {
      if (this.status) this.status = { ...this.status, ...change };
    });
  }

  @action private updateStoredEnabled(enabled: boolean): void {
    if (enabled === this.storedEnabled) return;
    this.storedEnabled = enabled;
    this.storedEntry.set(enabled);
  }

  private prefetchCandidateImages(urls: readonly string[]): void {
    for (const url of urls) prefetchImage(url).catch(() => {}); // the card shows that its picture is missing
  }
}
