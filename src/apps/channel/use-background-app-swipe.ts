import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { type DragStart, useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { isSwipe } from '#ui/gestures/is-swipe.ts';
import { $ChannelAppViewer } from '../service-ids.ts';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { isPointInsideActiveApp, pageOfApp } from './drawer-geometry.ts';

/** The share of the width that reacts to swipes. The rest opens the nick list. */
const SWIPE_WIDTH = 0.9;

/**
 * Switches to the next or previous app by a swipe beside the active app. Swipes on the app itself belong to the app.
 */
export function useBackgroundAppSwipe(drawer: ChannelAppDrawerModel) {
  const viewer = useService($ChannelAppViewer);
  const logEvent = useLogEvent();

  const canStartDrag = ({ sx, sy, target }: DragStart) => {
    const { activeApp } = viewer;
    const pages = target.closest('.Mur-AppPages')?.getBoundingClientRect();
    if (!activeApp || !pages) return false;
    const page = pageOfApp(activeApp, drawer.page);
    const point = { x: sx - pages.x, y: sy - pages.y - (drawer.page.height - page.height) };
    return point.x <= pages.width * SWIPE_WIDTH && !isPointInsideActiveApp(activeApp, page, point);
  };

  return useDragGesture({
    direction: 'horizontal',
    canStartDrag,
    onFinish: ({ dx, duration, isCancel }) => {
      if (isCancel || !isSwipe(dx, duration)) return;
      if (dx < 0) viewer.nextApp();
      else viewer.prevApp();
      logEvent('Chat_AppView', 'BackgroundGestures_ChangeApp');
    },
  });
}
