/*
 * Joins a rendered screen to its router. The router handle goes into context for the route's
 * children, while the title bar configuration for the entry's key decides the navigation icon and
 * whether the bar is shown. A press on that icon first asks the screen's own callback, then either
 * pops through the handle or closes the whole view.
 */
import { memo, useMemo } from 'react';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { useNavBarConfig } from './nav-bar-configs.ts';
import { chooseNavIcon, NavIcon } from './nav-icon.tsx';
import type { NavIconStyle, RouteConfig } from './route-config.ts';
import { RouterContext } from './router-context.ts';
import { Screen } from './screen.tsx';
import type { ShownScreen } from './shown-screens.ts';
import type { StackColumn, StackRouter } from './stack-router.ts';

interface ScreenSlotProps {
  router: StackRouter;
  column: StackColumn;
  screen: ShownScreen;
  route: RouteConfig | undefined;
  closeIconStyle: NavIconStyle;
  hidesTitleBar: boolean;
}

/** Connects one screen with its router. Only renders again if something about this screen changes. */
export const ScreenSlot = memo(function ScreenSlot(props: ScreenSlotProps) {
  const { router, column, screen, route, closeIconStyle, hidesTitleBar } = props;
  const { entry, position } = screen;
  // Stays the same object while the entry does, so a change of position alone doesn't render the
  // context's consumers again.
  const handle = useMemo(() => router.createHandle(entry, column), [router, entry, column]);
  const config = useNavBarConfig(router.navBars, entry.key, route);

  // The lowest screen of the side column has position 0 but can still go back, because the root
  // column holds the screen it was opened from. Position 0 in the other columns can't.
  const canGoBack = !config.finalRoute && (column === 'side' || position > 0);
  const navIconStyle = chooseNavIcon(config, canGoBack, closeIconStyle);
  const pressNavIcon = () => {
    if (router.isRemoving) return;
    let isPrevented = false;
    const preventDefault = () => {
      isPrevented = true;
    };
    // The callback must prevent the press before it returns, since the flag is read right
    // afterwards.
    config.onNavIconPress?.({ preventDefault });
    if (isPrevented) return;
    if (canGoBack) handle.pop();
    else router.onClose?.();
  };

  // An explicit false on the screen wins over a router-wide true.
  const hideTitleBar = config.hideTitleBar ?? hidesTitleBar;
  // If the screen hides the title bar and fails, the error message needs a button to leave it.
  const closeFailed = hideTitleBar && navIconStyle !== 'none' ? pressNavIcon : undefined;
  return (
    <RouterContext value={handle}>
      <Screen
        screen={screen}
        config={config}
        hideTitleBar={hideTitleBar}
        navIcon={navIconStyle !== 'none' && <NavIcon navIconStyle={navIconStyle} onPress={pressNavIcon} />}
      >
        <ErrorBoundary name={entry.path} fallback={retry => <FailureNotice onRetry={retry} onClose={closeFailed} />}>
          {route?.children}
        </ErrorBoundary>
      </Screen>
    </RouterContext>
  );
});
