/*
 * Hosts the app that changes the password and leaves the page when that app reports success. The
 * event's tanNeeded decides whether a confirmation is shown first.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { useShowSnackbar } from '#ui/feedback/snackbars.tsx';
import { IconGreenCheckMark } from '#ui/icons/green-check-mark-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { type HostedAppEvent, HostedAppPage } from '../hosted-apps/hosted-app-page.tsx';
import { settingsNavigation } from '../settings-router.ts';
import { accountTexts } from './account-texts.ts';

export function ChangePasswordSettings() {
  const i18n = useService($I18n);
  const { pop } = settingsNavigation.useRouter();
  const showSnackbar = useShowSnackbar();
  const handleEvent = ({ type, tanNeeded }: HostedAppEvent) => {
    // Other events of the hosted app leave the page open.
    if (type !== 'changePasswordSuccess') return;
    // If the service asks for a code first, the password hasn't changed yet.
    if (tanNeeded !== true) {
      showSnackbar({
        type: 'changePwSuccess',
        text: i18n.format(accountTexts.passwordChanged),
        adornment: (
          <Flex mr="minor">
            <IconGreenCheckMark size="large" />
          </Flex>
        ),
      });
    }
    // Runs in both cases: with tanNeeded true the page closes without a message, otherwise it
    // closes after the snackbar was requested.
    pop();
  };
  return <HostedAppPage appId="ChangePasswordApp" onEvent={handleEvent} />;
}
