import { action, computed, observable, observableRef } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { ChannelBoundAppViewer } from './channel-bound-app-viewer.ts';

const USER_APP_DELAY_MS = 50;

/** Holds the apps in the channel's drawer, in the order in which they were opened, and keeps the active one. */
export class ChannelAppViewer extends ChannelBoundAppViewer {
  static readonly inject = [$FirebaseAnalyticsService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor apps: readonly AppInstance[] = [];
  /** -1 if there are no apps. */
  @observable accessor activeAppIndex = -1;

  private mayReportSeveralApps = true;
  private switching = Disposable.empty;

  constructor(private readonly analytics: FirebaseAnalyticsService) {
    super();
    this.dispose.track(() => this.switching.dispose());
  }

  @computed get activeApp(): AppInstance | undefined {
    return this.apps[this.activeAppIndex];
  }

  /** Accepts every app, because this is the last viewer that is asked. */
  canHandleAppEvent(): boolean {
    return true;
  }

  /** An app made by members becomes active. Any other app opens in the background while another one is active. */
  @action addApp(app: AppInstance): void {
    this.apps = [...this.apps, app];
    if (this.apps.length === 1) {
      this.activeAppIndex = 0;
      this.log('Opened');
    } else if (app.isUserApp) {
      this.switching.dispose();
      this.switching = disposableTimeout(USER_APP_DELAY_MS, () => {
        runNamedAction('Update app index', () => this.setActiveAppIndex(this.apps.indexOf(app)));
      });
    }
    if (this.apps.length === 2 && this.mayReportSeveralApps) {
      this.mayReportSeveralApps = false;
      this.log('AppSwitcher_MultiAppAvailable');
    }
  }

  getAllApps(): readonly AppInstance[] {
    return this.apps;
  }

  /** The active app changes only if it is the one that has closed. */
  @action removeApp(appId: string): void {
    const index = this.apps.findIndex(app => app.appId === appId);
    if (index === -1) return;
    this.apps = this.apps.filter(app => app.appId !== appId);
    if (index < this.activeAppIndex || this.activeAppIndex === this.apps.length) this.activeAppIndex--;
    if (this.apps.length > 0) return;
    this.mayReportSeveralApps = true;
    this.log('Closed');
  }

  @action setActiveAppIndex(index: number): void {
    if (this.apps[index]) this.activeAppIndex = index;
  }

  prevApp(): void {
    this.setActiveAppIndex(this.activeAppIndex - 1);
  }

  nextApp(): void {
    this.setActiveAppIndex(this.activeAppIndex + 1);
  }

  private log(event: string): void {
    this.analytics.logEvent('Chat_AppView', event);
  }
}
