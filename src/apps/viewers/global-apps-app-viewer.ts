import { action, observableRef } from 'mobx';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { globalAppsViewId } from '../service-ids.ts';
import { AppInstanceViewer, belongsToMember, type OpeningApp } from './app-instance-viewer.ts';

/**
 * Holds the game shown by the view of apps and games. On phones, the view can also be open as an overlay with a second
 * game.
 */
export class GlobalAppsAppViewer extends AppInstanceViewer {
  static readonly inject = [$ViewService] as const;

  @observableRef accessor app: AppInstance | undefined;
  @observableRef accessor overlayApp: AppInstance | undefined;

  constructor(private readonly views: ViewService) {
    super();
  }

  canHandleAppEvent(app: OpeningApp): boolean {
    return app.globalAppViewOpen && belongsToMember(app);
  }

  @action addApp(app: AppInstance): void {
    const place = this.views.isViewInOverlay(globalAppsViewId) ? 'overlayApp' : 'app';
    this[place]?.close();
    this[place] = app;
  }

  getAllApps(): readonly AppInstance[] {
    return [this.overlayApp, this.app].filter(app => app !== undefined);
  }

  @action removeApp(appId: string): void {
    if (this.overlayApp?.appId === appId) this.overlayApp = undefined;
    else if (this.app?.appId === appId) this.app = undefined;
  }
}
