/*
 * Sends the client signals from outside and checks how it reacts: notifications pushed by the
 * service, late feature flags, and messages of the native app around it. `notify` pushes through
 * `control`, and `tell` posts into the page what the app's shell would send. Neither may come too
 * early: a push needs an existing subscription, and a shell message needs a client that listens.
 * Several walks send their signal before the login, or after a logout, and expect its target once
 * a member has logged in.
 */
import type { Page } from '@playwright/test';
import type { ShellMessage } from '#core/native/simulated-shell.ts';
import type { ControlClient } from '../local-service/control-client.ts';
import {
  desktop,
  expect,
  landing,
  logIn,
  openLogin,
  openMenu,
  phone,
  submitLogin,
  test,
  view,
  waitForSubscription,
} from './walk.ts';

/**
 * Looks through the requests that the service has recorded, and doesn't tell how often an
 * operation came. Requests arrive some time after the action that causes them, so callers poll it.
 */
const hasReceived = async (control: ControlClient, operation: string) =>
  (await control.order('received', {})).some(entry => entry.operation === operation);

/**
 * Pushes a notification to Anna, so she has to be logged in and subscribed. The description is a
 * JSON string inside the event. Without a command, `callToAction` stays undefined and the card
 * gets no button.
 */
async function notify(control: ControlClient, title: string, slashCommand?: string): Promise<void> {
  const event = {
    __typename: 'Notification',
    key: 'news',
    title,
    description: JSON.stringify({ text: { text: 'Schau doch mal vorbei.' } }),
    icon: { __typename: 'NotificationIcon', url: null, subtitle: null },
    callToAction: slashCommand && { __typename: 'NotificationCallToAction', text: 'Zeig her', slashCommand },
  };
  await control.order('push', { to: 'Anna', field: 'notificationReceived', event });
}

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('notifications appear one after the other, and a rejected command is reported', async ({ page, control }) => {
      // The clock is replaced before the client loads, so that its timers obey the `fastForward`
      // below. The walk can then skip 10 seconds instead of waiting for them.
      await page.clock.install();
      await logIn(page);
      await waitForSubscription(control, 'Notifications');
      const card = page.getByRole('alert').filter({ hasText: 'Schau doch mal vorbei.' });
      for (const title of ['Erste', 'Zweite']) await notify(control, title);
      await notify(control, 'Dritte', '/gibtesnicht');

      await expect(card).toContainText('Erste');
      // `notify` sends an icon without an address, and the card must not show an image for it.
      await expect(card.locator('img')).toHaveCount(0);
      await page.clock.fastForward(10_000);
      await expect(card).toContainText('Zweite');
      await expect(card).toHaveCount(1);
      // Pressing the second card makes room for the third, which is the only one with a button.
      // "Zeig her" therefore can't be pressed before the third card has appeared.
      await card.getByText('Zweite').click();
      await card.getByText('Zeig her').click();
      await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
      await expect(card).toHaveCount(0);
    });
  });
}

test('the client starts without its feature flags, and applies them when they arrive', async ({ page }) => {
  // The empty function is a placeholder for the compiler. A promise runs its callback at once, so
  // `releaseFlags` already holds the real `resolve` when the route is set up.
  let releaseFlags = () => {};
  const areReleased = new Promise<void>(resolve => {
    releaseFlags = resolve;
  });
  await page.route('**/api-gateway/graphql', async route => {
    // Holds back the request for the flags alone. Other requests to the same address pass at once,
    // so the login and the settings work meanwhile.
    if (route.request().postDataJSON().operationName === 'GetFeatureFlags') await areReleased;
    await route.continue();
  });
  await logIn(page);
  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await expect(page.getByText('Kontaktfilter')).toBeVisible();
  // This would also hold for a page that is still empty. The check for "Kontaktfilter" comes first
  // to make sure that the settings are there and just this entry is missing.
  await expect(page.getByText('Murvelzugriff')).toBeHidden();
  releaseFlags();
  await expect(page.getByText('Murvelzugriff')).toBeVisible();
});

