import { UserOnlineStatusBadge } from './user-online-status-badge.tsx';
import { UserOnlineStatusWithChannel, useUserOnlineStatusWithChannel } from './user-online-status-with-channel.tsx';

/** What other features show of a member's presence. */
export class UserDataComponents {
  readonly UserOnlineStatusBadge = UserOnlineStatusBadge;
  readonly UserOnlineStatusWithChannel = UserOnlineStatusWithChannel;
  readonly useUserOnlineStatusWithChannel = useUserOnlineStatusWithChannel;
}
