import { picturesBase } from '#shared/deployment.ts';
import { asRecord, asText } from '../bridge/read-record.ts';

/** An app that the member has put into the navigation. */
export interface FavoriteApp {
  readonly name: string;
  readonly iconUrl: string | undefined;
  readonly badgeCount: number;
  /** Runs as a slash command. */
  readonly openCommand: string | undefined;
}

/** From what the overview of apps reports, or has once reported. Nothing where it speaks of no favourites. */
export function readFavoriteApps(state: unknown): readonly FavoriteApp[] | undefined {
  const list = asRecord(state)?.favoriteApps;
  if (!Array.isArray(list)) return undefined;
  return list.flatMap(entry => {
    const { name, sidebarIcon, badgeCount, openCommand } = asRecord(entry) ?? {};
    const title = asText(name);
    if (!title) return [];
    return {
      name: title,
      iconUrl: sidebarIconUrl(asText(sidebarIcon)),
      badgeCount: typeof badgeCount === 'number' ? badgeCount : 0,
      // the place stands for the bar, whatever the app calls it
      openCommand: asText(openCommand)?.replaceAll('$SID', 'mv3Sidebar'),
    };
  });
}

/** Some icons wait for a colour, which the navigation gives them by itself. */
const sidebarIconUrl = (path: string | undefined) =>
  path ? picturesBase + path.replace('...recolor_$COLOR', '') : undefined;

/** Whether an app was a favourite, and is none any more. */
export function isFormerFavorite(
  name: string,
  before: readonly FavoriteApp[] | undefined,
  now: readonly FavoriteApp[] | undefined,
): boolean {
  const isIn = (apps: readonly FavoriteApp[]) => apps.some(app => app.name === name);
  return before !== undefined && now !== undefined && isIn(before) && !isIn(now);
}
