import type { Page } from '@playwright/test';
import type { ShellMessage } from '#core/native/simulated-shell.ts';
import type { ControlClient } from '../local-service/control-client.ts';
import { desktop, expect, landing, logIn, openMenu, phone, submitLogin, test, waitForSubscription } from './walk.ts';

const isNoted = async (control: ControlClient, operation: string) =>
  (await control.order('received', {})).some(entry => entry.operation === operation);

async function notify(control: ControlClient, title: string, slashCommand?: string): Promise<void> {
  const event = {
    __typename: 'Notification',
    key: 'news',
    title,
    description: JSON.stringify({ text: { text: 'Schau doch mal vorbei.' } }),
    icon: null,
    callToAction: slashCommand && { __typename: 'NotificationCallToAction', text: 'Zeig her', slashCommand },
  };
  await control.order('push', { to: 'Anna', field: 'notificationReceived', event });
}

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('notifications come one after the other, and one whose command is refused says so', async ({
      page,
      control,
    }) => {
      await page.clock.install();
      await logIn(page);
      await waitForSubscription(control, 'Notifications');
      const card = page.getByRole('alert').filter({ hasText: 'Schau doch mal vorbei.' });
      for (const title of ['Erste', 'Zweite']) await notify(control, title);
      await notify(control, 'Dritte', '/gibtesnicht');

      await expect(card).toContainText('Erste');
      await page.clock.fastForward(10_000);
      await expect(card).toContainText('Zweite');
      await expect(card).toHaveCount(1);
      await card.getByText('Zweite').click();
      await card.getByText('Zeig her').click();
      await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
      await expect(card).toHaveCount(0);
    });
  });
}

test('the client appears without its flags, and follows them when they come', async ({ page }) => {
  let letFlagsCome = () => {};
  const patience = new Promise<void>(resolve => {
    letFlagsCome = resolve;
  });
  await page.route('**/api-gateway/graphql', async route => {
    if (route.request().postDataJSON().operationName === 'GetFeatureFlags') await patience;
    await route.continue();
  });
  await logIn(page);
  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await expect(page.getByText('Kontaktfilter')).toBeVisible();
  await expect(page.getByText('Murvelzugriff')).toBeHidden();
  letFlagsCome();
  await expect(page.getByText('Murvelzugriff')).toBeVisible();
});

test.describe('in the app', () => {
  test.use(phone);
  const tell = (page: Page, message: ShellMessage) =>
    page.evaluate(data => window.postMessage(data, location.origin), message);

  test('a link asks for push messages, and an opened one leads to its view', async ({ page, control }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await tell(page, { shell: 'answer', name: 'push.checkPermission', value: 'granted' });
    await tell(page, { shell: 'event', name: 'app.onUrlOpen', args: ['murvels://Permission/PushNotification'] });
    await expect.poll(() => isNoted(control, 'RegisterFirebaseId')).toBe(true);

    const data = { DeeplinkType: 'App', LinkTarget: 'Picora' };
    await tell(page, { shell: 'event', name: 'push.onOpened', args: [data] });
    await expect(page.getByRole('button', { name: 'Picora' })).toHaveAttribute('aria-current', 'page');

    await openMenu(page);
    await page.getByText('Abmelden').click();
    await expect.poll(() => isNoted(control, 'RemoveFirebaseId')).toBe(true);
  });

  test('who comes back to a line that died in the pocket finds the room alive', async ({ page, control }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await expect(page.locator('.ChannelMessage').last()).toBeVisible();
    await tell(page, { shell: 'event', name: 'app.onActiveChange', args: [false] });
    await control.order('sockets', { freeze: true });
    await tell(page, { shell: 'event', name: 'app.onActiveChange', args: [true] });
    await control.order('say', { nick: 'Ben', channel: 'Lagerfeuer', text: 'Wieder da?' });
    // Some 4 s, more on a busy machine. Without the member's return the line would be checked after 20 s, and given up after 30.
    await expect(page.locator('.ChannelMessage', { hasText: 'Wieder da?' })).toBeVisible({ timeout: 15_000 });
  });

  test('what a notification opens lies on top, whatever was open', async ({ page, control }) => {
    await logIn(page);
    await waitForSubscription(control, 'Notifications');
    await openMenu(page);
    await page.getByRole('button', { name: 'Einstellungen' }).click();
    await page.getByRole('button', { name: 'Darstellung' }).click();
    await notify(control, 'Neue Besucher', '/openmv3profilevisitors');
    await page.getByText('Zeig her').click();
    await expect(page.locator('[data-test-id="view-profileVisitors"]')).toBeVisible();
    await expect(page.getByRole('region', { name: 'Darstellung', exact: true })).toHaveCount(0);
  });

  test('the system’s dark mode changes the client, not the member’s colour', async ({ page }) => {
    await page.addInitScript(() => localStorage.setItem('accent', '"rgba(92, 169, 4,1)"'));
    await logIn(page, 'Anna', '/?shell=android');
    const readColors = () =>
      page.evaluate(() => {
        const styles = getComputedStyle(document.querySelector('#safe-area-inset-top')!);
        return [styles.getPropertyValue('--colors-accent'), styles.getPropertyValue('--colors-contentBg')];
      });
    const [accent, lightBackground] = await readColors();
    await tell(page, { shell: 'event', name: 'darkMode.onChange', args: [true] });
    await expect.poll(async () => (await readColors())[1]).not.toBe(lightBackground);
    expect((await readColors())[0]).toBe(accent);
  });

  for (const [way, name, arg] of [
    ['link', 'app.onUrlOpen', 'murvels://Channel/Annas%20Backstube'],
    ['push message', 'push.onOpened', { DeeplinkType: 'Channel', LinkTarget: 'Annas Backstube' }],
  ] as const) {
    test(`a ${way} that starts the app leads to its channel after the login`, async ({ page }) => {
      await page.addInitScript(() => localStorage.setItem('hasOnceLoggedIn', 'true'));
      await page.goto('/?shell=android');
      await expect(page.locator('#root > *')).toBeAttached();
      await tell(page, { shell: 'event', name, args: [arg] });
      await submitLogin(page, 'Anna');
      await expect(page.locator('.ChatTitleBar')).toContainText('Annas Backstube');
    });
  }

  test('a link that is opened before the login leads to the shop after it', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await openMenu(page);
    await page.getByText('Abmelden').click();
    await landing(page).getByRole('button', { name: 'Ich bin nicht "Anna"' }).click();
    await tell(page, { shell: 'event', name: 'app.onUrlOpen', args: ['murvels://App/MurvelsPlusShop'] });
    await submitLogin(page, 'Clara');
    await expect(page.locator('iframe[title="Murvels Plus"]')).toBeVisible();
  });
});
