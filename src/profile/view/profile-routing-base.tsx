import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { userEmailChanged } from '#connection/operations/profile.ts';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { type ProfileOpening, ProfileSubView } from '../profile-view-params.ts';
import { Profile } from './profile.tsx';
import {
  HaveAlbumsFailedContext,
  ProfileInitialRouteContext,
  RefetchProfileContext,
  ShowNickSwitchIconContext,
  UpdateProfileAlbumInfoQueryContext,
  UpdateProfileUserQueryContext,
} from './profile-contexts.ts';
import { ProfileDesktopContainer } from './profile-desktop-container.tsx';
import { ProfileTabStateProvider } from './profile-tab-state.tsx';
import { useProfileData } from './use-profile-data.ts';
import { useReportProfile } from './use-report-profile.ts';

const EditProfile = createLateComponent(
  async () => (await import('../edit/edit-profile.tsx')).EditProfile,
  drawsNothing,
);

interface ProfileRoutingBaseProps extends ProfileOpening {
  userId: string;
  shownSubView: ProfileSubView | undefined;
}

/** Holds what profile and editor have in common: the member's data, the tab, and the frame around them. */
export const ProfileRoutingBase = createInjectedComponent(
  {
    name: 'ProfileRoutingBase',
    inject: { users: $UserService },
    props: declareProps<ProfileRoutingBaseProps>(),
  },
  function ProfileRoutingBase({ users, userId, shownSubView, ...opening }) {
    const { initialTab, initialRoute = 'overview', showNickSwitchIcon = false } = opening;
    const data = useProfileData(userId);
    useReportProfile(userId, data);

    const content =
      shownSubView === ProfileSubView.edit ? (
        <EditProfile userId={userId} albumInfo={data.albumInfo} onSaved={data.refetch} />
      ) : (
        <Profile userId={userId} profile={data.profile} albumInfo={data.albumInfo} hasFailed={data.hasFailed} />
      );
    return (
      <RefetchProfileContext value={data.refetch}>
        {users.isCurrentUser(userId) && <OwnEmail userId={userId} />}
        <UpdateProfileUserQueryContext value={data.updateProfile}>
          <UpdateProfileAlbumInfoQueryContext value={data.updateAlbums}>
            <ProfileTabStateProvider userId={userId} initialTab={initialTab}>
              <ProfileInitialRouteContext value={initialRoute}>
                <ShowNickSwitchIconContext value={showNickSwitchIcon}>
                  <HaveAlbumsFailedContext value={data.haveAlbumsFailed}>
                    <ProfileDesktopContainer userId={userId}>{content}</ProfileDesktopContainer>
                  </HaveAlbumsFailedContext>
                </ShowNickSwitchIconContext>
              </ProfileInitialRouteContext>
            </ProfileTabStateProvider>
          </UpdateProfileAlbumInfoQueryContext>
        </UpdateProfileUserQueryContext>
      </RefetchProfileContext>
    );
  },
);

/** Keeps the address current that the member's record in the cache has. */
function OwnEmail({ userId }: { userId: string }) {
  useGraphQlSubscription(userEmailChanged, { userId }, () => {});
  return null;
}
