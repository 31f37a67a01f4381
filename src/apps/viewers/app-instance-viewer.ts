import type { AppData } from '../bridge/app-data.ts';
import type { AppInstance } from '../bridge/app-instance.ts';

/** An app that looks for its place. */
export interface OpeningApp extends AppData {
  /** Whether the view of apps and games is open, which then takes what belongs to the member. */
  readonly globalAppViewOpen: boolean;
}

/** Holds the open apps of one kind of place. An app leaves it by closing, which takes it out of every viewer. */
export abstract class AppInstanceViewer {
  abstract canHandleAppEvent(app: OpeningApp): boolean;
  abstract addApp(app: AppInstance): void;
  abstract getAllApps(): readonly AppInstance[];
  /** Forgets the app, which has closed. */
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

  /** For who changes the channel, or leaves the last one. What belongs to the member stays. */
  closeAllAppsExceptForChannel(_channelName: string | undefined): void {}

  /** For who leaves a channel. */
  closeChannelBoundApps(_channelName: string): void {}
}

/** An app that isn't bound to a channel, and that the view of apps and games may show. */
export const belongsToMember = ({ isGlobalApp, display }: AppData): boolean =>
  isGlobalApp || display.__typename === 'AppDisplaySidebar';
