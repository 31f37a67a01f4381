import { action, observable } from 'mobx';
import type { ViewId } from '#core/modules/view-id.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { smileyTradeViewId } from './service-ids.ts';

/** The apps that the service also opens by itself, with the views that show them. */
const sidebarAppMapping = new Map<string, ViewId>([['SmileyAuctionApp', smileyTradeViewId]]);

/** Opens the view of a sidebar app before the app. The app waits until its host in the view is ready. */
export class SidebarAppService {
  static readonly inject = [$ViewService] as const;

  /** By app id. Only the latest request for an app is kept. */
  private readonly waitingApps = observable.map<string, () => void>([], { deep: false });
  private readonly viewsToOpenInBackground = new Set<string>();

  constructor(private readonly views: ViewService) {}

  isSidebarApp(appId: string): boolean {
    return sidebarAppMapping.has(appId);
  }

  /** Opens the app's view, and returns true if the app has one. */
  @action tryHandleEvent(appId: string, open: () => void): boolean {
    const viewId = sidebarAppMapping.get(appId);
    if (!viewId) return false;
    this.waitingApps.set(appId, open);
    if (this.viewsToOpenInBackground.delete(viewId.id)) this.views.openViewInBackground(viewId);
    else this.views.openView(viewId);
    return true;
  }

  hasPendingSidebarEvent(appId: string): boolean {
    return this.waitingApps.has(appId);
  }

  /** Returns true if an app was waiting. */
  @action openPendingSidebarApp(appId: string): boolean {
    const open = this.waitingApps.get(appId);
    this.waitingApps.delete(appId);
    if (!open) return false;
    blurActiveElement();
    open();
    return true;
  }

  /** Opens the view in the background when its next app arrives, so that the member isn't interrupted. */
  markAsOpenInBackground(viewId: ViewId): void {
    this.viewsToOpenInBackground.add(viewId.id);
  }
}
