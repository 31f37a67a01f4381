import { expect, test, vi } from 'vitest';
import { $EngagementAppView, $EvergreenDataService } from '#apps/service-ids.ts';
import { getCurrentUserNick } from '#connection/operations/user-data.ts';
import { $PromotionService } from '#engagement/promotion/service-ids.ts';
import { $ProfileNavigationService, $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { $CommandWithoutChannelService, $PushNotificationsService, $ViewService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $DashboardService, $JoinChannelService } from '../service-ids.ts';
import { DashboardService } from './dashboard-service.ts';
import { ShownTipsModel } from './shown-tips-model.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

interface Scene {
  readonly age?: number;
  readonly hoursHere?: number;
  readonly murvelAmount?: number;
  readonly hasPicture?: boolean;
  readonly loyalty?: string;
  readonly happyHourEndsIn?: number;
  readonly push?: 'undecided' | 'denied';
  readonly badge?: string;
  readonly finished?: string;
}

async function startDashboard(scene: Scene = {}) {
  const { age = 17, hoursHere = 100, murvelAmount = 10, hasPicture = true, loyalty = 'NONE' } = scene;
  const { connection, make, pass, provide } = startTestClient();
  const finished = scene.finished?.split(' ') ?? [];
  localStorage.setItem('finishedDashboardTips', JSON.stringify(finished));
  connection.answer(getCurrentUserNick, {
    id: '1',
    age,
    murvelAmount,
    dateOfRegistration: String(Date.now() - hoursHere * HOUR),
    profilePicture: { exists: hasPicture },
  });
  const endTimestamp = String(Date.now() + (scene.happyHourEndsIn ?? -1));
  const views = { openViewAsOverlay: vi.fn() };
  provide($PromotionService, { activeHappyHour: { endTimestamp } as never });
  provide($PushNotificationsService, { status: scene.push ?? 'denied' });
  provide($EngagementAppView, { badgeCount: scene.badge });
  provide($EvergreenDataService, { data: { loyalty: { card: loyalty } } as never });
  provide($CommandWithoutChannelService, { invokeCommand: vi.fn(async () => 'SendSlashCommandSuccess' as const) });
  provide($ViewService, views as never);
  provide($JoinChannelService, {});
  provide($ProfileNavigationService, {});
  provide($ProfilePictureUploadService, {});
  const dashboard = make(DashboardService);
  provide($DashboardService, dashboard);
  await pass(0);
  const shown = make(ShownTipsModel);
  return { dashboard, shown, views, pass, ids: () => shown.tips.map(({ id }) => id).join(' ') };
}

/** The tips that every member sees until they have followed or closed them. */
const introductions = 'openQuests completeProfile openSettings picoraIntro playTrovania openAppsAndGames';

test.each<[string, Scene, string]>([
  ['a member without urgent tips', {}, 'openQuests completeProfile'],
  [
    'a happy hour, and no picture',
    { happyHourEndsIn: MINUTE, hasPicture: false },
    'runningHappyHour uploadProfilePhoto',
  ],
  ['an expired happy hour', { happyHourEndsIn: -MINUTE }, 'openQuests completeProfile'],
  ['points at risk', { loyalty: 'POINT_LOSS' }, 'loyaltySystemPointLossWarning openQuests'],
  ['an adult after a day', { age: 18, hoursHere: 25, finished: introductions }, 'enterQuorvan enterPellix'],
  ['an adult on day one', { age: 18, hoursHere: 23, finished: introductions }, 'openSmileyExchange openContactFilter'],
  ['only a few Murvels', { murvelAmount: 9, finished: introductions }, 'lowMurvel openSmileyExchange'],
  [
    'a reward',
    { badge: '1', finished: `${introductions} openSmileyExchange` },
    'pickUpCompletedQuest openContactFilter',
  ],
  ['no decision on push', { push: 'undecided', finished: introductions }, 'allowNotifications openSmileyExchange'],
])('shows the right tips for %s', async (_case, scene, expected) => {
  const { ids } = await startDashboard(scene);
  expect(ids()).toBe(expected);
});

test('a followed tip disappears after a moment, a closed one at once', async () => {
  const { shown, views, pass, ids } = await startDashboard();
  shown.follow(shown.tips[0]!);
  expect(views.openViewAsOverlay).toHaveBeenCalledOnce();
  await pass(1499);
  expect(ids()).toBe('openQuests completeProfile');
  await pass(1);
  expect(ids()).toBe('completeProfile openSettings');
  shown.hide(shown.tips[0]!);
  expect(ids()).toBe('openSettings picoraIntro');
  expect(localStorage.getItem('finishedDashboardTips')).toBe('["openQuests","completeProfile"]');
});

test('urgent tips come back with the next login', async () => {
  const { shown, ids } = await startDashboard({ murvelAmount: 0, finished: introductions });
  shown.hide(shown.tips[0]!);
  expect(ids()).toBe('openSmileyExchange openContactFilter');
  expect(localStorage.getItem('finishedDashboardTips')).not.toContain('lowMurvel');
});
