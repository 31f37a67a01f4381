/*
 * Arranges the profile for wide windows: a press area for the photo beside a column with header
 * and tabs. Without a user, the column shows what the caller passed as missing, or else a
 * skeleton. The close button stands outside that choice, so the profile can be closed while it is
 * still loading.
 */
import { FlexCol } from '#ui/layout/box.tsx';
import { ProfileFAB } from '../actions/profile-fab.tsx';
import { ProfileFabHidingProvider } from '../actions/profile-fab-hiding.tsx';
import { CircularCloseButton } from './circular-icon-button.tsx';
import type { ProfileLayoutProps } from './profile.tsx';
import { ProfileHeader } from './profile-header.tsx';
import { ProfilePhotoPressArea } from './profile-photo-press-area.tsx';
import { ProfileSkeleton } from './profile-skeleton.tsx';
import { ProfileSubRouter } from './profile-sub-router.tsx';
import { ProfileTabsContent } from './profile-tabs-content.tsx';

/** Fills the profile card of wide windows. The card draws the photo behind it. */
export function DesktopProfileLayout(props: ProfileLayoutProps) {
  const { userId, isCurrentUser, user, missing, albumInfo, conversationId, onClose } = props;
  // Shared by the photo area, the header and the tabs. The photo area takes userId separately
  // because it is rendered before the user is known.
  const member = { isCurrentUser, albumInfo };
  return (
    <ProfileFabHidingProvider>
      <ProfilePhotoPressArea {...member} userId={userId} user={user} />
      <FlexCol flex={1} minWidth={0}>
        {user ? (
          <ProfileSubRouter nick={user.nick}>
            <ProfileHeader {...member} user={user} />
            <ProfileTabsContent {...member} user={user} />
          </ProfileSubRouter>
        ) : (
          missing || <ProfileSkeleton />
        )}
      </FlexCol>
      <CircularCloseButton onPress={onClose} />
      {user && <ProfileFAB user={user} isCurrentUser={isCurrentUser} conversationId={conversationId} />}
    </ProfileFabHidingProvider>
  );
}
