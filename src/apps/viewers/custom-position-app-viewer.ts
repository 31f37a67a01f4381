import { action, observable } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AppData } from '../bridge/app-data.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import type { AppInstanceViewer } from './app-instance-viewer.ts';
import { logAppPlace } from './log-app-place.ts';

/** Holds the apps that have a host somewhere in the client's own screens. */
export class CustomPositionAppViewer implements AppInstanceViewer {
  static readonly inject = [$FirebaseAnalyticsService] as const;

  /** By app id; nothing where a host still waits for its app. */
  private readonly places = observable.map<string, AppInstance | undefined>([], { deep: false });

  constructor(private readonly analytics: FirebaseAnalyticsService) {}

  /** The next app with this id belongs to the host that asks. */
  @action registerApp(appId: string): void {
    this.places.set(appId, undefined);
  }

  canHandleAppEvent({ appId }: AppData): boolean {
    return this.places.has(appId);
  }

  @action addApp(app: AppInstance): void {
    logAppPlace(this.analytics, app.appId, 'Opened');
    this.places.set(app.appId, app);
  }

  getApp(appId: string): AppInstance | undefined {
    return this.places.get(appId);
  }

  getAllApps(): readonly AppInstance[] {
    return [...this.places.values()].filter(app => app !== undefined);
  }

  closeApp(appId: string): void {
    logAppPlace(this.analytics, appId, 'Closed');
    this.getApp(appId)?.close();
  }

  @action removeApp(appId: string): void {
    if (this.getApp(appId)) this.places.delete(appId);
  }

  closeAllApps(): void {
    for (const app of this.getAllApps()) app.close();
  }

  /** The client's screens stay, whatever the channel. */
  closeAllAppsExceptForChannel(): void {}
}
