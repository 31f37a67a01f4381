import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ProfileOpening, ProfileSubView } from '../profile-view-params.ts';
import { ProfileRoutingBase } from './profile-routing-base.tsx';

interface ProfileViewProps extends ProfileOpening {
  /** Without an id it is the member's own profile. */
  userId: string | undefined;
  shownSubView: ProfileSubView | undefined;
}

/** A member's profile, or the editor of the own one. */
export const ProfileView = createInjectedComponent(
  { name: 'ProfileView', inject: { users: $UserService }, props: declareProps<ProfileViewProps>() },
  function ProfileView({ users, userId = users.currentUser?.id, ...props }) {
    if (!userId) return null;
    // The key starts another member's profile afresh. The member's own profile and its editor share one instance.
    return <ProfileRoutingBase key={userId} {...props} userId={userId} />;
  },
);
