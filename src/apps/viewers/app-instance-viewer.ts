import type { AppData } from '../bridge/app-data.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

/** Holds the open apps of one kind of place. An app leaves it by closing, which takes it out of every viewer. */
export interface AppInstanceViewer {
  canHandleAppEvent(app: AppData): boolean;
  addApp(app: AppInstance): void;
  getApp(appId: string): AppInstance | undefined;
  getAllApps(): readonly AppInstance[];
  /** Asks the app to close. */
  closeApp(appId: string): void;
  /** Forgets the app, which has closed. */
  removeApp(appId: string): void;
  closeAllApps(): void;
  /** For who changes the channel, or leaves it. */
  closeAllAppsExceptForChannel(channelName: string | undefined): void;
}
