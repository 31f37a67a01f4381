/** An app that runs in a layer has the place behind its name: "EngagementSystemApp:overlay". */
export const getAppName = (appId: string): string => appId.split(':', 1)[0] ?? appId;
