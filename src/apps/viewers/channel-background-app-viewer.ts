/*
 * Keeps a single app in an observable field, which a new app takes over after the previous one was
 * asked to close. The inherited methods that close apps by channel reach it through getAllApps.
 */
import { action, observableRef } from 'mobx';
import type { AppInstance } from '../bridge/app-instance.ts';
import type { OpeningApp } from './app-instance-viewer.ts';
import { ChannelBoundAppViewer } from './channel-bound-app-viewer.ts';

/** Holds the app behind the messages. There is at most one. */
export class ChannelBackgroundAppViewer extends ChannelBoundAppViewer {
  @observableRef accessor currentApp: AppInstance | undefined;

  canHandleAppEvent({ display }: OpeningApp): boolean {
    return display.__typename === 'AppDisplayChannelBackground';
  }

  @action addApp(app: AppInstance): void {
    this.currentApp?.close();
    this.currentApp = app;
  }

  getAllApps(): readonly AppInstance[] {
    return this.currentApp ? [this.currentApp] : [];
  }

  @action removeApp(appId: string): void {
    // The id is compared so that the removal of a replaced app doesn't clear a successor with
    // another id.
    if (this.currentApp?.appId === appId) this.currentApp = undefined;
  }
}
