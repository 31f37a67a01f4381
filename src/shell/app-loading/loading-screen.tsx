/*
 * Shows a picture and a status text while the client loads, and adds a way out when that fails or
 * takes too long. The failure comes from the app loading service, the delay from a timer that runs
 * while this screen is mounted.
 */
import { useEffect } from 'react';
import { $AuthService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { coreTexts } from '#core/i18n/core-texts.ts';
import { $ModuleService } from '#core/modules/module-service.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import loadingPicture from '#ui/pictures/loading.svg';
import { Text } from '#ui/text/text.tsx';
import { $AppLoadingService, $LoadingScreenService } from '../service-ids.ts';
import { loadingScreenTexts } from './loading-screen-texts.ts';
import { ReloadOrLogout } from './reload-or-logout.tsx';
import { StartScreen } from './start-screen.tsx';

/** Shown between login and chat, and in place of a layout that is still being fetched. */
export const LoadingScreen = createInjectedComponent(
  {
    name: 'LoadingScreen',
    inject: {
      i18n: $I18n,
      shell: $NativeShell,
      auth: $AuthService,
      modules: $ModuleService,
      waiting: $LoadingScreenService,
    },
  },
  function LoadingScreen({ i18n, shell, auth, modules, waiting }) {
    // Does nothing on mount. The splash screen is hidden in the cleanup, when this screen goes
    // away.
    useEffect(() => () => void shell.splashScreen.hide(), [shell]);
    // `startWaiting` returns its own cleanup, which stops the timer and resets `isOverdue`. The
    // empty list keeps a new render from starting the 20 s again.
    useEffect(waiting.startWaiting, []);
    /** Undefined before the login, because the service only exists afterwards. */
    const hasFailed = modules.getService($AppLoadingService)?.hasFailed;
    return (
      <StartScreen
        picture={loadingPicture}
        text={i18n.format(auth.isOutOfReach ? coreTexts.disconnected : loadingScreenTexts.loading)}
      >
        {(hasFailed || waiting.isOverdue) && (
          <>
            <Text state="secondary" mt="large">
              {i18n.format(loadingScreenTexts.stuck)}
            </Text>
            <ReloadOrLogout />
          </>
        )}
      </StartScreen>
    );
  },
);
