/*
 * Runs ViewService with a real history, location service and screen service, and with small view
 * configs in place of features. Each test calls start with an address and a width, opens or closes
 * views, and then compares the layout with the address in the history. The groups differ mainly in
 * width: on a wide window a side view has its own slot, while on a phone it takes the main slot or
 * becomes a layer.
 */
import { runInAction } from 'mobx';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { AppHistory } from '#core/environment/app-history.ts';
import type { Environment } from '#core/environment/environment.ts';
import { currentPress } from '#core/environment/press.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import {
  EmptyViewState,
  type ScreenWidth,
  type ViewConfig,
  ViewPosition,
  type ViewState,
} from '#core/modules/view-config.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { ScreenService } from '#core/screen/screen-service.ts';
import type { AppLoadingService } from '../app-loading/app-loading-service.ts';
import { LocationService } from '../location/location-service.ts';
import { LocationToViewsMapping } from './location-to-views.ts';
import { RouteViewState, routeViewStateLoader } from './route-view-state.ts';
import { ViewService } from './view-service.ts';

/** A view state with one path item and additional data. */
class ItemState implements ViewState {
  constructor(
    readonly item?: string,
    readonly state?: unknown,
  ) {}
  /**
   * Without an item the path gets no further segment. loadItem reads that back as undefined,
   * because the first element of an empty list is undefined.
   */
  persist() {
    return { pathItems: this.item === undefined ? [] : [this.item], state: this.state };
  }
}

/**
 * The second argument of profile is an alias. An address may contain profileViewId, but it is
 * written back as profile.
 */
const ids = {
  channel: new ViewId<ItemState>('channel'),
  settings: new ViewId<RouteViewState>('settings'),
  contacts: new ViewId('contacts'),
  navigation: new ViewId('navigation'),
  quests: new ViewId('quests'),
  profile: new ViewId<ItemState>('profile', ['profileViewId']),
  app: new ViewId<ItemState>('app'),
};

const loadItem: ViewConfig<ItemState>['loadState'] = ({ pathItems, state }) => new ItemState(pathItems[0], state);
const render = () => ({ mainView: null });
/**
 * Spread first in the configs below, so that a config can replace a part of it, as settings does
 * with loadState.
 */
const side = { position: ViewPosition.Side, render, loadState: () => new EmptyViewState() };

const configs: readonly ViewConfig[] = [
  {
    viewId: ids.channel,
    position: ViewPosition.Main,
    loadState: loadItem,
    render,
    persistIndex: 0,
    autostartInBackground: true,
    // Makes channel fill the main slot when the address names no main view, so / becomes /channel
    // at width M.
    isDefault: () => true,
  },
  {
    ...side,
    viewId: ids.settings,
    loadState: routeViewStateLoader(RouteViewState),
    // The parent opens only at the widths XS and S, so closing settings leads to navigation on a
    // phone but leaves the side slot empty on a wide window.
    getParentViewId: () => ids.navigation,
  },
  { ...side, viewId: ids.contacts, getParentViewId: () => ids.navigation },
  { ...side, viewId: ids.navigation, requiredScreenWidths: ['XS', 'S'] },
  { ...side, viewId: ids.quests, persistIndex: 1, autostartInBackground: true, preventStoringAsLastId: true },
  { viewId: ids.profile, position: ViewPosition.Overlay, loadState: loadItem, render },
  { viewId: ids.app, position: ViewPosition.Overlay, loadState: loadItem, render, allowMultipleOverlays: true },
];

let history: AppHistory;
let screen: ScreenService;
let views: ViewService;

function start(pathname: string, width: ScreenWidth) {
  history = new AppHistory();
  // Must come before the service is created, which takes its first views from this address.
  // Replacing adds no entry, so the index is still 0 when a test begins.
  history.replace({ pathname });
  const nativeInterface = { addBackHandler: () => ({ dispose() {} }) };
  screen = new ScreenService({ screenOrientation: { onChange: new EventEmitter() } } as unknown as NativeShell);
  // Set before the service exists, so that the first layout is already made for this width.
  screen.setScreenWidth(width);
  views = new ViewService(
    new LocationService({ history, nativeInterface } as unknown as Environment),
    screen,
    new LocationToViewsMapping(),
    configs.map(config => ({ registerViews: registry => registry.registerView(config) })),
    { isReady: true } as AppLoadingService,
  );
}

/**
 * Only what the user sees. Views that are mounted in the background appear in mounted() instead.
 */
