import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useLoadedService, usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService, $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { OwnPicture } from '#shell/navigation/own-picture.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import type { DashboardLayout } from './dashboard-screen.tsx';

/** The member's picture, which opens their profile. If there is none, it opens the file picker instead. */
export const DashboardProfileImage = createInjectedComponent(
  {
    name: 'DashboardProfileImage',
    inject: { users: $UserService },
    props: declareProps<{ readonly layout: DashboardLayout }>(),
  },
  function DashboardProfileImage({ users: { currentUser }, layout }) {
    const logEvent = useLogEvent();
    const withProfiles = usePressWithService($ProfileNavigationService);
    // Loaded in advance, because browsers only open the file picker during a press.
    const uploads = useLoadedService($ProfilePictureUploadService);
    const press = () => {
      logEvent('Dashboard_Header', 'ProfileImage_Clicked');
      if (currentUser?.profilePicture.exists) withProfiles(profiles => profiles.showCurrentUserProfile());
      else uploads?.selectAndUploadProfilePicture();
    };
    const size = layout === 'desktop' ? UserImageType.NAV_BIG : UserImageType.CHAT;
    return <OwnPicture userId={currentUser?.id} type={size} onPress={press} />;
  },
);
