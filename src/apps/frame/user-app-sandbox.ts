/**
 * Everything a game may need, but not the right to navigate the whole tab. Without "allow-modals", because alerts block
 * the client, and a page could show one after the other or ask for the password. Without "allow-downloads", because
 * downloads start without a press.
 */
export const userAppRights =
  'allow-scripts allow-forms allow-popups allow-pointer-lock allow-orientation-lock allow-presentation';

interface AppPage {
  readonly isUserApp: boolean;
  readonly origin: string;
}

/**
 * Returns true for an app made by members that is served from the client's own origin. It must run with an opaque
 * origin, or it could read the client's storage and leave its sandbox.
 */
export const hasOpaqueOrigin = ({ isUserApp, origin }: AppPage): boolean => isUserApp && origin === location.origin;

/** Returns the sandbox for apps made by members. Undefined for the service's own apps, which aren't restricted. */
export function getSandbox(app: AppPage): string | undefined {
  if (!app.isUserApp) return undefined;
  return hasOpaqueOrigin(app) ? userAppRights : `${userAppRights} allow-same-origin`;
}
