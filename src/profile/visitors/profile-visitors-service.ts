import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import {
  activateProfileVisitorsFeature,
  profileVisitors,
  profileVisitorsEvents,
} from '#connection/operations/profile.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

type VisitorsAnswer = PrimaryDataOf<typeof profileVisitors>;

export type ProfileVisitor = VisitorsAnswer['visitors'][number] & {
  readonly isNew: boolean;
  /** Until then, another visit is no news. */
  readonly notNewUntil: number;
};

const visitorNotNewPeriodMs = 30 * 60_000;

/** Knows who has looked at the member's profile, and who of them is new. */
export class ProfileVisitorsService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService] as const;

  readonly dispose = Disposable.fn();

  /** The newest first, each once. */
  @observableRef accessor visitors: readonly ProfileVisitor[] = [];
  /** Nothing until the service has answered. */
  @observableRef accessor visibilityStatus: VisitorsAnswer['visibilityStatus'] | undefined;

  private readonly addedVisitors = new EventEmitter<[ProfileVisitor]>();
  readonly onVisitorAdded = this.addedVisitors.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
  ) {
    const variables = { pixelDensity: getPixelDensity() };
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(profileVisitorsEvents, variables, {
        next: event => this.handleEvent(event),
      }),
    );
    this.loadVisitors(variables);
  }

  @computed get newVisitorCount(): number {
    return this.visitors.filter(({ isNew }) => isNew).length;
  }

  @action addVisitor(visitor: ProfileVisitor): void {
    this.visitors = [visitor, ...this.visitors.filter(({ id }) => id !== visitor.id)];
  }

  @action markAllAsNotNew(): void {
    if (this.newVisitorCount === 0) return;
    this.visitors = this.visitors.map(visitor => (visitor.isNew ? toSeen(visitor) : visitor));
  }

  @action markVisitorAsNotNew(userId: string): void {
    this.visitors = this.visitors.map(visitor => (visitor.id === userId ? toSeen(visitor) : visitor));
  }

  async activateProfileVisitorsFeature(): Promise<void> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(activateProfileVisitorsFeature);
    if (result.isError() && !this.dispose.disposed) this.snackbars.showGenericError();
  }

  private async loadVisitors(variables: { pixelDensity: number }): Promise<void> {
    const result = await this.connection.currentMv3Client.queryWithResultPromise(profileVisitors, variables);
    if (!result.isOk() || this.dispose.disposed) return;
    const { visitors, visibilityStatus } = result.value;
    runNamedAction('Init profile visitors data', () => {
      for (const visitor of visitors.toReversed()) this.addVisitor({ ...visitor, isNew: false, notNewUntil: 0 });
      this.visibilityStatus = visibilityStatus;
    });
  }

  @action private handleEvent(event: PrimaryDataOf<typeof profileVisitorsEvents>): void {
    if (event.__typename === 'ProfileVisitorsVisibilityStatusChanged') {
      this.visibilityStatus = event.visibilityStatus;
      return;
    }
    const known = this.visitors.find(({ id }) => id === event.visitor.id);
    const isNoNews = known && (known.isNew || known.notNewUntil > Date.now());
    const visitor = isNoNews ? known : { ...event.visitor, isNew: true, notNewUntil: Date.now() };
    this.addVisitor(visitor);
    this.addedVisitors.emit(visitor);
  }
}

const toSeen = (visitor: ProfileVisitor): ProfileVisitor => ({
  ...visitor,
  isNew: false,
  notNewUntil: Date.now() + visitorNotNewPeriodMs,
});
