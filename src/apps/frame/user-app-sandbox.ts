import type { AppInstance } from '../bridge/app-instance.ts';

/** All that a game may need. Leading the whole tab to another address isn't in it. */
const USER_APP_RIGHTS =
  'allow-scripts allow-forms allow-modals allow-popups allow-downloads allow-pointer-lock allow-orientation-lock allow-presentation';

/**
 * A page by members that comes from the client's own server would be free to read what the client has stored, and to
 * leave its sandbox. So it runs as a page from nowhere.
 */
export const isFromNowhere = ({ isUserApp, origin }: AppInstance): boolean => isUserApp && origin === location.origin;

/** For pages that members have made. The service's own may do everything. */
export function getSandbox(app: AppInstance): string | undefined {
  if (!app.isUserApp) return undefined;
  return isFromNowhere(app) ? USER_APP_RIGHTS : `${USER_APP_RIGHTS} allow-same-origin`;
}