const shown = () => ({
  main: views.layout.getView('Main')?.id,
  side: views.layout.getView('Side')?.id,
  layers: views.layout.layers.map(view => view.id),
});
const mounted = () => ({
  main: views.layout.getPersistedViews('Main').map(view => view.id),
  side: views.layout.getPersistedViews('Side').map(view => view.id),
});

// An address with an unknown part logs a warning. The void matters: vitest calls a function
// returned from beforeEach as a cleanup, and the spy is itself a function.
beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => void vi.restoreAllMocks());

// The last column is the address after the service has tidied it. At width S there is one slot, so
// settings takes it and channel leaves the path; at L the main view is written first, whatever the
// order in the address was.
test.each<
  [address: string, width: ScreenWidth, main: string, side: string | undefined, layers: string[], written: string]
>([
  ['/', 'M', 'channel', undefined, [], '/channel'],
  ['/channel/42/settings/Account', 'M', 'channel', 'settings', [], '/channel/42/settings/Account'],
  ['/channel/42/settings/Account', 'S', 'settings', undefined, [], '/settings/Account'],
  ['/settings/channel/42', 'L', 'channel', 'settings', [], '/channel/42/settings'],
  ['/foo/channel/42', 'XL', 'channel', undefined, [], '/channel/42'],
  ['/navigation', 'M', 'channel', undefined, [], '/channel'],
  ['/navigation', 'XS', 'navigation', undefined, [], '/navigation'],
  ['/channel/42/profileViewId/7', 'M', 'channel', undefined, ['profile'], '/channel/42/profile/7'],
])('the address %s shows its views at width %s', (address, width, main, sideView, layers, written) => {
  start(address, width);
  expect(shown()).toEqual({ main, side: sideView, layers });
  expect(history.location.pathname).toBe(written);
});

describe('on a wide window', () => {
  beforeEach(() => start('/channel/42', 'L'));

  test('views open beside the chat, replace each other there, and go back', () => {
    views.openView(ids.settings);
    views.openView(ids.contacts);
    expect(shown()).toEqual({ main: 'channel', side: 'contacts', layers: [] });

    // Contacts took the place of settings, but as a history entry of its own, so one step back
    // shows settings again.
    history.goBack();
    expect(shown().side).toBe('settings');
    views.closeViewAndTryOpenParent(ids.settings);
    expect(shown()).toEqual({ main: 'channel', side: undefined, layers: [] });
  });

  test('several changes in a row are all applied', () => {
    // MobX holds back reactions until the outer action ends, so each call has to build on the
    // result of the call before it and not on an address written in between.
    runInAction(() => {
      views.openView(ids.settings);
      views.openView(ids.profile.with(() => new ItemState('7')));
      views.openView(ids.channel.with(() => new ItemState('43')));
    });
    expect(shown()).toEqual({ main: 'channel', side: 'settings', layers: ['profile'] });
    expect(history.location.pathname).toBe('/channel/43/settings/profile/7');

    runInAction(() => {
      views.closeView(ids.settings);
      views.closeView(ids.profile);
    });
    expect(history.location.pathname).toBe('/channel/43');
  });

  test('unchanged views are neither written nor rendered again', () => {
    const { layout } = views;
    // Asks for no change of state, so there must be no new history entry and the layout must stay
    // the same object.
    const channel = views.openView(ids.channel);
    expect(history.index).toBe(0);
    expect(views.layout).toBe(layout);

    views.openView(ids.settings);
    // Opening another view must reuse the channel's view object, so that it isn't rendered again.
    expect(views.layout.getView('Main')).toBe(channel);
  });

  test('a closed view reopens in its last state, even if that was changed while it was closed', () => {
    views.openView(ids.settings.with(state => state.withPath('Account')));
    views.closeView(ids.settings);
    // Changes the stored state without showing the view. The stack is then Account, Look, and the
    // path names only its top, which is why the address ends in Look.
    views.openView(
      ids.settings.with(state => state.withPath('Look')),
      { keepInBackground: true },
    );
    expect(shown().side).toBeUndefined();
    views.openView(ids.settings);
    expect(history.location.pathname).toBe('/channel/42/settings/Look');
  });

  test('several windows of an app keep their own states and are closed separately', () => {
    views.openView(ids.app.with(() => new ItemState(undefined, { appId: 'poker' })));
    const darts = views.openView(ids.app.with(() => new ItemState(undefined, { appId: 'darts' })));
    const [poker] = views.layout.overlays;
    // Views that may be open several times are kept in the history state, so the path doesn't
    // mention them.
    expect(history.location.pathname).toBe('/channel/42');
    expect(views.layout.overlays).toEqual([poker, darts]);

    // Both windows have the id app, so the right one can only be told by its own state.
    poker?.close();
    expect(views.layout.overlays).toEqual([darts]);
  });

  test('going back skips views that only redirect', () => {
    views.openView(ids.contacts);
    views.openView(ids.quests);
    views.navigateBack();
    expect(shown().side).toBe('contacts');
  });

  test('rejects an unknown view', () => {
    expect(() => views.openView(new ViewId('nowhere'))).toThrow('There is no view registered with id "nowhere"!');
  });
});

