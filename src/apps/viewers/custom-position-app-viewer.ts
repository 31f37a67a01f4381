import { action, observable } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppInstanceViewer, type OpeningApp } from './app-instance-viewer.ts';
import { logAppPlace } from './log-app-place.ts';

/** Holds the apps that have a host somewhere in the client's own screens. */
export class CustomPositionAppViewer extends AppInstanceViewer {
  static readonly inject = [$FirebaseAnalyticsService] as const;

  /** By app id; nothing where a host still waits for its app. */
  private readonly places = observable.map<string, AppInstance | undefined>([], { deep: false });

  /** By app id, the latest one last: an app is in one place at a time. */
  private readonly hosts = observable.map<string, readonly object[]>([], { deep: false });

  constructor(private readonly analytics: FirebaseAnalyticsService) {
    super();
  }

  /** Called by each host as it appears. Returns the function that lets the host before it have the app again. */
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

  /** The next app with this id belongs to the host that asks. */
  @action registerApp(appId: string): void {
    this.getApp(appId)?.close();
    this.places.set(appId, undefined);
  }

  /** The host has gone before its app came. */
  @action unregisterApp(appId: string): void {
    if (!this.getApp(appId)) this.places.delete(appId);
  }

  canHandleAppEvent({ appId }: OpeningApp): boolean {
    return this.places.has(appId);
  }

  @action addApp(app: AppInstance): void {
    logAppPlace(this.analytics, app.appId, 'Opened');
    this.places.set(app.appId, app);
  }

  override getApp(appId: string): AppInstance | undefined {
    return this.places.get(appId);
  }

  getAllApps(): readonly AppInstance[] {
    return [...this.places.values()].filter(app => app !== undefined);
  }

  override closeApp(appId: string): void {
    logAppPlace(this.analytics, appId, 'Closed');
    super.closeApp(appId);
  }

  @action removeApp(appId: string): void {
    if (this.getApp(appId)) this.places.delete(appId);
  }
}
