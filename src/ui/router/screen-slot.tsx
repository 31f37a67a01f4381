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

/** Holds one screen in its stack, and draws it again only for news of its own. */
export const ScreenSlot = memo(function ScreenSlot(props: ScreenSlotProps) {
  const { router, column, screen, route, closeIconStyle, hidesTitleBar } = props;
  const { entry, position } = screen;
  const handle = useMemo(() => router.createHandle(entry, column), [router, entry, column]);
  const config = useNavBarConfig(router.navBars, entry.key, route);

  const canGoBack = !config.finalRoute && (column === 'side' || position > 0);
  const navIconStyle = chooseNavIcon(config, canGoBack, closeIconStyle);
  const pressNavIcon = () => {
    if (router.isRemoving) return;
    let isPrevented = false;
    const preventDefault = () => {
      isPrevented = true;
    };
    config.onNavIconPress?.({ preventDefault });
    if (isPrevented) return;
    if (canGoBack) handle.pop();
    else router.onClose?.();
  };

  const hideTitleBar = config.hideTitleBar ?? hidesTitleBar;
  // A screen that draws the title bar itself takes the way out along when it fails.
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
