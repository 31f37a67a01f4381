import { userContentLineHeight } from '../frame/user-content-line-height.ts';
import type { AppDrawerState } from './drawer-steps.ts';

/** The height of the bar at the drawer's lower edge. A minimized drawer shows nothing else. */
export const appDrawerBarHeight = 32;

/** The space that the chat has for apps, in px. */
export interface DrawerArea {
  readonly maxWidth: number;
  readonly maxHeight: number;
  /** The largest share of the height that an app may cover while the messages stay readable. */
  readonly maxSplitViewPercentage: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** The size is 0 if the app has no fixed one. */
interface SizedApp {
  readonly displayType: 'fill' | 'scaled';
  readonly displayWidth: number;
  readonly displayHeight: number;
}

/** Returns the share of the area's height that the drawer covers. */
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

/** A small app gets only the height that it needs. */
function splitHeightFraction({ maxWidth, maxHeight, maxSplitViewPercentage }: DrawerArea, app?: SizedApp): number {
  if (!app?.displayHeight) return maxSplitViewPercentage;
  const { displayWidth, displayHeight } = app;
  const scale = displayWidth ? Math.min(maxWidth / displayWidth, maxHeight / displayHeight, 1) : 1;
  return Math.min((displayHeight * scale + appDrawerBarHeight) / maxHeight, maxSplitViewPercentage);
}

/** Returns the space for the app itself. Apps made by members have a line above them that says so. */
export const pageOfApp = ({ isUserApp }: { isUserApp: boolean }, { width, height }: Size): Size => ({
  width,
  height: Math.max(0, height - (isUserApp ? userContentLineHeight : 0)),
});

/** Returns the scale at which an app of a fixed size fits its page; at most 1. */
export function activeAppScale({ displayWidth, displayHeight }: SizedApp, page: Size): number {
  return Math.min(page.width / displayWidth, page.height / displayHeight, 1);
}

/** Returns whether a point is on the app or on the empty space beside it. Touches on the app belong to the app. */
export function isPointInsideActiveApp(app: SizedApp, page: Size, point: { x: number; y: number }): boolean {
  if (app.displayType === 'fill') return true;
  const scale = activeAppScale(app, page);
  const isWithin = (place: number, room: number, size: number) => Math.abs(place - room / 2) <= (size * scale) / 2;
  return isWithin(point.x, page.width, app.displayWidth) && isWithin(point.y, page.height, app.displayHeight);
}
