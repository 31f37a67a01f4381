import { type ComponentProps, useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { OnlineStatusDot } from '#ui/controls/badges.tsx';
import { useGraphQlQuery } from '../hooks/use-graphql-query.ts';
import { userIsOnline } from '../operations/user-data.ts';
import { $UserOnlineStatusService } from '../service-ids.ts';

interface UserOnlineStatusBadgeProps extends ComponentProps<typeof OnlineStatusDot> {
  readonly userId: string;
}

/** A dot that is only shown if the member is online. */
export function UserOnlineStatusBadge({ userId, ...dot }: UserOnlineStatusBadgeProps) {
  const onlineStatus = useService($UserOnlineStatusService);
  useEffect(() => onlineStatus.subscribeToOnlineStatus(userId), [onlineStatus, userId]);
  const { data: user } = useGraphQlQuery(userIsOnline, { id: userId }, 'cache-first');
  return user?.isOnline ? <OnlineStatusDot {...dot} /> : null;
}
