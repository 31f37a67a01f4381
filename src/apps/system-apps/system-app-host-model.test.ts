/*
 * Tests which app id a host waits for, and that a replaced host keeps its hands off the app. The
 * hosts are only constructed, never mounted, so requests and reactions don't run by themselves.
 */
import { expect, test, vi } from 'vitest';
import type { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { CustomPositionAppViewer } from '../viewers/custom-position-app-viewer.ts';
import { SystemAppHostModel, type SystemAppHostProps } from './system-app-host-model.ts';

const layer = { close() {} };
/**
 * An empty object is enough, as these tests only need the id to be present.
 */
const viewId = {} as ViewId<RouteViewState>;

/**
 * Services passed as `unused` are undefined. A test that reaches code calling one of them would
 * throw.
 */
function createHost(places: CustomPositionAppViewer, props: Partial<SystemAppHostProps>) {
  const unused = undefined as never;
  return new SystemAppHostModel(
    { appId: 'Abos', overlay: null, ...props },
    unused,
    places,
    unused,
    unused,
    unused,
    unused,
    unused,
    unused,
    unused,
    unused,
  );
}

// The case without a view needs the type 'subpath', since the default type 'router' would make the
// constructor throw.
test.each<[place: string, props: Partial<SystemAppHostProps>, appId: string]>([
  ['a view', { viewId }, 'Abos'],
  ['a layer', { viewId, overlay: layer }, 'Abos:overlay'],
  ['a page in a layer', { viewType: 'subpath', overlay: layer }, 'Abos:overlay'],
  [
    'a layer, opened by a command for layers',
    { viewId, overlay: layer, customSlashCommand: '/abos :overlay' },
    'Abos:overlay',
  ],
  ['a layer, opened by a command without that option', { viewId, overlay: layer, customSlashCommand: '/abos' }, 'Abos'],
])('in %s, the host waits for the id of the app that the service opens', (_place, props, appId) => {
  // `getApp` returns the id it is asked for, so `host.app` reveals the id that the host has
  // chosen.
  const places = { getApp: (id: string) => id, isLatestHost: () => true } as unknown as CustomPositionAppViewer;
  expect(createHost(places, props).app).toBe(appId);
});

// The second `addHost` makes the first host outdated. `openApp` then returns before its first
// `await`, so the check can follow at once.
test('a host whose app is shown by a later one leaves it open', () => {
  const places = new CustomPositionAppViewer({ logEvent() {} } as never);
  const host = createHost(places, { viewId });
  places.addHost('Abos', host);
  places.addHost('Abos', {});
  const close = vi.fn();
  places.addApp({ appId: 'Abos', close } as unknown as AppInstance);
  host.openApp();
  expect(close).not.toHaveBeenCalled();
});
