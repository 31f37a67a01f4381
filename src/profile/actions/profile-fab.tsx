/*
 * Decides which floating button a profile shows, if any. A request to hide it, made by a screen
 * inside the profile, wins over everything else. On another member's profile the speed dial takes
 * over and deals with the tabs itself. On the member's own profile, a button that opens the editor
 * appears on the details and photos tabs only.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FAB } from '#ui/controls/fab.tsx';
import { IconEdit } from '#ui/icons/icons.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { $ProfileNavigationService } from '../service-ids.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';
import { profileTabIndex } from '../view/use-profile-tab.ts';
import { ProfileActionsSpeedDial } from './profile-actions-speed-dial.tsx';
import { useIsProfileFabHidden } from './profile-fab-hiding.tsx';

interface ProfileFABProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  conversationId: string | undefined;
}

/** Opens the editor on the member's own profile, and the menu of actions on all others. */
export function ProfileFAB({ user, isCurrentUser, conversationId }: ProfileFABProps) {
  const { activeTabIndex } = useProfileScreen();
  // Both hooks have to run before the first return, or React would see a different number of hooks
  // between renders. Hiding is counted: if two screens hide the button, it returns only after both
  // have released it.
  if (useIsProfileFabHidden()) return null;
  if (!isCurrentUser) return <ProfileActionsSpeedDial user={user} conversationId={conversationId} />;
  const canBeEditedHere = activeTabIndex === profileTabIndex.details || activeTabIndex === profileTabIndex.photos;
  return canBeEditedHere ? <OpenEditProfileButton /> : null;
}

const texts = defineTexts({ edit: { id: 'profile.edit', de: 'Profil bearbeiten', en: 'Edit profile' } });
const fabEvent = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_FAB');

const OpenEditProfileButton = createInjectedComponent(
  { name: 'OpenEditProfileButton', inject: { i18n: $I18n, navigation: $ProfileNavigationService } },
  function OpenEditProfileButton({ i18n, navigation }) {
    // The press is logged before navigating, so it counts whatever the editor does next.
    const edit = () => {
      fabEvent.track('FAB_ProfileEditClicked');
      navigation.showEditProfile();
    };
    return (
      <FAB
        onPress={edit}
        anchor="bottom-right"
        zIndex={ZIndexLayer.HIGHEST_CONTENT}
        ariaLabel={i18n.format(texts.edit)}
      >
        <FAB.Icon icon={IconEdit} />
      </FAB>
    );
  },
);
