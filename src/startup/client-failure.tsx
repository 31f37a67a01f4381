import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { loadingScreenTexts } from '#shell/app-loading/loading-screen-texts.ts';
import { StartScreen } from '#shell/app-loading/start-screen.tsx';
import { WaysOut } from '#shell/app-loading/ways-out.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { ThemeProvider } from '#ui/theme/theme-scope.tsx';

/** Replaces the whole client after an error that no smaller boundary has caught. */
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
