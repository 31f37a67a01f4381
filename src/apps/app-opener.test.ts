/*
 * Checks which viewer ends up holding an app after a single `openApp` call, using the real opener,
 * sidebar service and viewers on top of a fake view service. The fake records requested view ids
 * in a shared set and answers visibility questions from it, so a view opened during a call counts
 * as visible later in that call. The table covers placement by display kind, app id and situation.
 * The last test covers an app that waits until its view has a host.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { ClientInfoStore } from '#connection/client-info/client-info-store.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { ViewId, ViewOpenRequest } from '#core/modules/view-id.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { AppOpener } from './app-opener.ts';
import type { AppOpenEvent } from './bridge/app-data.ts';
import type { AppInstanceCallbacks } from './bridge/app-instance.ts';
import { appViewId, globalAppsViewId, smileyTradeViewId } from './service-ids.ts';
import { SidebarAppService } from './sidebar-app-service.ts';
import { ChannelAppViewer } from './viewers/channel-app-viewer.ts';
import { ChannelBackgroundAppViewer } from './viewers/channel-background-app-viewer.ts';
import { CustomPositionAppViewer } from './viewers/custom-position-app-viewer.ts';
import { GlobalAppsAppViewer } from './viewers/global-apps-app-viewer.ts';
import { ModalAppViewer } from './viewers/modal-app-viewer.ts';

/**
 * Ids stay here until the next test starts, even after `close`, so the set tells which views were
 * requested, not which are still shown.
 */
const openViews = new Set<string>();
const screen = { isStackedLayout: false };
const open = (request: ViewId | ViewOpenRequest) => {
  openViews.add('viewId' in request ? request.viewId.id : request.id);
  return { close: () => {} };
};
const views = {
  visibleViews: [],
  openView: open,
  // Leaves no trace in `openViews`, so the assertions on that set see only views opened through
  // `openView`.
  openViewInBackground: () => {},
  isViewVisibleOrPending: ({ id }: ViewId) => openViews.has(id),
  isViewInOverlay: () => false,
} as unknown as ViewService;

let opener: AppOpener;
let places: CustomPositionAppViewer;
let sidebarApps: SidebarAppService;

// Viewers keep their apps and registered hosts, and the opener keeps its mark for the next global
// app, so each test gets new ones. `screen` is shared, which is why each table row sets its layout
// again.
beforeEach(() => {
  openViews.clear();
  const analytics = { logEvent: () => {} } as unknown as FirebaseAnalyticsService;
  places = new CustomPositionAppViewer(analytics);
  sidebarApps = new SidebarAppService(views);
  opener = new AppOpener(
    { currentUser: { nick: 'Anna' } } as UserService,
    { clientVersion: '1.0.0' } as unknown as ClientInfoStore,
    screen as ScreenService,
    views,
    sidebarApps,
    places,
    new GlobalAppsAppViewer(views),
    new ModalAppViewer(views, analytics),
    new ChannelBackgroundAppViewer(),
    new ChannelAppViewer(analytics),
  );
});

const openApp = (appId: string, display: string) => {
  const event = { appId, loaderUrl: 'https://apps.test/?app', display: { __typename: `AppDisplay${display}` } };
  const callbacks: Partial<AppInstanceCallbacks> = { onAppClose: removeApp, sendControlPlaneEvent: () => {} };
  opener.openApp(event as AppOpenEvent, callbacks as AppInstanceCallbacks);
};
const removeApp = (appId: string) => {
  for (const viewer of opener.appViewers) viewer.removeApp(appId);
};
/**
 * The names follow the order of `opener.appViewers` and must change with it. All matches are
 * returned, so an app held by two viewers fails the comparison with a single place.
 */
const placesOf = (appId: string) => {
  const names = ['part of the client', 'games view', 'window', 'behind the chat', 'drawer'];
  return names.filter((_, index) => opener.appViewers[index]?.getApp(appId));
};

interface Situation {
  readonly isPhone?: boolean;
  readonly isGamesViewOpen?: boolean;
  readonly isAnnounced?: boolean;
  readonly isHosted?: boolean;
}

// For example, an announced `Popup` on a wide screen is global, so the opener requests the games
// view, finds it visible and places the app there. On a phone, `trovania` is global too, but the
// view isn't requested, so the app lands in a window unless that view was already open.
test.each<[display: string, appId: string, place: string, situation: Situation]>([
  ['Scaled', 'dice', 'drawer', {}],
  ['Headerbar', 'dice', 'drawer', { isGamesViewOpen: true }],
  ['ChannelBackground', 'dice', 'behind the chat', {}],
  ['Popup', 'dice', 'window', { isGamesViewOpen: true }],
  ['Popup', 'dice', 'games view', { isAnnounced: true }],
  ['Popup', 'dice', 'part of the client', { isHosted: true, isAnnounced: true }],
  ['Sidebar', 'dice', 'games view', {}],
  ['Sidebar', 'dice', 'window', { isPhone: true }],
  ['Scaled', 'trovania', 'games view', {}],
  ['Scaled', 'trovania', 'window', { isPhone: true }],
  ['Scaled', 'trovania', 'games view', { isPhone: true, isGamesViewOpen: true }],
  ['Sidebar', 'globalAppOverview', 'window', {}],
])('%s app "%s" opens in the %s, given %o', (display, appId, place, situation) => {
  screen.isStackedLayout = situation.isPhone ?? false;
  opener.nextAppIsGlobal = situation.isAnnounced ?? false;
  if (situation.isGamesViewOpen) openViews.add(globalAppsViewId.id);
  // Has to come before `openApp`, which picks the viewer during the call.
  if (situation.isHosted) places.registerApp(appId);
  openApp(appId, display);
  expect(placesOf(appId)).toEqual([place]);
  expect(openViews.has(globalAppsViewId.id)).toBe(place === 'games view' || !!situation.isGamesViewOpen);
  // an app requested by the client itself doesn't use up the mark for the next global app
  expect(opener.nextAppIsGlobal).toBe(!!situation.isHosted);
});

test('the smiley exchange opens when its view is ready, and only once after several requests', () => {
  vi.stubGlobal('document', {});
  vi.stubGlobal('HTMLElement', class {});
  openApp('SmileyAuctionApp', 'Sidebar');
  openApp('SmileyAuctionApp', 'Sidebar');
  // Being a set, this shows which view was requested, but not how often.
  expect([...openViews]).toEqual([smileyTradeViewId.id]);
  expect(placesOf('SmileyAuctionApp')).toEqual([]);

  // The host comes first, because the viewer is chosen only when the waiting request is released.
  places.registerApp('SmileyAuctionApp');
  sidebarApps.openPendingSidebarApp('SmileyAuctionApp');
  sidebarApps.openPendingSidebarApp('SmileyAuctionApp');
  expect(placesOf('SmileyAuctionApp')).toEqual(['part of the client']);
  // With a host registered and no request waiting, this one skips the sidebar service and goes
  // straight to the host.
  openApp('SmileyAuctionApp', 'Sidebar');
  expect(placesOf('SmileyAuctionApp')).toEqual(['part of the client']);
  expect(openViews.has(appViewId.id)).toBe(false);
});