describe('on a phone', () => {
  beforeEach(() => start('/channel/42', 'XS'));

  test('shows one view and keeps the chat mounted behind it', () => {
    views.openView(ids.contacts);
    expect(shown()).toEqual({ main: 'contacts', side: undefined, layers: [] });
    // Quests is mounted although nobody opened it, because it has autostartInBackground. On a
    // phone the side views share the main slot, so the side list is empty.
    expect(mounted()).toEqual({ main: ['channel', 'quests'], side: [] });
    expect(views.isViewInBackground(ids.channel, 'Main')).toBe(true);

    views.closeViewAndTryOpenParent(ids.contacts);
    expect(shown().main).toBe('navigation');
  });

  test('a side view in the background has the same slot at every width', () => {
    views.openView(ids.quests);
    views.openView(ids.channel);
    // Widening the window must move quests to the side slot even though it is only in the
    // background.
    runInAction(() => screen.setScreenWidth('L'));
    expect(mounted()).toEqual({ main: ['channel'], side: ['quests'] });
  });

  test("a layer has its own screens and isn't part of the path until the window has room for it at the side", () => {
    views.openViewAsOverlay(ids.settings.with(state => state.withPath('Overview')));
    // The second call continues the layer's own stack, so Overview stays below Account.
    views.openViewAsOverlay(ids.settings.with(state => state.withPath('Account')));
    expect(shown()).toEqual({ main: 'channel', side: undefined, layers: ['settings'] });
    expect(history.location.pathname).toBe('/channel/42');
    expect((views.getStateForOverlay(ids.settings) as RouteViewState).stack.map(route => route.path)).toEqual([
      'Overview',
      'Account',
    ]);

    views.findViewInOverlay(ids.settings)?.close();
    expect(shown().layers).toEqual([]);
    // Closing the layer added a history entry, so going back opens it again.
    history.goBack();
    expect(shown().layers).toEqual(['settings']);

    // With room at the side, the layer becomes an ordinary side view, and its top screen Account
    // joins the path.
    runInAction(() => screen.setScreenWidth('L'));
    expect(shown()).toEqual({ main: 'channel', side: 'settings', layers: [] });
    expect(history.location.pathname).toBe('/channel/42/settings/Account');
  });

  test('layers keep their order after going back and forward', () => {
    // Settings and contacts are stored as additional overlays, while profile is part of the path.
    // Neither place alone knows the order of all three, so it has to be stored as well.
    views.openViewAsOverlay(ids.settings);
    views.openView(ids.profile);
    views.openViewAsOverlay(ids.contacts);
    expect(shown().layers).toEqual(['settings', 'profile', 'contacts']);
    views.findViewInOverlay(ids.settings)?.close();
    expect(shown().layers).toEqual(['profile', 'contacts']);
    history.goBack();
    expect(shown().layers).toEqual(['settings', 'profile', 'contacts']);
  });

  // Each row starts with settings below profile as layers over the channel. Opening settings again
  // closes only profile, while app isn't open yet and goes on top.
  test.each<[what: string, open: () => unknown, main: string, layers: string[]]>([
    ['opening a view closes the layers above it', () => views.openView(ids.quests), 'quests', []],
    ['so does opening a view that is already open', () => views.openView(ids.channel), 'channel', []],
    ['opening a lower layer closes those above it', () => views.openView(ids.settings), 'channel', ['settings']],
    ['another layer is opened on top', () => views.openView(ids.app), 'channel', ['settings', 'profile', 'app']],
  ])('after a press, %s', (_, open, main, layers) => {
    views.openViewAsOverlay(ids.settings);
    views.openView(ids.profile);
    const { index } = history;
    // Runs the opening as the answer to a press, which is what lets it close the layers above.
    currentPress().answer(open);
    expect(shown()).toEqual({ main, side: undefined, layers });
    // Opening the view and closing the layers must make one entry together, so that a single step
    // back restores both layers.
    expect(history.index).toBe(index + 1);

    history.goBack();
    open();
    // Only the first two layers are compared, because the row that opens app adds a third.
    expect(shown().layers.slice(0, 2), 'views opened without a press close no layers').toEqual(['settings', 'profile']);
  });
});
