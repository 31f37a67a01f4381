import type { Page } from '@playwright/test';
import type { ShellMessage } from '#core/native/simulated-shell.ts';
import { atRest, entry, expect, landing, logIn, phone, test, view } from './walk.ts';

test.use(phone);

const menu = (page: Page) => view(page, 'navigation');

declare global {
  interface Window {
    adCalls?: string[];
  }
}

/** Records the calls to the ad kit of the mobile app. Returns a function that reads them, in order. */
async function recordAdCalls(page: Page) {
  await page.addInitScript(() => {
    const calls: string[] = [];
    window.adCalls = calls;
    window.addEventListener('message', ({ data }: MessageEvent<ShellMessage | undefined>) => {
      if (data?.shell === 'call' && data.name.startsWith('ads.'))
        calls.push([data.name.slice(4), ...data.args].join(' '));
    });
  });
  return () => page.evaluate(() => window.adCalls ?? []);
}

test('the mobile app shows ads until the member has Plus', async ({ page, control }) => {
  await control.order('member', { nick: 'Anna', change: { isAdFree: false } });
  const readCalls = await recordAdCalls(page);
  await logIn(page, 'Anna', '/?shell=android');
  await entry(page, 'Menü').click();
  await expect(menu(page).getByText('Anzeige')).toBeVisible();
  await expect.poll(readCalls).toContain('addPlacementToView Mv3MoreBanner');
  await expect.poll(readCalls).toContain('createPlacement Mv3MacrosheetBanner Banner300x250');
  const calls = await readCalls();
  const setUp = ['setDebugEnabled false', 'muteVideoAds true', 'setPublisherProvidedId'];
  const order = [...setUp, 'createPlacement AndroidLegacyInterstitial Fullscreen'];
  const places = order.map(start => calls.findIndex(call => call.startsWith(start)));
  expect(places).toEqual(places.toSorted((a, b) => a - b));
  expect(places).not.toContain(-1);
  expect(calls.filter(call => /^(add|set|reload)\w+ Mv3MoreBanner/.test(call))).toEqual([
    'addPlacementToView Mv3MoreBanner',
    'setPlacementAlignment Mv3MoreBanner TopCenter',
    'setPlacementContentGravity Mv3MoreBanner Center',
    'reloadPlacementForced Mv3MoreBanner true',
  ]);

  await menu(page).getByText('Werbung entfernen').click();
  await expect.poll(async () => (await readCalls()).at(-1)).toBe('removePlacementFromView Mv3MoreBanner');
  const shop = page.locator('iframe[src*="MurvelsPlusShopApp"]');
  await atRest(shop);
  await shop.contentFrame().getByRole('button', { name: 'Einen Monat schenken lassen' }).click();
  await expect(menu(page).getByText('Anzeige')).toBeHidden();
});

test('a logout shows a full-screen ad', async ({ page, control }) => {
  await control.order('member', { nick: 'Anna', change: { isAdFree: false } });
  const readCalls = await recordAdCalls(page);
  await logIn(page, 'Anna', '/?shell=ios');
  await entry(page, 'Menü').click();
  await expect(menu(page).getByText('Anzeige')).toBeVisible();
  await menu(page).getByRole('button', { name: 'Abmelden' }).click();
  await expect(landing(page).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();
  expect(await readCalls()).toContain('showPlacement iOSFullscreenDefault');
});

test('the website has neither ads nor gaps for them', async ({ page, control }) => {
  await control.order('member', { nick: 'Anna', change: { isAdFree: false } });
  await logIn(page);
  await entry(page, 'Menü').click();
  await expect(menu(page).getByText('Anna', { exact: true })).toBeInViewport();
  expect((await menu(page).getByText('Anna', { exact: true }).boundingBox())!.y).toBeLessThan(72);
  await menu(page).getByRole('button', { name: 'Einstellungen' }).click();
  await expect(page.getByText('Kontaktfilter')).toBeVisible();
  await expect(page.getByText(/Anzeige$|Werbung/)).toHaveCount(0);
});
