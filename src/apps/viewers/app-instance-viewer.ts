import type { AppData } from '../bridge/app-data.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

/** An app that is about to open. */
export interface OpeningApp extends AppData {
  /** Whether the view of apps and games is open. If so, it shows the global apps. */
  readonly globalAppViewOpen: boolean;
}

/** Holds the open apps of one place in the client. An app is removed from all viewers when it closes. */
export abstract class AppInstanceViewer {
  abstract canHandleAppEvent(app: OpeningApp): boolean;
  abstract addApp(app: AppInstance): void;
  abstract getAllApps(): readonly AppInstance[];
  /** Called when the app has closed. */
  abstract removeApp(appId: string): void;

  getApp(appId: string): AppInstance | undefined {
    return this.getAllApps().find(app => app.appId === appId);
  }

  /** Asks the app to close. */
  closeApp(appId: string): void {
    this.getApp(appId)?.close();
  }

  closeAllApps(): void {
    for (const app of this.getAllApps()) app.close();
  }

  /** Called when the member changes the channel or leaves the last one. Global apps stay open. */
  closeAllAppsExceptForChannel(_channelName: string | undefined): void {}

  /** Called when the member leaves a channel. */
  closeChannelBoundApps(_channelName: string): void {}
}

/** Returns true for apps that aren't bound to a channel. The view of apps and games can show them. */
export const belongsToMember = ({ isGlobalApp, display }: AppData): boolean =>
  isGlobalApp || display.__typename === 'AppDisplaySidebar';
