/*
 * Adds one step to the shared contact list: an event goes to the base class first, and if it tells
 * of an added contact, that user is then passed on to the friend requests.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { ContactTabList } from './contact-tab-list.ts';
import type { FriendRequestsService } from './friend-requests-service.ts';

/** The member's friends. Reports each new friend to `FriendRequestsService`. */
export class FriendsTabList extends ContactTabList {
  constructor(
    connection: AuthenticatedClientService,
    onlineStatus: UserOnlineStatusService,
    private readonly friendRequests: Pick<FriendRequestsService, 'onFriendAdded'>,
  ) {
    super(connection, onlineStatus, 'friends');
  }

  protected override handleEvent(event: Parameters<ContactTabList['handleEvent']>[0]): void {
    super.handleEvent(event);
    // Any other kind of event ends with the base class.
    if (event.__typename === 'ContactAddedEvent') this.friendRequests.onFriendAdded(event.user);
  }
}
