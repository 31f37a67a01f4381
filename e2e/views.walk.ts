import type { Page } from '@playwright/test';
import { putFinger } from './finger.ts';
import { openSettings } from './open-settings.ts';
import { desktop, expect, landing, logIn, phone, test } from './walk.ts';

const view = (page: Page, name: string) => page.locator(`[data-test-id="view-${name}"]`);
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** The button of the device, not the browser's. */
const pressBack = (page: Page) => page.evaluate(() => postMessage({ shell: 'event', name: 'app.onBackButton' }));
/** One of the screens that a view or a layer shows above each other. */
const screen = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a layer has the keyboard to itself, and gives the focus back', async ({ page }) => {
    await logIn(page);
    const layer = page.locator('.Mur-ViewLayer');
    await button(page, 'Eigenes Profil').press('Enter');
    await expect(layer.getByRole('button').first()).toBeVisible();
    for (let press = 0; press < 4; press++) {
      await page.keyboard.press('Tab');
      await expect(page.locator('nav :focus, [data-test-id^="view-"] :focus')).toHaveCount(0);
    }
    await page.keyboard.press('Escape');
    await expect(layer).toHaveCount(0);
    await expect(button(page, 'Eigenes Profil')).toBeFocused();
  });

  test('the way back shows something else at each step', async ({ page }) => {
    await logIn(page);
    await button(page, 'Einstellungen').click();
    const overview = screen(page, 'Einstellungen');
    const pages = ['Sounds', 'Privatsphäre', 'Sounds'];
    for (const name of pages) {
      await overview.getByRole('button', { name }).click();
      await expect(screen(page, name)).toBeVisible();
    }
    for (const name of pages.slice(0, -1).reverse()) {
      await page.goBack();
      await expect(screen(page, name)).toBeVisible();
    }
    await page.goBack();
    await expect(screen(page, 'Sounds')).toHaveCount(0);
    await expect(overview).toBeVisible();
  });

  test('apps that wait behind other views don’t load again, whatever the window does', async ({ page }) => {
    await logIn(page);
    for (const name of ['Quests', 'Apps und Spiele']) {
      await expect(page.frameLocator(`iframe[title="${name}"]`).getByRole('heading').first()).toBeAttached();
    }
    const loaded: string[] = [];
    page.on('framenavigated', frame => frame.parentFrame() && loaded.push(frame.url()));
    await button(page, /^Quests/).click();
    await expect(view(page, 'engagement')).toBeVisible();
    await button(page, 'Einstellungen').click();
    await page.setViewportSize(phone.viewport);
    await expect(view(page, 'channel')).toBeHidden();
    await page.goBack();
    await expect(view(page, 'engagement')).toBeVisible();
    await page.setViewportSize(desktop.viewport);
    await expect(view(page, 'channel')).toBeVisible();
    expect(loaded).toEqual([]);
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('back and forward go through screens and layers, also over a reload', async ({ page }) => {
    await logIn(page);
    await button(page, /^Menü/).click();
    await button(page, 'Einstellungen').click();
    await button(page, 'Darstellung').click();
    await expect(screen(page, 'Darstellung')).toBeVisible();
    await page.reload();
    await expect(screen(page, 'Darstellung')).toBeVisible();
    await page.goBack();
    await expect(screen(page, 'Einstellungen')).toBeVisible();
    await page.goBack();
    await expect(screen(page, 'Einstellungen')).toHaveCount(0);
    await expect(view(page, 'navigation')).toBeVisible();
    await page.goForward();
    await expect(screen(page, 'Einstellungen')).toBeVisible();

    await page.setViewportSize(desktop.viewport);
    await expect(view(page, 'settings')).toBeVisible();
    await expect(view(page, 'channel')).toBeVisible();
  });

  test('a layer that springs back is caught where it is, and follows the next finger', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Darstellung');
    const layer = screen(page, 'Darstellung');
    const top = async () => (await layer.boundingBox())!.y;
    await expect.poll(top).toBe(0);
    const first = await putFinger(page, 200, 20);
    await first.move(0, 80);
    await first.lift();
    await page.evaluate(() => {
      for (const animation of document.getAnimations()) animation.pause();
    });
    const caughtAt = await top();
    expect(caughtAt).toBeGreaterThan(20);

    const second = await putFinger(page, 200, caughtAt + 30);
    await second.move(0, 50);
    expect(await top()).toBeGreaterThan(caughtAt + 20);
    await second.lift();
    await expect.poll(top).toBe(0);
  });

  test('its back button closes what lies on top, and leaves the rest', async ({ page, control }) => {
    await control.order('life', { answers: false, bustle: false });
    await logIn(page, 'Anna', '/?shell=android');
    await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Hast du kurz Zeit?' });
    await page.locator('.Mur-NotificationCard').click();
    const miniChat = page.getByRole('dialog', { name: 'Mini-Chat' });
    await miniChat.getByRole('button', { name: 'Profil öffnen' }).click();
    const profile = page.locator('.Mur-ViewLayer');
    await expect(profile).toBeVisible();

    await pressBack(page);
    await expect(profile).toHaveCount(0);
    await expect(miniChat).toBeVisible();
    await pressBack(page);
    await expect(miniChat).toHaveCount(0);
    await expect(view(page, 'channel')).toBeVisible();
  });

  test('its back button goes through the registration, whoever was there before', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await button(page, /^Menü/).click();
    await button(page, 'Abmelden').click();
    const questions = landing(page);
    await questions.getByRole('link', { name: 'Registrieren' }).click();
    await questions.getByRole('button', { name: 'Chatten' }).click();
    await expect(questions.getByRole('button', { name: 'Chatten' })).toHaveCount(0);
    await pressBack(page);
    await expect(questions.getByRole('button', { name: 'Chatten' })).toBeVisible();
  });
});
