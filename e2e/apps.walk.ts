import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { SendSlashCommandDocument } from '../src/connection/operations/session.generated.ts';
import { atRest, desktop, expect, logIn, phone, test } from './walk.ts';

const appWindow = (page: Page, name: string) => page.getByRole('dialog', { name });
const appPage = (page: Page, name: string) => page.frameLocator(`iframe[title="${name}"]`);

const openApp = (control: ControlClient, appId: string) =>
  control.act('Anna', SendSlashCommandDocument, { event: { command: `/opensystemapp ${appId}` } });
const closeApp = (control: ControlClient, appId: string) =>
  control.order('push', { to: 'Anna', field: 'appEvent', event: { __typename: 'AppClosedEvent', appId } });

/** The apps that the service was told to be closed. */
async function closedApps(control: ControlClient) {
  const told = await control.order('received', {});
  return told
    .filter(({ operation }) => operation === 'SendAppControlPlaneEvent')
    .map(({ variables }) => (variables as { event: { appId: string } }).event.appId);
}

/** Quests and overview run from the login on: once their pages are there, only the walk opens others. */
async function enter(page: Page) {
  await logIn(page);
  for (const name of ['Quests', 'Apps und Spiele'])
    await expect(appPage(page, name).getByRole('heading')).toBeAttached();
  await page.waitForLoadState('networkidle');
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an app keeps what was typed, whatever happens around it', async ({ page, control }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeVisible();
    await openApp(control, 'NickSwitchApp');
    const nick = appPage(page, 'Nickname ändern').getByRole('textbox');
    await nick.fill('Annabell');

    await closeApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toHaveCount(0);
    await page.emulateMedia({ colorScheme: 'dark' });
    await expect(appPage(page, 'Nickname ändern').locator('html')).toHaveClass('dark');
    await appPage(page, 'Nickname ändern').getByRole('button', { name: 'Umbenennen' }).click();
    await expect(appPage(page, 'Nickname ändern').getByRole('status')).toContainText('kannst du leider nicht bekommen');
    await expect(nick).toHaveValue('Annabell');
  });

  test('every way out of a window ends its app', async ({ page, control }) => {
    await enter(page);
    const waysOut = {
      Escape: () => page.keyboard.press('Escape'),
      'a press beside it': () => page.mouse.click(5, 450),
      "the page's own button": () =>
        appPage(page, 'Hilfe').getByRole('button', { name: 'Schließen', exact: true }).click(),
      'the way back': () => page.goBack(),
    };
    for (const [name, leave] of Object.entries(waysOut)) {
      await test.step(name, async () => {
        await openApp(control, 'HelpCenterApp');
        await expect(appPage(page, 'Hilfe').getByText('Antworten')).toBeVisible();
        await atRest(page.locator('iframe[title="Hilfe"]'));
        const before = await closedApps(control);
        await leave();
        await expect(appWindow(page, 'Hilfe')).toHaveCount(0);
        await expect.poll(() => closedApps(control)).toEqual([...before, 'HelpCenterApp']);
      });
    }
  });

  test('the address of a window that is gone leads to what lay below it', async ({ page, control }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeVisible();
    await page.reload();
    await page.getByRole('button', { name: 'Einstellungen' }).click();
    await expect(page.locator('[data-test-id="view-settings"]')).toBeVisible();
    await expect(appWindow(page, 'Melden')).toHaveCount(0);
  });

  test('an app that two screens show one after the other is there again on the way back', async ({ page }) => {
    await enter(page);
    const field = page.getByRole('textbox');
    const access = page.frameLocator('iframe[title="Murvel-Zugriff"]').getByRole('heading');
    for (const channel of ['Quorvan', 'Pellix']) {
      await field.click();
      await page.keyboard.type(`/murvelzugriff ${channel}`);
      await page.keyboard.press('Enter');
      await expect(access).toBeInViewport();
    }
    await page.goBack();
    await expect(access).toBeInViewport();
    await expect(page.locator('iframe[title="Murvel-Zugriff"]')).toHaveCount(1);
  });

  test('the smiley trade opens again after it was closed', async ({ page }) => {
    await enter(page);
    const entry = (name: string) => page.getByRole('navigation').getByRole('button', { name });
    await entry('Smiley-Börse').click();
    await appPage(page, 'Smiley-Börse').getByRole('button', { name: 'Schließen', exact: true }).click();
    await expect(page.locator('iframe[title="Smiley-Börse"]')).toHaveCount(0);
    await entry('Smiley-Börse').click();
    await appPage(page, 'Smiley-Börse').getByText(':koch:').click();
    await expect(page.getByRole('alert')).toHaveText('Dein Gebot ist notiert.');
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a window fills the screen, and the quests count their rewards', async ({ page, control }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeInViewport({ ratio: 1 });
    expect(await appWindow(page, 'Melden').boundingBox()).toMatchObject({ width: 390, height: 844 });
    await appPage(page, 'Melden').getByRole('button', { name: 'Schließen' }).click();
    await openApp(control, 'trovania');
    await expect(appPage(page, 'Trovania').getByText('Flaschenpost')).toBeVisible();
    await appWindow(page, 'Trovania').getByRole('button', { name: 'Ansicht schließen' }).click();
    await expect(appWindow(page, 'Trovania')).toHaveCount(0);
    await expect.poll(() => closedApps(control)).toContain('trovania');

    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    const menu = page.locator('[data-test-id="view-navigation"]');
    await menu.getByRole('button', { name: /^Quests/ }).click();
    await appPage(page, 'Quests').getByRole('button', { name: 'Plaudertasche' }).click();
    await expect(page.getByRole('alert')).toContainText('Du hast 3 Sterne erhalten.');
    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    await expect(menu.getByRole('button', { name: /^Quests/ })).toHaveText('Quests1');
  });

  test('an app that the service refuses leaves a way out, and another try', async ({
    page,
    control,
    expectedErrors,
  }) => {
    expectedErrors.push(/503/);
    await enter(page);
    await control.order('fault', { operation: 'SendSlashCommand', status: 503, times: 1 });
    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    const menu = page.locator('[data-test-id="view-navigation"]');
    await menu.getByRole('button', { name: 'Smiley-Börse' }).click();
    await page.getByRole('button', { name: 'Erneut versuchen' }).click();
    await appPage(page, 'Smiley-Börse').getByRole('button', { name: 'Schließen', exact: true }).click();

    await control.order('fault', { operation: 'SendSlashCommand', status: 503, times: 1 });
    await menu.getByRole('button', { name: 'Smiley-Börse' }).click();
    await expect(page.getByRole('button', { name: 'Erneut versuchen' })).toBeVisible();
    await page.getByRole('button', { name: 'Ansicht schließen' }).click();
    await expect(menu).toBeVisible();
  });
});
