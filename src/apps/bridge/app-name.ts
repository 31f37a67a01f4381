/**
 * Returns the app's name without the place where it runs. The id of an app in an overlay is for example
 * "EngagementSystemApp:overlay".
 */
export const getAppName = (appId: string): string => appId.split(':', 1)[0] ?? appId;
