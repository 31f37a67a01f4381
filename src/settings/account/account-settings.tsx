/*
 * Stacks the parts of the account page in one scroll view. The profile and verified data groups
 * get their services by injection, so the screen passes them no props. The security group appears
 * when tanSystemEnabled is on, the same flag that shows the phone number row in
 * VerifiedDataSettings.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { tanSystemEnabled } from '#core/feature-flags/flags.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { SecuritySettings } from '../tan/security-settings.tsx';
import { accountTexts } from './account-texts.ts';
import { ProfileSettings } from './profile-settings.tsx';
import { useDeleteAccount } from './use-delete-account.ts';
import { VerifiedDataSettings } from './verified-data-settings.tsx';

/** The member's account: nick and login, verified data, security and deletion. */
export const AccountSettingsScreen = createInjectedComponent(
  { name: 'AccountSettingsScreen', inject: { i18n: $I18n, features: $FeatureService } },
  function AccountSettingsScreen({ i18n, features }) {
    // The hook keeps its guard against a second request in this screen, so presses during a
    // running request do nothing.
    const deleteAccount = useDeleteAccount();
    return (
      <ScrollView size="full" pb="xxlarge">
        <ProfileSettings />
        <VerifiedDataSettings />
        {features.hasSomeFlagsEnabled([tanSystemEnabled]) && <SecuritySettings />}
        <ListGroup>
          <SettingsNavigationRow caption={i18n.format(accountTexts.deleteAccount)} onPress={deleteAccount} />
        </ListGroup>
      </ScrollView>
    );
  },
);
