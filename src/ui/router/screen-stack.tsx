import { useEffect, useState } from 'react';
import type { HistoryEntry } from './history-plugin.ts';
import type { NavIconStyle, RouteMap } from './route-config.ts';
import { ScreenSlot } from './screen-slot.tsx';
import { dropLeavingScreens, showStack } from './shown-screens.ts';
import type { StackColumn, StackRouter } from './stack-router.ts';

/** Must match the duration of "animate-out" in the style sheet, in ms. */
const leaveMs = 200;

export interface ScreenStackProps {
  router: StackRouter;
  stack: readonly HistoryEntry[];
  routes: RouteMap;
  column: StackColumn;
  closeIconStyle: NavIconStyle;
  hidesTitleBar: boolean;
}

/** Shows the screens of one column on top of each other. New ones slide in, removed ones slide out. */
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
