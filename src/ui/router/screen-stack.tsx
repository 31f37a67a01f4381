import { useEffect, useState } from 'react';
import type { HistoryEntry } from './history-plugin.ts';
import type { NavIconStyle, RouteMap } from './route-config.ts';
import { ScreenSlot } from './screen-slot.tsx';
import { dropLeavingScreens, showStack } from './shown-screens.ts';
import type { StackColumn, StackRouter } from './stack-router.ts';

/** As long as the style sheet's "animate-out". */
const leaveMs = 200;

export interface ScreenStackProps {
  router: StackRouter;
  stack: readonly HistoryEntry[];
  routes: RouteMap;
  column: StackColumn;
  closeIconStyle: NavIconStyle;
  hidesTitleBar: boolean;
}

/** Draws the screens of one column above each other. New ones slide in, removed ones slide out. */
export function ScreenStack({ router, stack, routes, column, closeIconStyle, hidesTitleBar }: ScreenStackProps) {
  const [shown, setShown] = useState(() => ({ stack, screens: showStack([], stack) }));
  if (shown.stack !== stack) setShown({ stack, screens: showStack(shown.screens, stack) });

  useEffect(() => {
    if (!shown.screens.some(screen => screen.isLeaving)) return;
    router.isRemoving = true;
    const timer = setTimeout(() => setShown({ ...shown, screens: dropLeavingScreens(shown.screens) }), leaveMs);
    return () => {
      clearTimeout(timer);
      router.isRemoving = false;
    };
  }, [router, shown]);

  return shown.screens.map(screen => (
    <ScreenSlot
      key={screen.entry.key}
      router={router}
      column={column}
      screen={screen}
      route={routes.get(screen.entry.path)}
      closeIconStyle={closeIconStyle}
      hidesTitleBar={hidesTitleBar}
    />
  ));
}
