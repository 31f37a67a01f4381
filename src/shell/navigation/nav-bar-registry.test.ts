import { expect, test, vi } from 'vitest';
import { globalAppsViewId } from '#apps/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { ViewService } from '../views/view-service.ts';
import { NavBarRegistry } from './nav-bar-registry.ts';
import { navigationViewId } from './service-ids.ts';

const ids = {
  Channels: new ViewId('channelList'),
  Chat: new ViewId('channel'),
  Messenger: new ViewId('messenger'),
  Kontakte: new ViewId('contacts'),
  Besucher: new ViewId('visitors'),
  Apps: globalAppsViewId,
  Einstellungen: new ViewId('settings'),
};
type Title = keyof typeof ids;

const entries = Object.entries(ids).map(([title, view], index): NavBarItem => {
  const category = title === 'Einstellungen' ? 'Murvels' : 'Meet';
  return { kind: 'view', title, category, view, icon: () => null, priority: -index };
});

/** Entries that are only in the menu. */
const fromMenu: readonly Title[] = ['Kontakte', 'Besucher', 'Apps'];

async function createRegistry(shown: Title, slotType: string, openApp?: string) {
  const viewConfig = {
    viewId: ids[shown],
    getParentViewId: fromMenu.includes(shown) ? () => navigationViewId : undefined,
  };
  const views = {
    visibleViews: [{ viewConfig }],
    findView: (viewId: ViewId) => (viewId.equals(ids[shown]) ? { laidoutViews: [{ position: 'Main' }] } : undefined),
    openView: vi.fn(),
    openViewAsOverlay: vi.fn(),
  };
  const favorite: NavBarItem = {
    kind: 'favorite',
    title: 'Trovania',
    category: 'Play',
    priority: -10,
    parentView: globalAppsViewId,
    onClick: vi.fn(),
  };
  const registry = new NavBarRegistry(
    [{ getItems: () => [favorite, ...entries] }],
    views as unknown as ViewService,
    { isStackedLayout: true } as ScreenService,
    { navIconSlot: slotType, setNavIconSlot: () => {} },
    {} as FirebaseAnalyticsService,
    { getEntry: () => ({ get: () => undefined, set: () => {}, reset: () => {} }) } as unknown as LocalStorage,
    { format: () => 'Menü' } as unknown as I18n,
    { activeHappyHour: undefined },
    async () => ({ app: openApp ? { title: openApp, updateEvergreenData: () => {} } : undefined }),
    { currentUser: undefined },
  );
  await Promise.resolve(); // lets the service of the apps load
  return { registry, views, favorite };
}

test.each<[shown: Title, slotType: string, active: string, openApp?: string]>([
  ['Messenger', 'Kontakte', 'Messenger'],
  ['Besucher', 'Kontakte', 'Menü'],
  ['Besucher', 'Besucher', 'Besucher'],
  ['Besucher', 'dynamic', ''],
  ['Apps', 'Kontakte', 'Menü', 'Trovania'],
  ['Apps', 'Apps', 'Apps', 'Trovania'],
])('with %s open and %s next to the menu, "%s" is active', async (shown, slotType, active, openApp) => {
  const { registry } = await createRegistry(shown, slotType, openApp);
  const marked = registry.getBottomItems().filter(item => item.active);
  expect(marked.map(({ title }) => title).join()).toBe(active);
});

test("only entries that aren't in the bar anyway can take the slot next to the menu", async () => {
  const { registry, views } = await createRegistry('Chat', 'dynamic');
  const press = (title: string) =>
    Object.values(registry.getCategorizedItems('menu'))
      .flat()
      .find(item => item.title === title)!
      .onClick();
  const besideMenu = () => registry.getBottomItems()[3]?.title;

  press('Besucher');
  expect(besideMenu()).toBe('Besucher');
  press('Messenger');
  press('Einstellungen');
  expect(besideMenu()).toBe('Besucher');
  expect(views.openViewAsOverlay).toHaveBeenCalledWith(ids.Einstellungen);
});

test("pressing a favourite that is already open doesn't restart it", async () => {
  const { registry, views, favorite } = await createRegistry('Chat', 'Trovania', 'Trovania');
  registry.getBottomItems()[3]!.onClick();
  expect(views.openView).toHaveBeenCalledWith(globalAppsViewId);
  expect(favorite.onClick).not.toHaveBeenCalled();
});
