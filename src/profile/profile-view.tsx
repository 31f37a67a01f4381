/*
 * Shows an empty state with a picture, a title and a description inside the profile overlay. The
 * overlay gets the id of the profile view, so closing it closes that view. The texts are formatted
 * through the injected i18n service while rendering.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import actionsPicture from '#ui/pictures/profile/actions.svg';
import { ProfileOverlay } from './profile-overlay.tsx';
import type { ProfileOpening, ProfileSubView } from './profile-view-params.ts';
import { profileViewId } from './service-ids.ts';

/**
 * Declared by id alone. The three constants are descriptors and become text only through
 * i18n.format.
 */
const profile = declareMessage({ id: 'profile.opens-soon.titlebar' });
const title = declareMessage({ id: 'profile.opens-soon.title' });
const description = declareMessage({ id: 'profile.opens-soon.description' });

interface ProfileViewProps extends ProfileOpening {
  userId: string | undefined;
  shownSubView: ProfileSubView | undefined;
}

export const ProfileView = createInjectedComponent(
  { name: 'ProfileView', inject: { i18n: $I18n }, props: declareProps<ProfileViewProps>() },
  function ProfileView({ i18n }) {
    return (
      <ProfileOverlay viewId={profileViewId} title={i18n.format(profile)}>
        <EmptyState
          title={i18n.format(title)}
          description={i18n.format(description)}
          image={actionsPicture}
          imageWidth={88}
          imageHeight={88}
        />
      </ProfileOverlay>
    );
  },
);
