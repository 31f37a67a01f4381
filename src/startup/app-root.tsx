/*
 * Mounts the client into the page and wraps its screens in what they share: the container, the
 * error boundary, the theme, the screen measuring and the snackbars, from the outside in. The
 * order matters, because inner layers read from outer ones through context. The boundary sits
 * inside the container but outside the theme, so its fallback can use services but has to bring
 * its own theme.
 */
import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { getMv3Container } from '#core/container/app-container.ts';
import { ContainerContext, useService } from '#core/container/container-context.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { ScreenSizeCalculator } from '#core/screen/screen-size-calculator.tsx';
import { $I18n, $NativeShell, $ScreenService } from '#core/service-ids.ts';
import { loadingScreenTexts } from '#shell/app-loading/loading-screen-texts.ts';
import { ReloadOrLogout } from '#shell/app-loading/reload-or-logout.tsx';
import { StartScreen } from '#shell/app-loading/start-screen.tsx';
import { bottomNavBarHeight } from '#shell/navigation/sizes.ts';
import { $NativeWebViewService } from '#shell/service-ids.ts';
import { Mv3SnackbarProvider } from '#ui/feedback/snackbars.tsx';
import { BottomInputContext, useBottomInputRegistry } from '#ui/layout/bottom-inputs.ts';
import { Box } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { ThemeUpdateContext } from '#ui/theme/theme-choice.ts';
import { ThemeProvider, useTheme } from '#ui/theme/theme-scope.tsx';
import { AppRootViews } from './app-root-views.tsx';
import { useAppTheme } from './app-theme.ts';
import { AppWithProvidersModel } from './app-with-providers-model.ts';

function ThemeRoot({ children }: { children: ReactNode }) {
  const { keyboard } = useService($NativeShell);
  const { configuration, updateTheme } = useAppTheme();
  // The effect depends on the id, so a new configuration object with the same theme doesn't set
  // the keyboard again.
  const themeId = configuration?.theme.id;
  useEffect(() => {
    if (themeId) keyboard.setAppearance(themeId);
  }, [keyboard, themeId]);
  // Children mount only once there is a theme. The hooks have to stay above this return, because
  // React needs the same hooks in each render.
  if (!configuration) return null;
  return (
    <ThemeUpdateContext value={updateTheme}>
      <ThemeProvider theme={configuration.theme} useCustomScrollBars>
        {children}
      </ThemeProvider>
    </ThemeUpdateContext>
  );
}

const AppWithProviders = createInjectedComponent(
  {
    name: 'AppWithProviders',
    model: AppWithProvidersModel,
    inject: { screenService: $ScreenService, nativeWebViewService: $NativeWebViewService },
  },
  function AppWithProviders({ model, screenService, nativeWebViewService }) {
    const theme = useTheme();
    const { inputHeight, registerInput } = useBottomInputRegistry();
    // Script can't read `env(safe-area-inset-bottom)` as a number, so an empty box of that height
    // is measured instead.
    const { bind: bindBottomEdge, height: bottomInset } = useLayout({ debounce: 0 });
    useEffect(() => {
      nativeWebViewService.currentTheme = theme;
    }, [nativeWebViewService, theme]);
    // Snackbars stay above the bottom input, the inset and, in a stacked layout, the navigation
    // bar. With `xlarge` 24, `base` 8, an input of 50 and an inset of 34, the spacing is max(24,
    // 58) + 34 = 92, plus the bar. Without an input, max(24, 8) keeps 24.
    return (
      <ScreenSizeCalculator>
        <BottomInputContext value={registerInput}>
          <Box {...bindBottomEdge} position="absolute" height="env(safe-area-inset-bottom)" />
          <Mv3SnackbarProvider
            isStackedLayout={screenService.screenWidth === 'XS'}
            bottomSpacing={
              Math.max(theme.spacings.xlarge, inputHeight + theme.spacings.base) +
              bottomInset +
              (screenService.isStackedLayout ? bottomNavBarHeight : 0)
            }
          >
            <AppRootViews model={model} />
          </Mv3SnackbarProvider>
        </BottomInputContext>
      </ScreenSizeCalculator>
    );
  },
);

function AppRoot() {
  return (
    <ContainerContext value={getMv3Container()}>
      <ErrorBoundary name="Client" fallback={retry => <ClientFailure retry={retry} />}>
        <ThemeRoot>
          <AppWithProviders />
        </ThemeRoot>
      </ErrorBoundary>
    </ContainerContext>
  );
}

export function renderApp(): void {
  const { language } = getMv3Container().getService($I18n).currentLocale;
  // Any language but German is declared as English, so `fr` gives `en`.
  document.documentElement.lang = language === 'de' ? 'de' : 'en';
  createRoot(document.getElementById('root')!).render(<AppRoot />);
}

/** Replaces the whole client after an error that no smaller boundary has caught. */
function ClientFailure({ retry }: { retry: () => void }) {
  const i18n = useService($I18n);
  // Doesn't reuse `ThemeRoot`, since the error may have come from there.
  return (
    <ThemeProvider>
      <StartScreen picture={errorPicture} text={i18n.format(loadingScreenTexts.failed)}>
        <ReloadOrLogout onLoggedOut={retry} />
      </StartScreen>
    </ThemeProvider>
  );
}
