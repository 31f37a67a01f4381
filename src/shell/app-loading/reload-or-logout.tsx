/*
 * Renders a button that reloads the page and, if there is a session to end, one that logs out. The
 * caller can pass `onLoggedOut` to continue after the logout.
 */
import { $AuthService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import { loadingScreenTexts } from './loading-screen-texts.ts';

/** Offers a reload and a logout to members whose client doesn't work. The reload also fetches missing files. */
export const ReloadOrLogout = createInjectedComponent(
  {
    name: 'ReloadOrLogout',
    inject: { i18n: $I18n, auth: $AuthService },
    props: declareProps<{ onLoggedOut?: () => void }>(),
  },
  function ReloadOrLogout({ i18n, auth, onLoggedOut }) {
    // A login that is still in progress counts too, so that a member can leave it when it hangs.
    const hasSession = auth.state.kind === 'loggedIn' || auth.state.kind === 'loggingIn';
    // `onLoggedOut` runs after the logout has finished, and not at all if the logout rejects.
    const logOut = async () => {
      await auth.logout();
      onLoggedOut?.();
    };
    return (
      <ThemeScope theme={darkTheme}>
        <Flex gap="small" mt="base">
          <TextButton text={i18n.format(loadingScreenTexts.retry)} onClick={() => location.reload()} />
          {hasSession && <TextButton kind="ghost" text={i18n.format(loadingScreenTexts.logout)} onClick={logOut} />}
        </Flex>
      </ThemeScope>
    );
  },
);
