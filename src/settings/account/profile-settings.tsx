/*
 * Shows the member's own profile entries and leads to the pages that change them. A press is
 * logged and then navigates or starts the picture upload; the row for subscriptions navigates
 * without logging. The nick can be edited when nickSwitchFlag is on, and the picture row appears
 * once its upload service has loaded.
 */
import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { settingsNavigation } from '../settings-router.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { accountTexts } from './account-texts.ts';
import { EditableValueListItem } from './editable-value-list-item.tsx';

/** The member's nick, picture and password. */
export const ProfileSettings = createInjectedComponent(
  { name: 'ProfileSettings', inject: { i18n: $I18n, users: $UserService, features: $FeatureService } },
  function ProfileSettings({ i18n, users, features }) {
    const logEvent = useLogEvent();
    const navigate = settingsNavigation.useNavigate();
    // Loaded before the press, because some browsers refuse to open a file chooser after a delay.
    const pictures = useLoadedService($ProfilePictureUploadService);
    const { currentUser } = users;
    // The hooks stand above this return because React needs the same hooks in each render, with or
    // without a user.
    if (!currentUser) return null;

    // Fixes the category, so the handlers name just the event.
    const report = (event: string) => logEvent('Settings_AccountAndSecurity', event);
    const editNick = () => {
      report('ChangeNickname_Clicked');
      navigate('ChangeNickname');
    };
    // Without an edit handler the nick row still shows the value but has no edit icon. While
    // pictures is missing its row is left out, and the others stay usable.
    return (
      <ListGroup title={i18n.format(accountTexts.profile)}>
        <EditableValueListItem
          caption={i18n.format(accountTexts.nickname)}
          value={currentUser.nick}
          onEdit={features.hasSomeFlagsEnabled([nickSwitchFlag]) ? editNick : undefined}
        />
        {pictures && (
          <SettingsNavigationRow
            caption={i18n.format(accountTexts.picture)}
            iconRight={IconChevronRight}
            onPress={() => {
              report('ChangeProfileImage_Clicked');
              // Called directly in the press handler: awaiting something first would bring back
              // the delay that loading early avoids.
              pictures.selectAndUploadProfilePicture();
            }}
          />
        )}
        <SettingsNavigationRow
          caption={i18n.format(accountTexts.password)}
          iconRight={IconChevronRight}
          onPress={() => {
            report('ChangePassword_Clicked');
            navigate('ChangePassword');
          }}
        />
        <SettingsNavigationRow
          caption={i18n.format(accountTexts.subscriptions)}
          iconRight={IconChevronRight}
          onPress={() => navigate('Subscriptions')}
        />
      </ListGroup>
    );
  },
);
