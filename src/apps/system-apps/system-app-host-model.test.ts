import { expect, test } from 'vitest';
import type { ViewId } from '#core/modules/view-id.ts';
import type { RouteViewState } from '#shell/views/route-view-state.ts';
import type { CustomPositionAppViewer } from '../viewers/custom-position-app-viewer.ts';
import { SystemAppHostModel, type SystemAppHostProps } from './system-app-host-model.ts';

const layer = { close() {} };
const viewId = {} as ViewId<RouteViewState>;

test.each<[place: string, props: Partial<SystemAppHostProps>, appId: string]>([
  ['a view', { viewId }, 'Abos'],
  ['a layer', { viewId, overlay: layer }, 'Abos:overlay'],
  ['a page in a layer', { viewType: 'subpath', overlay: layer }, 'Abos:overlay'],
  [
    'a layer, by a command that says so',
    { viewId, overlay: layer, customSlashCommand: '/abos :overlay' },
    'Abos:overlay',
  ],
  ['a layer, by a command that can not say so', { viewId, overlay: layer, customSlashCommand: '/abos' }, 'Abos'],
])('in %s the host waits for the app that the service will open', (_place, props, appId) => {
  const places = { getApp: (id: string) => id, isLatestHost: () => true } as unknown as CustomPositionAppViewer;
  const unused = undefined as never;
  const model = new SystemAppHostModel(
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
  expect(model.app).toBe(appId);
});
