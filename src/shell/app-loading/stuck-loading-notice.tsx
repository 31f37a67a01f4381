/*
 * Shows a short explanation with a button for a reload and one for a logout, in the dark theme. It
 * injects the app loading service directly, whereas `LoadingScreen` looks it up and accepts its
 * absence, so this component can only be used once that service exists.
 */
import { $AuthService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import { $AppLoadingService } from '../service-ids.ts';
import { logoutText, retryText, stuckText } from './loading-screen-texts.ts';

/** The way out when the client doesn't get ready. A new start also fetches files that were missing. */
export const StuckLoadingNotice = createInjectedComponent(
  { name: 'StuckLoadingNotice', inject: { i18n: $I18n, auth: $AuthService, appLoading: $AppLoadingService } },
  function StuckLoadingNotice({ i18n, auth, appLoading }) {
    if (!appLoading.isStuck) return null;
    // The first button reloads the whole page, which discards all state in memory. The second goes
    // through the auth service and doesn't reload by itself.
    return (
      <ThemeScope theme={darkTheme}>
        <FlexCol alignItems="center" gap="base" mt="large">
          <Text state="secondary">{i18n.format(stuckText)}</Text>
          <Flex gap="small">
            <TextButton text={i18n.format(retryText)} onClick={() => location.reload()} />
            <TextButton kind="ghost" text={i18n.format(logoutText)} onClick={() => auth.logout()} />
          </Flex>
        </FlexCol>
      </ThemeScope>
    );
  },
);
