import { picturesBase } from '#shared/deployment.ts';
import { asRecord, asText } from '../bridge/read-record.ts';

/** An app that the member has added to the navigation. */
export interface FavoriteApp {
  readonly name: string;
  readonly iconUrl: string | undefined;
  readonly badgeCount: number;
  /** The slash command that opens the app. */
  readonly openCommand: string | undefined;
}

/**
 * Reads the favourites from a current or stored report of the app overview. Undefined if the report contains no list of
 * favourites.
 */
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
      // the service expects the place from which an app is opened
      openCommand: asText(openCommand)?.replaceAll('$SID', 'mv3Sidebar'),
    };
  });
}

/**
 * Some icon addresses contain a placeholder for a colour. It is removed, because the navigation colours the icons
 * itself.
 */
const sidebarIconUrl = (path: string | undefined) =>
  path ? picturesBase + path.replace('...recolor_$COLOR', '') : undefined;

/** Returns true if an app has been removed from the favourites. */
export function isFormerFavorite(
  name: string,
  before: readonly FavoriteApp[] | undefined,
  now: readonly FavoriteApp[] | undefined,
): boolean {
  const isIn = (apps: readonly FavoriteApp[]) => apps.some(app => app.name === name);
  return before !== undefined && now !== undefined && isIn(before) && !isIn(now);
}
