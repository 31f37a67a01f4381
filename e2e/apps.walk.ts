/*
 * Checks apps that open in a window of their own above the client: what survives while they are
 * open, how they end, and what happens if opening fails. `openApp` and `closeApp` work through the
 * service, so a window appears or disappears some time after they return, and the walks wait for
 * it. `closedApps` gives the other side, the apps that the service was told are closed. The window
 * belongs to the client's page, but its content lies in a frame and is reached with `appPage`.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { SendSlashCommandDocument } from '../src/connection/operations/session.generated.ts';
import {
  appPage,
  atRest,
  closedApps,
  desktop,
  entry,
  expect,
  layer,
  logIn,
  phone,
  pressInApp,
  test,
  view,
} from './walk.ts';

const appWindow = (page: Page, name: string) => page.getByRole('dialog', { name });

/**
 * Sends the command for Anna from outside the browser, so the page must be logged in as her. The
 * walk doesn't depend on a button or text field that an open window might cover.
 */
const openApp = (control: ControlClient, appId: string) =>
  control.act('Anna', SendSlashCommandDocument, { event: { command: `/opensystemapp ${appId}` } });
/**
 * Closes an app from the side of the service, without any action by the member.
 */
const closeApp = (control: ControlClient, appId: string) =>
  control.order('push', { to: 'Anna', field: 'appEvent', event: { __typename: 'AppClosedEvent', appId } });

