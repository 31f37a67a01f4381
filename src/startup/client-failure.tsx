import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { loadingScreenTexts } from '#shell/app-loading/loading-screen-texts.ts';
import { StartScreen } from '#shell/app-loading/start-screen.tsx';
import { WaysOut } from '#shell/app-loading/ways-out.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { ThemeProvider } from '#ui/theme/theme-scope.tsx';

/** Takes the client's place when something has failed that no smaller part could be left out for. */
export function ClientFailure({ retry }: { retry: () => void }) {
  const i18n = useService($I18n);
  return (
    <ThemeProvider>
      <StartScreen picture={errorPicture} text={i18n.format(loadingScreenTexts.failed)}>
        <WaysOut onLoggedOut={retry} />
      </StartScreen>
    </ThemeProvider>
  );
}