test.describe('in the app', () => {
  test.use(phone);
  const tell = (page: Page, message: ShellMessage) =>
    page.evaluate(data => window.postMessage(data, location.origin), message);

  test('a link turns on push messages, and an opened push message leads to its view', async ({ page, control }) => {
    await logIn(page, 'Anna', '/?shell=android');
    // The walk speaks for the shell here, so it has to supply the permission itself. It does so
    // before the link that turns on push messages.
    await tell(page, { shell: 'answer', name: 'push.checkPermission', value: 'granted' });
    await tell(page, { shell: 'event', name: 'app.onUrlOpen', args: ['murvels://Permission/PushNotification'] });
    await expect.poll(() => hasReceived(control, 'RegisterFirebaseId')).toBe(true);

    const data = { DeeplinkType: 'App', LinkTarget: 'Picora' };
    await tell(page, { shell: 'event', name: 'push.onOpened', args: [data] });
    await expect(page.getByRole('button', { name: 'Picora' })).toHaveAttribute('aria-current', 'page');

    await openMenu(page);
    await page.getByText('Abmelden').click();
    await expect.poll(() => hasReceived(control, 'RemoveFirebaseId')).toBe(true);

    // Anna is logged out at this point. The client has to remember the target and open the shop
    // when she logs in again. The copy of `data` keeps its type "App" and replaces the target.
    await tell(page, { shell: 'event', name: 'push.onOpened', args: [{ ...data, LinkTarget: 'MurvelsPlusShop' }] });
    await landing(page).getByRole('button', { name: 'Als "Anna" anmelden' }).click();
    await expect(page.locator('iframe[title="Murvels Plus"]')).toBeVisible();
  });

  test('returning to the app soon restores a connection that died in the background', async ({ page, control }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await expect(page.locator('.ChannelMessage').last()).toBeVisible();
    await tell(page, { shell: 'event', name: 'app.onActiveChange', args: [false] });
    // The connection is frozen while the app is inactive, and Ben writes after the return. His
    // message can therefore arrive only if the client has replaced the connection. The limit of 15
    // s lies well below the 30 s that it would take otherwise, so a client that ignores the return
    // fails.
    await control.order('sockets', { freeze: true });
    await tell(page, { shell: 'event', name: 'app.onActiveChange', args: [true] });
    await control.order('say', { nick: 'Ben', channel: 'Lagerfeuer', text: 'Wieder da?' });
    // This takes about 4 s. Without the return to the app, the connection would only be replaced after 30 s.
    await expect(page.locator('.ChannelMessage', { hasText: 'Wieder da?' })).toBeVisible({ timeout: 15_000 });
  });

  test('a view opened by a notification covers all open layers', async ({ page, control }) => {
    await logIn(page);
    await waitForSubscription(control, 'Notifications');
    await openMenu(page);
    await page.getByRole('button', { name: 'Einstellungen' }).click();
    await page.getByRole('button', { name: 'Darstellung' }).click();
    await notify(control, 'Neue Besucher', '/openmv3profilevisitors');
    await page.getByText('Zeig her').click();
    await expect(view(page, 'profileVisitors')).toBeVisible();
    // Two screens of the settings were open. Finding the new view visible isn't enough, because
    // the old screen could still lie in the page.
    await expect(page.getByRole('region', { name: 'Darstellung', exact: true })).toHaveCount(0);
  });

  test('the dark mode of the system changes the colour scheme, but not the accent chosen by the member', async ({
    page,
  }) => {
    // Runs before the scripts of the page, so the client finds the accent when it starts. The
    // inner quotes make the stored value a JSON string.
    await page.addInitScript(() => localStorage.setItem('accent', '"rgba(92, 169, 4,1)"'));
    await logIn(page, 'Anna', '/?shell=android');
    // Returns the accent first and the background second. `logIn` has already waited for the
    // element that is read here, so it exists.
    const readColors = () =>
      page.evaluate(() => {
        const styles = getComputedStyle(document.querySelector('#safe-area-inset-top')!);
        return [styles.getPropertyValue('--colors-accent'), styles.getPropertyValue('--colors-contentBg')];
      });
    const [accent, lightBackground] = await readColors();
    await tell(page, { shell: 'event', name: 'darkMode.onChange', args: [true] });
    // Waits for the new background before comparing the accent. Read too early, the accent would
    // be the same merely because nothing had changed yet.
    await expect.poll(async () => (await readColors())[1]).not.toBe(lightBackground);
    expect((await readColors())[0]).toBe(accent);
  });

  // Runs the same walk for both ways into the app. The link carries the channel's name encoded,
  // with %20 for the space, while the push message carries it as plain text.
  for (const [way, name, arg] of [
    ['link', 'app.onUrlOpen', 'murvels://Channel/Annas%20Backstube'],
    ['push message', 'push.onOpened', { DeeplinkType: 'Channel', LinkTarget: 'Annas Backstube' }],
  ] as const) {
    test(`a ${way} that starts the app leads to its channel after the login`, async ({ page }) => {
      await openLogin(page, '/?shell=android');
      // A posted message is lost if nobody listens yet. The walk waits until the client has
      // rendered something, but doesn't log in before the message is sent.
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
    // Another member logs in than the one who left, and the link opened in between must still lead
    // to the shop.
    await submitLogin(page, 'Clara');
    await expect(page.locator('iframe[title="Murvels Plus"]')).toBeVisible();
  });
});
