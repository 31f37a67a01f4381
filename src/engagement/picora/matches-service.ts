import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { markAllPicoraMatchesAsSeen, matches, removeMatch } from '#connection/operations/picora.ts';
import { $AuthenticatedClientService, $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { PicoraSubscriptionService } from './picora-subscription-service.ts';
import { $PicoraSubscriptionService } from './service-ids.ts';

export type PicoraMatch = Omit<PrimaryDataOf<typeof matches>[number], '__typename'>;

const loadedTrace = { id: 'Picora_MatchesLoaded' };

/** Keeps the member's matches: members who like each other. */
export class MatchesService {
  static readonly inject = [
    $AuthenticatedClientService,
    $SnackbarService,
    $PicoraSubscriptionService,
    $FirebaseAnalyticsService,
    $UserOnlineStatusService,
  ] as const;

  readonly dispose = Disposable.fn();

  /** Newest first. */
  @observableRef accessor matches: readonly PicoraMatch[] = [];

  private readonly removed = new EventEmitter<[PicoraMatch]>();
  readonly onMatchRemoved = this.removed.asEvent();

  /** The query for the matches; its answer is kept up to date. */
  readonly current;

  constructor(
    private readonly connection: AuthenticatedClientService,
    snackbars: SnackbarService,
    events: PicoraSubscriptionService,
    analytics: FirebaseAnalyticsService,
    onlineStatus: UserOnlineStatusService,
  ) {
    analytics.startTrace(loadedTrace);
    const variables = { limit: 100, pixelDensity: getPixelDensity() };
    this.current = keepCurrent(connection, matches, variables, {
      onAnswer: answer => {
        this.setMatches(answer);
        analytics.stopTrace(loadedTrace);
      },
      onFirstError: () => {
        analytics.stopTrace(loadedTrace);
        snackbars.showGenericError();
      },
    });
    this.dispose.track([
      this.current,
      events.onMatchAdded.sub(match => this.addMatchToCache(match)),
      events.onMatchRemoved.sub(userId => this.removeCachedMatch(userId)),
      onlineStatus.followList(() => this.matches.map(({ user }) => user)),
    ]);
  }

  /** The matches that the member hasn't seen yet. */
  @computed get newMatches(): readonly PicoraMatch[] {
    return this.matches.filter(({ isNew }) => isNew);
  }

  isNewMatch(userId: string): boolean {
    return this.newMatches.some(({ user }) => user.id === userId);
  }

  markMatchAsNotNew(userId: string): void {
    if (!this.isNewMatch(userId)) return;
    this.changeMatches(known => known.map(match => (match.user.id === userId ? { ...match, isNew: false } : match)));
  }

  /** The matches stay new here until the service has confirmed the change. */
  async markAllAsSeen(): Promise<void> {
    const seen = this.newMatches;
    if (seen.length === 0) return;
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      markAllPicoraMatchesAsSeen,
      {},
      repeatable,
    );
    if (this.dispose.disposed || !result.isOk() || result.value.__typename !== 'Success') return;
    for (const { user } of seen) this.markMatchAsNotNew(user.id);
  }

  /** Resolves to true if the service has removed the match. The list changes with the event that follows. */
  async removeMatch(userId: string): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      removeMatch,
      { id: userId },
      repeatable,
    );
    return result.isOk() && result.value === 'SUCCESS';
  }

  addMatchToCache(match: PicoraMatch): void {
    this.changeMatches(known => (known.some(({ user }) => user.id === match.user.id) ? known : [match, ...known]));
  }

  removeCachedMatch(userId: string): void {
    const removed = this.matches.find(({ user }) => user.id === userId);
    this.changeMatches(known => known.filter(({ user }) => user.id !== userId));
    if (removed) this.removed.emit(removed);
  }

  private changeMatches(change: (known: readonly PicoraMatch[]) => readonly PicoraMatch[]): void {
    this.current.change(() => {
      this.matches = change(this.matches);
    });
  }

  /** Skips broken records, so that the other matches are still shown. */
  @action private setMatches(answer: readonly PicoraMatch[]): void {
    this.matches = answer.filter(match => match?.user);
  }
}
