/*
 * Holds the list of visitors, fed by a query that supplies whole lists and a subscription that
 * reports single visits and status changes. The server's records carry no mark of their own here:
 * the service adds isNew and notNewUntil and carries them over from one answer to the next. Local
 * changes to the list or status go through updates.change, while answers are written by
 * takeAnswer. Lists are replaced and not altered in place, which is what observers of the
 * reference react to.
 */
import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import {
  activateProfileVisitorsFeature,
  profileVisitors,
  profileVisitorsEvents,
} from '#connection/operations/profile.ts';
import { $AuthenticatedClientService, $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

type VisitorsAnswer = PrimaryDataOf<typeof profileVisitors>;

/**
 * A record from the server with two values that the client adds and keeps itself.
 */
export type ProfileVisitor = VisitorsAnswer['visitors'][number] & {
  readonly isNew: boolean;
  /** Time in ms. Another visit before it doesn't make the visitor new again. */
  readonly notNewUntil: number;
};

const visitorNotNewPeriodMs = 30 * 60_000;

/** Keeps the list of members who have visited the member's profile, and which of them are new. */
export class ProfileVisitorsService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService, $UserOnlineStatusService] as const;

  readonly dispose = Disposable.fn();

  /** Each visitor once, the newest first. */
  @observableRef accessor visitors: readonly ProfileVisitor[] = [];
  /** Undefined until the service has answered. */
  @observableRef accessor visibilityStatus: VisitorsAnswer['visibilityStatus'] | undefined;

  /** True if the first query has failed and no later one was successful. */
  @observableRef accessor hasFailed = false;

  private readonly addedVisitors = new EventEmitter<[ProfileVisitor]>();
  /**
   * Gives other code the event to listen to, while emitting stays in this class.
   */
  readonly onVisitorAdded = this.addedVisitors.asEvent();

  private readonly updates;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    onlineStatus: UserOnlineStatusService,
  ) {
    const variables = { pixelDensity: getPixelDensity() };
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(profileVisitorsEvents, variables, {
        next: event => this.handleEvent(event),
      }),
    );
    this.updates = this.dispose.track(
      keepCurrent(connection, profileVisitors, variables, {
        onAnswer: answer => this.takeAnswer(answer),
        onFirstError: () => this.setFailed(),
      }),
    );
    // Passed as a function because visitors is a new array after each change; a plain array would
    // soon be outdated.
    this.dispose.track(onlineStatus.followList(() => this.visitors));
  }

  fetchVisitors(): void {
    this.updates.refetch();
  }

  @computed get newVisitorCount(): number {
    return this.visitors.filter(({ isNew }) => isNew).length;
  }

  /**
   * Removes an older entry with the same id before putting the visitor in front, so a repeated
   * visit moves the member up and ids stay unique.
   */
  addVisitor(visitor: ProfileVisitor): void {
    this.updates.change(() => {
      this.visitors = [visitor, ...this.visitors.filter(({ id }) => id !== visitor.id)];
    });
  }

  markAllAsNotNew(): void {
    this.markAsNotNew(this.visitors.filter(({ isNew }) => isNew).map(({ id }) => id));
  }

  /**
   * Also works on a visitor who isn't new: the half hour then starts again. An unknown id changes
   * no entry.
   */
  markVisitorAsNotNew(userId: string): void {
    this.markAsNotNew([userId]);
  }

  /**
   * Doesn't touch visibilityStatus on success; the new status comes with an event or a later
   * answer. After disposal an error is no longer shown.
   */
  async activateProfileVisitorsFeature(): Promise<void> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(activateProfileVisitorsFeature);
    if (result.isError() && !this.dispose.disposed) this.snackbars.showGenericError();
  }

  /**
   * Visitors in the first answer aren't new. Later answers follow an outage, so additional visitors in them are new.
   */
  @action('Init profile visitors data') private takeAnswer({ visitors, visibilityStatus }: VisitorsAnswer): void {
    const known = new Map(this.visitors.map(visitor => [visitor.id, visitor]));
    // Must be read before visibilityStatus is set below, since an undefined status is the sign
    // that no answer has come yet.
    const isFirstAnswer = this.visibilityStatus === undefined;
    this.visitors = onlyRecords(visitors).map(visitor => {
      // Known visitors keep both values. If a is known and seen and a later answer holds c and a,
      // then c becomes new with time 0 and a stays seen.
      const { isNew = !isFirstAnswer, notNewUntil = 0 } = known.get(visitor.id) ?? {};
      return { ...visitor, isNew, notNewUntil };
    });
    this.visibilityStatus = visibilityStatus;
    this.hasFailed = false;
  }

  @action private setFailed(): void {
    this.hasFailed = true;
  }

  private markAsNotNew(ids: readonly string[]): void {
    // Avoids a needless change when markAllAsNotNew finds nobody new.
    if (ids.length === 0) return;
    this.updates.change(() => {
      this.visitors = this.visitors.map(visitor => (ids.includes(visitor.id) ? toSeen(visitor) : visitor));
    });
  }

  private handleEvent(event: PrimaryDataOf<typeof profileVisitorsEvents>): void {
    if (event.__typename === 'ProfileVisitorsVisibilityStatusChanged') {
      this.updates.change(() => {
        this.visibilityStatus = event.visibilityStatus;
      });
      return;
    }
    const known = this.visitors.find(({ id }) => id === event.visitor.id);
    // Also true for a visitor who is still new. In both cases the stored entry is used again, so
    // its mark and time survive; at exactly notNewUntil the visit counts as new.
    const wasSeenRecently = known && (known.isNew || known.notNewUntil > Date.now());
    const visitor = wasSeenRecently ? known : { ...event.visitor, isNew: true, notNewUntil: Date.now() };
    this.addVisitor(visitor);
    // Emitted for repeated visits as well, so listeners can receive a visitor whose isNew is
    // false.
    this.addedVisitors.emit(visitor);
  }
}

/**
 * The period runs from the moment of marking: seen at 12:00, a visit at 12:20 leaves the visitor
 * unmarked, and one at 12:40 makes them new.
 */
const toSeen = (visitor: ProfileVisitor): ProfileVisitor => ({
  ...visitor,
  isNew: false,
  notNewUntil: Date.now() + visitorNotNewPeriodMs,
});
