import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ProfileOpening, ProfileSubView } from '../profile-view-params.ts';
import { ProfileRoutingBase } from './profile-routing-base.tsx';

interface ProfileViewProps extends ProfileOpening {
  /** Without one it is the member's own profile. */
  userId: string | undefined;
  shownSubView: ProfileSubView | undefined;
}

/** A member's profile, or the editor of the own one. */
export const ProfileView = createInjectedComponent(
  { name: 'ProfileView', inject: { users: $UserService }, props: declareProps<ProfileViewProps>() },
  function ProfileView({ users, userId = users.currentUser?.id, ...props }) {
    if (!userId) return null;
    // Another member's profile begins anew. Profile and editor of the member are one, and share what they show.
    return <ProfileRoutingBase key={userId} {...props} userId={userId} />;
  },
);
