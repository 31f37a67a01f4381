import { action, observable } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppInstanceViewer, type OpeningApp } from './app-instance-viewer.ts';
import { logAppEvent } from './log-app-event.ts';

/** Holds the apps that have a host in one of the client's own screens. */
export class CustomPositionAppViewer extends AppInstanceViewer {
  static readonly inject = [$FirebaseAnalyticsService] as const;

  /** By app id. Undefined while a host still waits for its app. */
  private readonly appsById = observable.map<string, AppInstance | undefined>([], { deep: false });

  /** By app id, in order of appearance. Only the latest host shows the app. */
  private readonly hosts = observable.map<string, readonly object[]>([], { deep: false });

  constructor(private readonly analytics: FirebaseAnalyticsService) {
    super();
  }

  /**
   * Called when a host appears. Returns a function that removes the host, so that the previous one can show the app
   * again.
   */
  @action addHost(appId: string, host: object): () => void {
    this.hosts.set(appId, [...(this.hosts.get(appId) ?? []), host]);
    return action('Remove the host of an app', () => {
      const others = this.hosts.get(appId)?.filter(other => other !== host) ?? [];
      this.hosts.set(appId, others);
    });
  }

  isLatestHost(appId: string, host: object): boolean {
    return this.hosts.get(appId)?.at(-1) === host;
  }

  /** Reserves the next app with this id for the host. Closes the current one. */
  @action registerApp(appId: string): void {
    this.getApp(appId)?.close();
    this.appsById.set(appId, undefined);
  }

  /** Called when the host is removed. Releases the id if the app hasn't arrived. */
  @action unregisterApp(appId: string): void {
    if (!this.getApp(appId)) this.appsById.delete(appId);
  }

  canHandleAppEvent({ appId }: OpeningApp): boolean {
    return this.appsById.has(appId);
  }

  @action addApp(app: AppInstance): void {
    logAppEvent(this.analytics, app.appId, 'Opened');
    this.appsById.set(app.appId, app);
  }

  override getApp(appId: string): AppInstance | undefined {
    return this.appsById.get(appId);
  }

  getAllApps(): readonly AppInstance[] {
    return [...this.appsById.values()].filter(app => app !== undefined);
  }

  override closeApp(appId: string): void {
    logAppEvent(this.analytics, appId, 'Closed');
    super.closeApp(appId);
  }

  @action removeApp(appId: string): void {
    if (this.getApp(appId)) this.appsById.delete(appId);
  }
}
