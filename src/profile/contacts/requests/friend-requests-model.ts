import { observableRef } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction, watchTruthyOnce, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { FriendRequestUser } from '../friend-request.ts';
import type { FriendRequestsService } from '../friend-requests-service.ts';
import { $FriendRequestsService } from '../service-ids.ts';
import { mergeShownRequests, type ShownRequest } from './shown-requests.ts';

export interface FriendRequestsProps {
  readonly isTabActive: boolean;
}

/** Keeps accepted requests visible until the member opens another tab. */
export class FriendRequestsModel {
  static readonly inject = [props, $FriendRequestsService, $FirebaseAnalyticsService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor received: readonly ShownRequest[];

  constructor(
    props: FriendRequestsProps,
    private readonly service: FriendRequestsService,
    analytics: FirebaseAnalyticsService,
  ) {
    this.received = service.receivedFriendRequests;
    this.dispose.track([
      Disposable.create(
        watchValue(
          { name: 'Follow the friend requests' },
          () => [service.receivedFriendRequests, service.acceptedFriendRequests] as const,
          ([received, accepted]) => this.setReceived(mergeShownRequests(this.received, received, accepted)),
        ),
      ),
      Disposable.create(
        watchValue(
          { name: 'Hide accepted friend requests' },
          () => props.isTabActive,
          isActive => {
            if (!isActive) this.setReceived(this.received.filter(({ isAccepted }) => !isAccepted));
          },
        ),
      ),
      Disposable.create(
        watchTruthyOnce(
          { name: 'Report the number of friend requests', fireImmediately: true },
          () => service.isLoaded,
          () =>
            analytics.logEvent(
              'Contacts_Friendrequests',
              `OpenFriendrequestAvailable_${service.receivedFriendRequests.length}`,
            ),
        ),
      ),
    ]);
  }

  setAccepted(user: FriendRequestUser, isAccepted: boolean): void {
    this.service.setFriendRequestAccepted(user, isAccepted);
    this.setReceived(
      this.received.map(request => (request.user.id === user.id ? { ...request, isAccepted } : request)),
    );
  }

  private setReceived(received: readonly ShownRequest[]): void {
    runNamedAction('Set shown friend requests', () => {
      this.received = received;
    });
  }
}
