import { useService } from '#core/container/container-context.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $FriendRequestsService } from '../contacts/service-ids.ts';

/** Returns a function that accepts a friend request. From a profile, that counts as a happy moment. */
export function useProfileAcceptFriendRequest(onError?: (label: 'AcceptFriendRequestError') => void) {
  const friendRequests = useService($FriendRequestsService);
  const analytics = useService($FirebaseAnalyticsService);
  return async (userId: string): Promise<void> => {
    if (await friendRequests.acceptFriendRequest(userId)) analytics.logHappyMoment('FriendRequestAccepted');
    else onError?.('AcceptFriendRequestError');
  };
}
