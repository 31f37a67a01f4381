import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { matches, removeMatch } from '#connection/operations/picora.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $PicoraSubscriptionService } from '../service-ids.ts';
import type { PicoraSubscriptionService } from './picora-subscription-service.ts';

export type PicoraMatch = Omit<PrimaryDataOf<typeof matches>[number], '__typename'>;

/** Keeps the members whom the member likes and who like the member back. */
export class MatchesService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService, $PicoraSubscriptionService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor matches: readonly PicoraMatch[] = [];

  private readonly removed = new EventEmitter<[PicoraMatch]>();
  readonly onMatchRemoved = this.removed.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    events: PicoraSubscriptionService,
  ) {
    this.loadMatches();
    this.dispose.track([
      events.onMatchAdded.sub(match => this.addMatchToCache(match)),
      events.onMatchRemoved.sub(userId => this.removeCachedMatch(userId)),
    ]);
  }

  /** Those that the member has not seen yet. */
  @computed get newMatches(): readonly PicoraMatch[] {
    return this.matches.filter(({ isNew }) => isNew);
  }

  isNewMatch(userId: string): boolean {
    return this.newMatches.some(({ user }) => user.id === userId);
  }

  @action markMatchAsNotNew(userId: string): void {
    this.matches = this.matches.map(match => (match.user.id === userId ? { ...match, isNew: false } : match));
  }

  /** Tells whether the service has removed it. */
  async removeMatch(userId: string): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(removeMatch, { id: userId });
    return result.isOk();
  }

  @action addMatchToCache(match: PicoraMatch): void {
    if (!this.matches.some(({ user }) => user.id === match.user.id)) this.matches = [match, ...this.matches];
  }

  @action removeCachedMatch(userId: string): void {
    const removed = this.matches.find(({ user }) => user.id === userId);
    if (removed) this.removed.emit(removed);
    this.matches = this.matches.filter(({ user }) => user.id !== userId);
  }

  private async loadMatches(): Promise<void> {
    const variables = { limit: 100, pixelDensity: getPixelDensity() };
    const result = await this.connection.currentMv3Client.queryWithResultPromise(matches, variables);
    if (this.dispose.disposed) return;
    if (!result.isOk()) return this.snackbars.showGenericError();
    runNamedAction('init matches', () => {
      this.matches = result.value;
    });
  }
}
