import { FlexCol } from '#ui/layout/box.tsx';
import { ProfileFAB } from '../actions/profile-fab.tsx';
import { ProfileFabHidingProvider } from '../actions/profile-fab-hiding.tsx';
import { CircularCloseButton } from './circular-icon-button.tsx';
import { usePageScroll } from './page-scroll.ts';
import type { ProfileLayoutProps } from './profile.tsx';
import { ProfileBanner } from './profile-banner.tsx';
import { ProfileHeader } from './profile-header.tsx';
import { ProfilePhotoPressArea } from './profile-photo-press-area.tsx';
import { ProfilePicture } from './profile-picture.tsx';
import { ProfileScrollerContext, useProfileScreen } from './profile-screen.ts';
import { ProfileSkeleton } from './profile-skeleton.tsx';
import { ProfileSubRouter } from './profile-sub-router.tsx';
import { ProfileTabsContent } from './profile-tabs-content.tsx';
import './profile-page.css';

/** The profile on a phone: a photo, and a sheet that is pulled over it. */
export function StackedProfileLayout(props: ProfileLayoutProps) {
  return (
    <ProfileFabHidingProvider>
      <ProfileSubRouter nick={props.user?.nick}>
        <ProfilePage {...props} />
      </ProfileSubRouter>
      <FlexCol bg="contentBg" flexShrink={0}>
        <ProfileBanner />
      </FlexCol>
    </ProfileFabHidingProvider>
  );
}

function ProfilePage({ userId, isCurrentUser, user, missing, albumInfo, conversationId, onClose }: ProfileLayoutProps) {
  const { activeTabIndex } = useProfileScreen();
  const { isScrolled, iconsInHeader, scroller, photoWindow, bind } = usePageScroll(activeTabIndex);
  const member = { user, isCurrentUser, albumInfo };
  return (
    <div className={`ProfilePage ${isScrolled ? 'scrolled' : ''}`}>
      <div className="photo">
        <ProfilePicture userId={userId} />
      </div>
      <div className="scroller" {...bind}>
        <ProfilePhotoPressArea {...member} windowRef={photoWindow} userId={userId} isCovered={isScrolled} />
        <div className="sheet">
          <ProfileScrollerContext value={scroller}>
            {user ? (
              <>
                <div className="header">
                  <ProfileHeader {...member} user={user} onClose={iconsInHeader ? onClose : undefined} />
                </div>
                <ProfileTabsContent {...member} user={user} />
              </>
            ) : missing ? (
              <div className="missing">{missing}</div>
            ) : (
              <ProfileSkeleton />
            )}
          </ProfileScrollerContext>
        </div>
      </div>
      {!(user && iconsInHeader) && <CircularCloseButton onPress={onClose} />}
      {user && <ProfileFAB user={user} isCurrentUser={isCurrentUser} conversationId={conversationId} />}
    </div>
  );
}
