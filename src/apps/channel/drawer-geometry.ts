import { userContentLineHeight } from '../frame/user-content-line-height.ts';
import type { AppDrawerState } from './drawer-steps.ts';

/** The thin bar at the drawer's lower edge, which is all that a minimized drawer shows. */
export const appDrawerBarHeight = 32;

/** What the chat can give to its apps, in px. */
export interface DrawerArea {
  readonly maxWidth: number;
  readonly maxHeight: number;
  /** The part of the height that an app may take while the messages are read. */
  readonly maxSplitViewPercentage: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The size is 0 where the app takes what it gets. */
interface SizedApp {
  readonly displayType: 'fill' | 'scaled';
  readonly displayWidth: number;
  readonly displayHeight: number;
}

/** How much of the area the drawer covers. */
export function drawerHeightFraction(state: AppDrawerState, area: DrawerArea, app: SizedApp | undefined): number {
  switch (state) {
    case 'hidden':
      return 0;
    case 'minimized':
      return Math.min(appDrawerBarHeight / area.maxHeight, 1);
    case 'split':
      return splitHeightFraction(area, app);
    case 'full':
      return 1;
  }
}

/** A small app takes only the room that it fills. */
function splitHeightFraction({ maxWidth, maxHeight, maxSplitViewPercentage }: DrawerArea, app?: SizedApp): number {
  if (!app?.displayHeight) return maxSplitViewPercentage;
  const { displayWidth, displayHeight } = app;
  const scale = displayWidth ? Math.min(maxWidth / displayWidth, maxHeight / displayHeight, 1) : 1;
  return Math.min((displayHeight * scale + appDrawerBarHeight) / maxHeight, maxSplitViewPercentage);
}

/** What is left for the app below the line that tells who has made it. */
export const pageOfApp = ({ isUserApp }: { isUserApp: boolean }, { width, height }: Size): Size => ({
  width,
  height: Math.max(0, height - (isUserApp ? userContentLineHeight : 0)),
});

/** Makes an app of a fixed size fit its page. It is never enlarged. */
export function activeAppScale({ displayWidth, displayHeight }: SizedApp, page: Size): number {
  return Math.min(page.width / displayWidth, page.height / displayHeight, 1);
}

/** Whether a finger is on the app, to which it then belongs, or on the empty page beside it. */
export function isPointInsideActiveApp(app: SizedApp, page: Size, point: { x: number; y: number }): boolean {
  if (app.displayType === 'fill') return true;
  const scale = activeAppScale(app, page);
  const isWithin = (place: number, room: number, size: number) => Math.abs(place - room / 2) <= (size * scale) / 2;
  return isWithin(point.x, page.width, app.displayWidth) && isWithin(point.y, page.height, app.displayHeight);
}
