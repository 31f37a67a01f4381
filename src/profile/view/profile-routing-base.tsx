/*
 * Loads a member's data, works out the tab to start on and offers both to everything below through
 * `ProfileScreenContext`. Depending on `shownSubView`, the shared frame holds the profile or its
 * editor. Data and tab belong to this component, so they outlast a switch between the two. The
 * editor gets `refetch` as `onSaved`, which loads the data again for both.
 */
import { useRef } from 'react';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { userEmailChanged } from '#connection/operations/profile.ts';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import { type ProfileOpening, ProfileSubView } from '../profile-view-params.ts';
import { useLeftProfile, useScrollRestoration } from './left-profiles.ts';
import { Profile } from './profile.tsx';
import { ProfileDesktopContainer } from './profile-desktop-container.tsx';
import { type ProfileScreen, ProfileScreenContext } from './profile-screen.ts';
import { useProfileData } from './use-profile-data.ts';
import { profileTabIndex, useProfileTab } from './use-profile-tab.ts';
import { useReportProfile } from './use-report-profile.ts';

/**
 * The dynamic import keeps the editor from being a static dependency of this module.
 */
const EditProfile = createLateComponent(
  async () => (await import('../edit/edit-profile.tsx')).EditProfile,
  drawsNothing,
);

interface ProfileRoutingBaseProps extends ProfileOpening {
  userId: string;
  /**
   * Anything but `edit`, including undefined, shows the profile.
   */
  shownSubView: ProfileSubView | undefined;
}

/** Provides the data, the tab and the frame that the profile and its editor share. */
export const ProfileRoutingBase = createInjectedComponent(
  {
    name: 'ProfileRoutingBase',
    inject: { users: $UserService },
    props: declareProps<ProfileRoutingBaseProps>(),
  },
  function ProfileRoutingBase({ users, userId, shownSubView, ...opening }) {
    const { initialTab, initialRoute = 'overview', showNickSwitchIcon = false } = opening;
    const data = useProfileData(userId);
    const { profile, albumInfo } = data;
    useReportProfile(userId, data);
    useContentBgAsTopBackground();

    const frame = useRef<HTMLDivElement>(null);
    const left = useLeftProfile();
    // An unknown or missing tab name finds no index and falls back to the details.
    const openedIndex = profileTabIndex[initialTab as keyof typeof profileTabIndex] ?? profileTabIndex.details;
    // The tab of a profile that was left earlier wins over the one asked for on opening. Because
    // of `??`, a stored index of 0 counts as well; with `||` it would be lost.
    const tab = useProfileTab(userId, left?.tabIndex ?? openedIndex);
    // Needs the active tab, so it has to come after `useProfileTab`. The frame is the container's
    // outer element, which is rendered in both layouts.
    useScrollRestoration(frame, left, tab.activeTabIndex);

    // Both friend lists stay undefined until the profile has come, and readers of the context have
    // to expect that.
    const screen: ProfileScreen = {
      ...tab,
      initialRoute,
      showNickSwitchIcon,
      friends: profile?.contacts.friends,
      commonFriends: profile?.contacts.commonFriends,
      haveAlbumsFailed: data.haveAlbumsFailed,
      refetch: data.refetch,
      updateProfile: data.updateProfile,
      updateAlbums: data.updateAlbums,
    };
    return (
      <ProfileScreenContext value={screen}>
        {users.isCurrentUser(userId) && <OwnEmail userId={userId} />}
        <ProfileDesktopContainer userId={userId} innerRef={frame}>
          {shownSubView === ProfileSubView.edit ? (
            <EditProfile userId={userId} albumInfo={albumInfo} onSaved={data.refetch} />
          ) : (
            <Profile userId={userId} profile={profile} albumInfo={albumInfo} hasFailed={data.hasFailed} />
          )}
        </ProfileDesktopContainer>
      </ProfileScreenContext>
    );
  },
);

/** Keeps the member's e-mail address in the cache up to date. */
function OwnEmail({ userId }: { userId: string }) {
  // Hooks can't be called conditionally, so this is a component that the parent renders for the
  // current user only. The callback is empty because nothing here uses the new address directly.
  useGraphQlSubscription(userEmailChanged, { userId }, () => {});
  return null;
}
