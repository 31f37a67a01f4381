import { UserOnlineStatusBadge } from './user-online-status-badge.tsx';
import { UserOnlineStatusWithChannel, useUserOnlineStatusWithChannel } from './user-online-status-with-channel.tsx';

/** Provides the components for a member's online status to other features. */
export class UserDataComponents {
  readonly UserOnlineStatusBadge = UserOnlineStatusBadge;
  readonly UserOnlineStatusWithChannel = UserOnlineStatusWithChannel;
  readonly useUserOnlineStatusWithChannel = useUserOnlineStatusWithChannel;
}
