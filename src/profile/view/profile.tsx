import { type ReactNode, useEffect } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { profileViewId } from '../service-ids.ts';
import { $ProfileVisitorsService } from '../visitors/service-ids.ts';
import { DesktopProfileLayout } from './desktop-profile-layout.tsx';
import type { ProfileAlbumInfo, ProfileData, ProfileUser } from './profile-data.ts';
import { ProfileMissing } from './profile-missing.tsx';
import { StackedProfileLayout } from './stacked-profile-layout.tsx';

/** The props of both layouts. */
export interface ProfileLayoutProps {
  userId: string;
  isCurrentUser: boolean;
  /** Undefined while the profile loads. */
  user: ProfileUser | undefined;
  /** Shown instead of the profile if it can't be loaded. */
  missing: ReactNode;
  albumInfo: ProfileAlbumInfo | undefined;
  conversationId: string | undefined;
  onClose: () => void;
}

interface ProfileProps extends Pick<ProfileLayoutProps, 'userId' | 'albumInfo'> {
  hasFailed: boolean;
  profile: ProfileData | undefined;
}

const openedEvent = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Opened');

export const Profile = createInjectedComponent(
  {
    name: 'Profile',
    inject: { screen: $ScreenService, views: $ViewService, users: $UserService },
    props: declareProps<ProfileProps>(),
  },
  function Profile({ screen, views, users, profile, hasFailed, ...props }) {
    const { userId } = props;
    useEffect(() => openedEvent.track('Opened'), []);
    useSeenVisitor(userId);
    const isMissing = hasFailed || profile?.user.user === null;
    const Layout = screen.isStackedLayout ? StackedProfileLayout : DesktopProfileLayout;
    return (
      <Layout
        {...props}
        isCurrentUser={users.isCurrentUser(userId)}
        user={profile?.user.user ?? undefined}
        missing={isMissing && <ProfileMissing hasFailed={hasFailed} />}
        conversationId={profile?.messenger.conversationWithParticipants?.id}
        onClose={() => views.closeView(profileViewId)}
      />
    );
  },
);

/** Marks the member as seen in the list of visitors. */
function useSeenVisitor(userId: string): void {
  const loadVisitors = useServiceLoader($ProfileVisitorsService);
  useEffect(() => {
    loadVisitors().then(
      visitors => visitors.markVisitorAsNotNew(userId),
      () => {}, // without this service, no visitor is shown as new
    );
  }, [loadVisitors, userId]);
}
