import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ProfileOpening, ProfileSubView } from '../profile-view-params.ts';
import { ProfileRoutingBase } from './profile-routing-base.tsx';

interface ProfileViewProps extends ProfileOpening {
  /** Defaults to the member's own id. */
  userId: string | undefined;
  shownSubView: ProfileSubView | undefined;
}

/** A member's profile, or the editor of the member's own profile. */
export const ProfileView = createInjectedComponent(
  { name: 'ProfileView', inject: { users: $UserService }, props: declareProps<ProfileViewProps>() },
  function ProfileView({ users, userId = users.currentUser?.id, ...props }) {
    if (!userId) return null;
    // With this key, another member's profile gets a new state. The member's own profile and its editor share one.
    return <ProfileRoutingBase key={userId} {...props} userId={userId} />;
  },
);
