import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { $UserOnlineStatusService } from '../service-ids.ts';
import type { UserWithOnlineChannel } from './user-online-status-watcher.ts';

interface UserOnlineStatusWithChannelProps {
  readonly id: string;
  readonly children: (user: UserWithOnlineChannel) => ReactNode;
}

/** Passes the online status and the channel of a member to `children`, and renders again when they change. */
export const UserOnlineStatusWithChannel = namedObserver<UserOnlineStatusWithChannelProps>(
  'UserOnlineStatusWithChannel',
  ({ id, children }) => {
    const watcher = useService($UserOnlineStatusService).getUserWithOnlineChannel(id);
    return children(watcher.userWithOnlineChannelName);
  },
);

export function useUserOnlineStatusWithChannel(userId: string | undefined): UserWithOnlineChannel | undefined {
  const onlineStatus = useService($UserOnlineStatusService);
  return useReactiveValue(
    () => (userId ? onlineStatus.getUserWithOnlineChannel(userId).userWithOnlineChannelName : undefined),
    [onlineStatus, userId],
  );
}
