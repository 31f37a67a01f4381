/*
 * Draws the member's info panel above a row of tabs. The header keeps no state: the active index
 * comes from the surrounding profile screen, and a press on a tab goes back there through
 * `setActiveTabIndex`. Album data arrives as a prop, while the number of friends is read by a
 * small observer component. The admin tab comes last, so the other tabs keep their index when it
 * is left out.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { useProfileFriends } from '../friends/use-profile-friends.ts';
import { InfoPanel } from './info-panel.tsx';
import type { ProfileAlbumInfo, ProfileUser } from './profile-data.ts';
import { useProfileScreen } from './profile-screen.ts';
import { profileTabTexts } from './profile-tab-texts.ts';
import { ProfileTabTitle } from './profile-tab-title.tsx';

interface ProfileHeaderProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  albumInfo: ProfileAlbumInfo | undefined;
  onClose?: () => void;
}

/** The member's data and the tabs. It is 112 px high. */
export function ProfileHeader({ user, isCurrentUser, albumInfo, onClose }: ProfileHeaderProps) {
  const { activeTabIndex, setActiveTabIndex } = useProfileScreen();
  // The same flag adds the fourth tab below, so all tabs switch to the condensed variant together.
  const variant = user.canSeeAdminInfo ? 'condensed' : 'default';
  return (
    <FlexCol
      position="relative"
      flexShrink={0}
      zIndex={ZIndexLayer.OVERCONTENT}
      width="full"
      height={112}
      bg="contentLightBg"
      shadow="Shadow1"
    >
      <InfoPanel user={user} isCurrentUser={isCurrentUser} onClose={onClose} />
      <Tabs value={activeTabIndex} onChange={setActiveTabIndex} variant="fixed">
        <TabsList>
          <Tab variant={variant}>
            <Title text={profileTabTexts.details} />
          </Tab>
          <Tab variant={variant}>
            <ErrorBoundary name="Number of photos" fallback={() => <Title text={profileTabTexts.photos} />}>
              <PhotosTitle albumInfo={albumInfo} />
            </ErrorBoundary>
          </Tab>
          <Tab variant={variant}>
            <FriendsTabBarElement isCurrentUser={isCurrentUser} />
          </Tab>
          {user.canSeeAdminInfo && (
            <Tab variant={variant}>
              <Title text={profileTabTexts.admin} />
            </Tab>
          )}
        </TabsList>
      </Tabs>
    </FlexCol>
  );
}

/**
 * A component of its own, because an error boundary only catches what is thrown while its
 * descendants render. If the sum were computed in `ProfileHeader`, a broken album record would get
 * past the boundary there.
 */
function PhotosTitle({ albumInfo }: { albumInfo: ProfileAlbumInfo | undefined }) {
  const ownPicture = albumInfo?.albumProfilePhoto ? 1 : 0;
  // The profile picture is counted apart from the albums: with a picture and albums of 3 and 2
  // photos, the sum starts at 1 and ends at 6. Without album data the result is undefined, not 0.
  const count = albumInfo?.albums.reduce((sum, { albumPhotos }) => sum + albumPhotos.length, ownPicture);
  return <Title text={profileTabTexts.photos} badge={count} />;
}

function Title({ text, badge }: { text: MessageDescriptor; badge?: number }) {
  // The optional call keeps an unknown number undefined, while a count of 0 becomes the text "0".
  return <ProfileTabTitle title={useService($I18n).format(text)} badge={badge?.toString()} />;
}

const FriendsTabBarElement = namedObserver<{ isCurrentUser: boolean }>('FriendsTabBarElement', ({ isCurrentUser }) => (
  <Title text={profileTabTexts.friends} badge={useProfileFriends(isCurrentUser).friends?.length} />
));
