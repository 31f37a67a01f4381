import type { AppInstance } from '../bridge/app-instance.ts';

/**
 * Everything a game may need, but not the right to navigate the whole tab. Without "allow-modals", because alerts block
 * the client, and a page could show one after the other or ask for the password.
 */
const USER_APP_RIGHTS =
  'allow-scripts allow-forms allow-popups allow-downloads allow-pointer-lock allow-orientation-lock allow-presentation';

/**
 * Returns true for an app made by members that is served from the client's own origin. It must run with an opaque
 * origin, or it could read the client's storage and leave its sandbox.
 */
export const hasOpaqueOrigin = ({ isUserApp, origin }: AppInstance): boolean => isUserApp && origin === location.origin;

/** Returns the sandbox for apps made by members. Undefined for the service's own apps, which aren't restricted. */
export function getSandbox(app: AppInstance): string | undefined {
  if (!app.isUserApp) return undefined;
  return hasOpaqueOrigin(app) ? USER_APP_RIGHTS : `${USER_APP_RIGHTS} allow-same-origin`;
}
