import { action, observable } from 'mobx';
import type { ViewId } from '#core/modules/view-id.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { smileyTradeViewId } from './service-ids.ts';

/** Apps that the service also opens by itself, and the views that they fill. */
const sidebarAppMapping = new Map<string, ViewId>([['SmileyAuctionApp', smileyTradeViewId]]);

/** Opens the view of such an app first. The app waits until its host in the view takes it. */
export class SidebarAppService {
  static readonly inject = [$ViewService] as const;

  /** By app id; of several, the last one counts. */
  private readonly waitingApps = observable.map<string, () => void>([], { deep: false });
  private readonly viewsToKeepBehind = new Set<string>();

  constructor(private readonly views: ViewService) {}

  isSidebarApp(appId: string): boolean {
    return sidebarAppMapping.has(appId);
  }

  /** Tells whether the app waits for its view now. */
  @action tryHandleEvent(appId: string, open: () => void): boolean {
    const viewId = sidebarAppMapping.get(appId);
    if (!viewId) return false;
    this.waitingApps.set(appId, open);
    if (this.viewsToKeepBehind.delete(viewId.id)) this.views.openViewInBackground(viewId);
    else this.views.openView(viewId);
    return true;
  }

  hasPendingSidebarEvent(appId: string): boolean {
    return this.waitingApps.has(appId);
  }

  /** Tells whether there was one. */
  @action openPendingSidebarApp(appId: string): boolean {
    const open = this.waitingApps.get(appId);
    this.waitingApps.delete(appId);
    if (!open) return false;
    blurActiveElement();
    open();
    return true;
  }

  /** The next app for this view doesn't take the member away from what they are at. */
  markAsOpenInBackground(viewId: ViewId): void {
    this.viewsToKeepBehind.add(viewId.id);
  }
}
