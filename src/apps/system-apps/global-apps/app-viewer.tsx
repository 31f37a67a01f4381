/*
 * Shows the running game inside the space that is left by the keyboard and the native bottom
 * inset. The game comes from GlobalAppsModel, its size from fitApp, and its title goes to the
 * navigation bar of the global apps. When the game disappears from the model, the screen asks the
 * model to return to the overview. The same component serves the normal view and the overlay,
 * which differ by isLayer.
 */
import { type CSSProperties, useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n, $KeyboardService } from '#core/service-ids.ts';
import type { NavBarRegistry } from '#shell/navigation/nav-bar-registry.ts';
import { $NavBarRegistry } from '#shell/service-ids.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { useNativeOverlayBottomInset } from '#ui/layout/native-overlay-context.ts';
import { PatternBackground } from '#ui/transitions/pattern-background.tsx';
import type { AppInstance } from '../../bridge/app-instance.ts';
import { AppsWebview } from '../../frame/apps-webview.tsx';
import { userContentTexts } from '../../frame/user-content-line.tsx';
import { globalAppsViewId } from '../../service-ids.ts';
import { appsWithoutTitleBar } from '../../viewers/apps-without-title-bar.ts';
import { fitApp } from './fit-app.ts';
import type { GlobalAppsModel, GlobalAppsProps } from './global-apps-model.ts';
import { globalAppsNavigation } from './global-apps-router.ts';

interface AppViewerProps extends GlobalAppsProps {
  games: GlobalAppsModel;
}

/** Shows one app or game as large as the view allows. */
export const AppViewer = createInjectedComponent(
  {
    name: 'AppViewer',
    inject: { i18n: $I18n, keyboard: $KeyboardService, navBar: $NavBarRegistry },
    props: declareProps<AppViewerProps>(),
  },
  function AppViewer({ i18n, keyboard, navBar, games, isLayer }) {
    const { app } = games;
    const { bind, ...room } = useLayout({ debounce: 0 });
    // The inset gets its own element below the measured box, so the room passed to fitApp doesn't
    // include it.
    const bottomInset = useNativeOverlayBottomInset();
    // An overlay never counts as having no way back, whatever the bottom bar contains.
    useAppTitleBar(app, i18n, !isLayer && isOnlyReachedByFavorite(navBar));
    // Also runs after the first render, so a screen that is opened or restored without a game
    // leads straight back to the overview.
    useEffect(() => {
      if (!app) games.returnToOverview();
    }, [app, games]);

    return (
      <KeyboardAvoidance type="shrink">
        <Box {...bind} position="relative" flex={1} minHeight={0} overflow="hidden">
          <PatternBackground />
          {app && (
            <div style={getAppStyle(app, room, keyboard.smileyOrKeyboardVisible)}>
              <AppsWebview appInstance={app} />
            </div>
          )}
        </Box>
        <FlexCol height={bottomInset} />
      </KeyboardAvoidance>
    );
  },
);

/** Keeps the title of a closed game until its screen has disappeared. */
function useAppTitleBar(app: AppInstance | undefined, i18n: I18n, hasNoWayBack: boolean) {
  const config = app && {
    title: app.title,
    subtitle: app.isUserApp ? i18n.format(userContentTexts.title) : undefined,
    hideTitleBar: appsWithoutTitleBar.includes(app.appId),
    navIconStyle: hasNoWayBack ? ('none' as const) : ('auto' as const),
  };
  // The config is a new object on each render, so the dependencies are its plain values. The icon
  // style follows from hasNoWayBack alone. A new field in the config needs an entry here too, or
  // its changes may go unnoticed.
  globalAppsNavigation.useConfigureNavBar(config ?? {}, [
    config?.title,
    config?.subtitle,
    config?.hideTitleBar,
    hasNoWayBack,
  ]);
}

/** Returns true if the bottom bar contains a favourite but not the overview, which would otherwise be the way back. */
const isOnlyReachedByFavorite = (navBar: NavBarRegistry) =>
  !navBar.viewInsideBottomNav(globalAppsViewId) && navBar.viewInsideBottomNav(globalAppsViewId, true);

/** Centres the app, or moves it to the top while the member is typing, because of the on-screen keyboard. */
function getAppStyle(app: AppInstance, room: { width: number; height: number }, isTyping: boolean): CSSProperties {
  // The element keeps its full size and is only scaled visually. A game of 800 x 600 in a room of
  // 400 x 600 gets the scale 0.5 and is drawn as 400 x 300.
  const { width, height, scale } = fitApp(app, room);
  const place = isTyping ? '0' : '50%';
  // The translation uses the unscaled size, so it centres the box first, and scaling then happens
  // around its middle: the game above is drawn from 150 to 450 pixels. While typing, the origin
  // must be the top edge, or the scaled game would start 150 pixels below it.
  return {
    position: 'absolute',
    top: place,
    left: '50%',
    width,
    height,
    transform: `translate(-50%, -${place}) scale(${scale})`,
    transformOrigin: isTyping ? 'top' : undefined,
  };
}
