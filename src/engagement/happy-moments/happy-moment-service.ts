/*
 * Feeds analytics from two sources: a subscription to happy moment events and a watch on the open
 * conversation. Most kinds of event are logged as they arrive. A long conversation that is still
 * open is remembered instead, and the watch logs it when the open conversation changes.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { happyMomentEvents } from '#connection/operations/happy-moments.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $MessengerService } from '#messenger/service-ids.ts';

type OpenConversation = Pick<ServiceOf<typeof $MessengerService>, 'getOpenConversationId'>;

/** Reports happy moments to analytics. A long conversation is reported when the member leaves it. */
export class HappyMomentService {
  static readonly inject = [$AuthenticatedClientService, $MessengerService, $FirebaseAnalyticsService] as const;

  /**
   * Ends both the subscription and the watch. A conversation still pending at that point is never
   * reported.
   */
  readonly dispose = Disposable.fn();

  /**
   * The id of a long conversation that the member still has open, or undefined when no report is
   * due.
   */
  private pendingLongConversation: string | undefined;

  constructor(
    { currentMv3Client }: AuthenticatedClientService,
    private readonly messenger: OpenConversation,
    private readonly analytics: Pick<FirebaseAnalyticsService, 'logHappyMoment'>,
  ) {
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(happyMomentEvents, {}, { next: event => this.handleEvent(event) }),
    );
    this.dispose.track(
      watchValue(
        { name: 'Trigger happy moment event if conversation is closed' },
        () => messenger.getOpenConversationId(),
        openId => this.reportWhenLeft(openId),
      ),
    );
  }

  private handleEvent(event: PrimaryDataOf<typeof happyMomentEvents>): void {
    switch (event.__typename) {
      case 'LongConversationOccurred':
        // With c1 open, an event for c1 waits, but one for c2 is logged right away because there
        // is no leaving to wait for. A repeated event for c1 just stores the same id again.
        if (event.conversation.id === this.messenger.getOpenConversationId()) {
          this.pendingLongConversation = event.conversation.id;
        } else this.analytics.logHappyMoment('LongConversation');
        break;
      case 'DailyLoginUsed':
      case 'FriendRequestAccepted':
        // The event's type name doubles as the name that analytics receives.
        this.analytics.logHappyMoment(event.__typename);
        break;
      default:
        console.warn(`Didn't expect to get here. Used discriminator: ${JSON.stringify(event)}`);
    }
  }

  private reportWhenLeft(openId: string | undefined): void {
    // With c1 pending, a change to c2 or to undefined counts as leaving; c1 itself does not.
    if (!this.pendingLongConversation || this.pendingLongConversation === openId) return;
    // Cleared so that later changes don't report the same conversation again.
    this.pendingLongConversation = undefined;
    this.analytics.logHappyMoment('LongConversation');
  }
}
