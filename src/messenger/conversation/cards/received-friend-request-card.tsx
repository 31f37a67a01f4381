/*
 * Places the contacts module's friend request component in the conversation and connects it to the
 * stored request. Showing the card marks the request as read, and the result of accepting is
 * written back to the service.
 */
import { useService } from '#core/container/container-context.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { $ContactsService, $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useConversationEventLogger } from '../../conversation-events.ts';
import type { ReceivedFriendRequestItem } from '../history/history-items.ts';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

/** Shows the partner's friend request, also after it was accepted. */
export function ReceivedFriendRequestCard({ request }: Pick<ReceivedFriendRequestItem, 'request'>) {
  const { user, isAccepted, readState } = request;
  // The component itself is taken from the service, so the contacts module decides how a request
  // looks.
  const { ReceivedFriendRequest } = useService($ContactsService);
  const friendRequests = useService($FriendRequestsService);
  const logEvent = useConversationEventLogger();
  // The unread count is checked before the request is marked as read. In the reverse order,
  // marking could clear the count and the event would be lost.
  useOnceShown(() => {
    if (readState.unreadMessageCount > 0) logEvent('SystemMessages_FriendshipRequestReceived');
    friendRequests.markFriendRequestAsRead(user.id);
  });
  return (
    <FlexCol alignItems="center" pt="large" gap="base">
      <ReceivedFriendRequest
        user={user}
        isAccepted={isAccepted}
        hideDeclineButton
        onAccepted={() => {
          logEvent('SystemMessages_FriendshipRequestAccepted');
          friendRequests.setRequestForConversationAccepted(user.id, true);
        }}
        onAcceptError={() => friendRequests.setRequestForConversationAccepted(user.id, false)}
      />
      <OnlyForYouFooter />
    </FlexCol>
  );
}
