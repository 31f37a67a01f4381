import { useEffect, useRef } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { profileOpenedTrace } from '../profile-traces.ts';
import type { ProfileAlbumInfo, ProfileData, ProfileUser } from './profile-data.ts';

const ownClosed = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_Closed');
const otherClosed = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Closed');

/** Reports to analytics what a profile showed when it was opened, and when it is closed. */
export function useReportProfile(
  userId: string,
  { profile, albumInfo }: { profile: ProfileData | undefined; albumInfo: ProfileAlbumInfo | undefined },
): void {
  const isOwn = useService($UserService).isCurrentUser(userId);
  const logEvent = useLogEvent();
  useEffect(() => () => (isOwn ? ownClosed : otherClosed).track('Closed'), [isOwn]);

  const reportOnce = (item: string | undefined) => item && logEvent(AnalyticsCategory.ProfileProfileview, item);
  useFirst(albumInfo?.albumPhotos, photos => reportOnce(photos.length > 0 ? 'Images_AlbumImagesAvailable' : undefined));
  useFirst(profile?.user.user, user => {
    profileOpenedTrace.stop();
    reportOnce(isOwn ? undefined : friendshipItem(user));
  });
}

function friendshipItem({ friendState, hasSeenProfileAfterFriendshipStarted }: ProfileUser): string | undefined {
  if (friendState === 'REQUEST_RECEIVED') return 'OpenFriendrequest_Available';
  const isNewFriend = friendState === 'FRIENDS' && !hasSeenProfileAfterFriendshipStarted;
  return isNewFriend ? 'OpenFriendrequest_FriendshipAchieved' : undefined;
}

/** Calls `look` once, with the first value that isn't missing. */
function useFirst<T>(value: T | null | undefined, look: (value: T) => void): void {
  const hasLooked = useRef(false);
  useEffect(() => {
    if (hasLooked.current || value === null || value === undefined) return;
    hasLooked.current = true;
    look(value);
  });
}