/** Logs in and waits for the two apps that start with the client. All others are opened by the walk. */
async function enter(page: Page) {
  await logIn(page);
  // Both apps run in the background at first, so their headings can be attached but not visible.
  for (const name of ['Quests', 'Apps und Spiele'])
    await expect(appPage(page, name).getByRole('heading')).toBeAttached();
  await page.waitForLoadState('networkidle');
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an app keeps typed text when another app closes or the theme changes', async ({ page, control }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeVisible();
    await openApp(control, 'NickSwitchApp');
    const nick = appPage(page, 'Nickname ändern').getByRole('textbox');
    await nick.fill('Annabell');

    // The app that was opened first is removed from under the second. If the client rebuilt the
    // remaining frame, the typed name would be lost.
    await closeApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toHaveCount(0);
    // The open app must take over the new theme in its running document, since a reload would
    // empty the field.
    await page.emulateMedia({ colorScheme: 'dark' });
    await expect(appPage(page, 'Nickname ändern').locator('html')).toHaveClass('dark');
    // The service refuses this name. The refusal is shown inside the app and must leave the text
    // in place for another try.
    await pressInApp(page, 'Nickname ändern', 'Umbenennen');
    await expect(appPage(page, 'Nickname ändern').getByRole('status')).toContainText('kannst du leider nicht bekommen');
    await expect(nick).toHaveValue('Annabell');
  });

  test('an app ends when its window is closed, by any means', async ({ page, control }) => {
    await enter(page);
    // The keys become the names of the steps in the report. The click outside goes to a point 5
    // pixels from the left edge of the layer, beside the window.
    const waysOut = {
      Escape: () => page.keyboard.press('Escape'),
      'a click outside': () =>
        layer(page)
          .getByRole('group')
          .first()
          .click({ position: { x: 5, y: 450 } }),
      "the app's own button": () => pressInApp(page, 'Hilfe', 'Schließen'),
      'the browser’s back button': () => page.goBack(),
    };
    for (const [name, leave] of Object.entries(waysOut)) {
      await test.step(name, async () => {
        await openApp(control, 'HelpCenterApp');
        await expect(appPage(page, 'Hilfe').getByText('Antworten')).toBeVisible();
        await atRest(page.locator('iframe[title="Hilfe"]'));
        // Each round adds one more entry for the same app, so the list is compared with its state
        // just before closing. An app reported twice, or not at all, would fail here.
        const before = await closedApps(control);
        await leave();
        await expect(appWindow(page, 'Hilfe')).toHaveCount(0);
        await expect.poll(() => closedApps(control)).toEqual([...before, 'HelpCenterApp']);
      });
    }
  });

  test('after a reload, the window of an app is gone and the client works as usual', async ({ page, control }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeVisible();
    await page.reload();
    // The click only succeeds if nothing covers the button. Waiting for the settings also proves
    // that the client is running again; on a page still empty, the check for a missing window
    // would pass without meaning anything.
    await page.getByRole('button', { name: 'Einstellungen' }).click();
    await expect(view(page, 'settings')).toBeVisible();
    await expect(appWindow(page, 'Melden')).toHaveCount(0);
  });

  test('an app that was opened on two screens in a row is shown again after going back', async ({ page }) => {
    await enter(page);
    const field = page.getByRole('textbox');
    const access = page.frameLocator('iframe[title="Murvel-Zugriff"]').getByRole('heading');
    // Both commands open the same app, each time for another channel, and each adds a step that
    // "back" can undo.
    for (const channel of ['Quorvan', 'Pellix']) {
      await field.click();
      await page.keyboard.type(`/murvelzugriff ${channel}`);
      await page.keyboard.press('Enter');
      await expect(access).toBeInViewport();
    }
    await page.goBack();
    await expect(access).toBeInViewport();
    // The app must be shown by a single frame, not by one for each of the two commands.
    await expect(page.locator('iframe[title="Murvel-Zugriff"]')).toHaveCount(1);
  });

  test('the smiley exchange can be opened again after it was closed', async ({ page }) => {
    await enter(page);
    await entry(page, 'Smiley-Börse').click();
    await pressInApp(page, 'Smiley-Börse', 'Schließen');
    // Waits until the old frame is gone, so that the next press has to open the app anew.
    await expect(page.locator('iframe[title="Smiley-Börse"]')).toHaveCount(0);
    await entry(page, 'Smiley-Börse').click();
    // Bidding shows that the second instance is not only visible but also connected: its answer
    // appears as a message of the client.
    await pressInApp(page, 'Smiley-Börse', /:koch:/);
    await expect(page.getByRole('alert')).toHaveText('Dein Gebot ist notiert.');
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('the window of an app fills the screen, and the entry of the quests counts rewards', async ({
    page,
    control,
  }) => {
    await enter(page);
    await openApp(control, 'UserReport');
    await expect(appWindow(page, 'Melden')).toBeInViewport({ ratio: 1 });
    // The ratio above proves that nothing is cut off, and these measures that nothing is left
    // free: 390 by 844 is the whole screen.
    expect(await appWindow(page, 'Melden').boundingBox()).toMatchObject({ width: 390, height: 844 });
    await pressInApp(page, 'Melden', 'Schließen');
    await openApp(control, 'trovania');
    await expect(appPage(page, 'Trovania').getByText('Flaschenpost')).toBeVisible();
    // This button belongs to the window and not to the app, so the client itself has to report the
    // app as closed.
    await appWindow(page, 'Trovania').getByRole('button', { name: 'Ansicht schließen' }).click();
    await expect(appWindow(page, 'Trovania')).toHaveCount(0);
    await expect.poll(() => closedApps(control)).toContain('trovania');

    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    const menu = view(page, 'navigation');
    await menu.getByRole('button', { name: /^Quests/ }).click();
    await pressInApp(page, 'Quests', /Plaudertasche/);
    await expect(page.getByRole('alert')).toContainText('Du hast 3 Sterne erhalten.');
    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    // The count is part of the entry's text and follows the label without a space. For the same
    // reason, the entry is looked up by the beginning of its name.
    await expect(menu.getByRole('button', { name: /^Quests/ })).toHaveText('Quests1');
  });

  test('an app that fails to open can be retried or closed', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/503/);
    await enter(page);
    // Ordered after the login, so that no command sent at the start uses it up. With `times: 1`
    // only the first attempt fails, and the retry gets through.
    await control.order('fault', { operation: 'SendSlashCommand', status: 503, times: 1 });
    await page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
    const menu = view(page, 'navigation');
    await menu.getByRole('button', { name: 'Smiley-Börse' }).click();
    await page.getByRole('button', { name: 'Erneut versuchen' }).click();
    await pressInApp(page, 'Smiley-Börse', 'Schließen');

    // The first fault has been used up, so the second way out, closing instead of trying again,
    // needs a new one.
    await control.order('fault', { operation: 'SendSlashCommand', status: 503, times: 1 });
    await menu.getByRole('button', { name: 'Smiley-Börse' }).click();
    await expect(page.getByRole('button', { name: 'Erneut versuchen' })).toBeVisible();
    await page.getByRole('button', { name: 'Ansicht schließen' }).click();
    await expect(menu).toBeVisible();
  });
});
