/*
 * Checks what a logout leaves behind and whom it affects: the data in the page, cookies, storage
 * and history, other tabs, and a service that can't be reached or has ended the session itself.
 * The main test first produces traces as Anna, compares the remains with an exact list, and then
 * logs in Ben to see that none of Anna's traces reach him. Pages of one browser context share
 * cookies and storage, and the tests with two tabs rely on that.
 */
import type { Page } from '@playwright/test';
import {
  desktop,
  entry,
  expect,
  ignoredHeader,
  landing,
  logIn,
  loginPage,
  lostConnection,
  namedHost,
  phone,
  submitLogin,
  submitLoginForm,
  test,
  view,
} from './walk.ts';

/**
 * Looks in the navigation only, so that a nick that is mentioned in the chat doesn't count.
 */
const memberName = (page: Page, nick: string) =>
  page.getByRole('navigation', { name: 'Navigation' }).getByText(nick, { exact: true });

/** Returns all data that the page and the browser still contain, except for the login page in its frame. */
const readPage = (page: Page) =>
  page.evaluate(() => ({
    text: document.getElementById('root')!.textContent,
    address: location.pathname,
    views: history.state.state,
    session: { ...sessionStorage },
    // settings of the device, and the data for logging in the last member with one press
    kept: Object.keys(localStorage).sort(),
  }));

test.use({
  ...desktop,
});

// Browsers treat cookies of an IP address and of a named host differently: a cookie can be set for
// a parent domain of a name, but an address has none. The logout has to work on both.
for (const host of ['127.0.0.1', namedHost]) {
  test(`a logout on ${host} removes all data of the member`, async ({
    page,
    context,
    control,
    service,
    expectedErrors,
  }) => {
    expectedErrors.push(ignoredHeader);
    // Must be installed before the page opens, since `runFor` below lets a minute pass in the
    // page's timers.
    await page.clock.install();
    await page.goto(`http://${host}:${new URL(service.origin).port}${loginPage}`);
    await submitLoginForm(page, 'Anna');

    const input = view(page, 'channel').getByRole('textbox');
    await input.click();
    // Leaves two kinds of traces: a message that was sent, and below a draft that wasn't. Ben must
    // find neither of them in the same field, even after pressing the arrow key.
    await page.keyboard.type('Schönen Abend noch');
    await page.keyboard.press('Enter');
    await expect(input).toHaveText('');
    await page.keyboard.type('Das liest nur Anna');
    await entry(page, /^Messenger/).click();
    await entry(page, 'Einstellungen').click();
    await page.getByRole('button', { name: 'Darstellung' }).click();
    // Makes sure that the settings have reached the address, so that there is a history which the
    // logout has to clear.
    await expect(page).toHaveURL(/DisplaySettings$/);
    await entry(page, 'Abmelden').click();
    await expect(landing(page).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();

    expect(await context.cookies()).toEqual([]);
    // An exact comparison, so a new key in `localStorage` fails here until it is added to the
    // list. The keys are sorted by `readPage`, and the list must be in the same order.
    expect(await readPage(page)).toEqual({
      text: '',
      address: '/',
      views: undefined,
      session: {},
      kept: [
        ...['currentEndpoint', 'currentEnvironment', 'deviceId'],
        'globalAppsFavourites', // stored with the id of their member
        ...['hasOnceLoggedIn', 'lastLoggedInNick', 'lastUsedDeviceToken'],
        ...['onboarding.shownForFeatures', 'onboarding.shownModalVersion'],
        ...['picoraEnabled', 'platform', 'uid'],
      ],
    });
    expect(await control.order('connections', {})).toEqual([]);
    // The number of requests so far marks the place from which `slice` takes the later ones. Those
    // without a member may still arrive; one that names a member fails the test.
    const asked = (await control.order('received', {})).length;
    await page.clock.runFor(60_000);
    await page.evaluate(() => fetch('/status.json'));
    expect((await control.order('received', {})).slice(asked).filter(({ member }) => member)).toEqual([]);

    // Gives up the offer to log in Anna with one press, which leads back to the form that Ben
    // needs.
    await landing(page).getByRole('button', { name: 'Ich bin nicht "Anna"' }).click();
    await submitLogin(page, 'Ben');
    await expect(memberName(page, 'Ben')).toBeVisible();
    await expect(memberName(page, 'Anna')).toHaveCount(0);
    await expect(entry(page, 'Messenger')).toHaveText('Messenger');
    await input.click();
    await page.keyboard.press('ArrowUp');
    await expect(input, 'no draft and no earlier input').toHaveText('');
    // Going back must not lead to the messenger or the settings that Anna had opened.
    for (let step = 0; step < 3; step++) {
      await page.goBack();
      await expect(page).toHaveURL(/\/channel(\/\d+)?$/);
    }
  });
}

test('a login in the login page’s own tab replaces the one that is stored', async ({ page, context, control }) => {
  await logIn(page);
  const tab = await context.newPage();
  await tab.goto(loginPage);
  await submitLoginForm(tab, 'Ben');
  await expect(memberName(tab, 'Ben')).toBeVisible();
  // The reload starts from what is stored, so it shows whose login was kept: Ben's.
  await tab.reload();
  await expect(memberName(tab, 'Ben')).toBeVisible();
  await expect(memberName(page, 'Anna'), 'a page that is already open keeps its member').toBeVisible();

  await entry(tab, 'Abmelden').click();
  await landing(tab).getByRole('button', { name: 'Ich bin nicht "Ben"' }).click();
  await expect(landing(tab).getByPlaceholder('Dein Nickname')).toBeVisible();
  const token = await control.order('deviceToken', { nick: 'Ben' });
  // Joins both storages into one object, so that one look at the values covers them.
  const stored = await tab.evaluate(() => ({ ...localStorage, ...sessionStorage }));
  expect(Object.values(stored)).not.toContain(token);
  expect(await context.cookies()).toEqual([]);
});

test('a member can log out while the service is unreachable', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(lostConnection, /WebSocket connection/, /Could not tell that the member is offline/);
  await page.clock.install();
  await logIn(page);
  await control.order('outage', { duration: 600_000 });
  await entry(page, 'Abmelden').click();
  // The outage lasts ten minutes, so no answer can help here. The logout has to go through within
  // five seconds of page time.
  await page.clock.fastForward(5000);
  await expect(landing(page).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();
});

test('a logout in one window also applies to the others', async ({ page, context }) => {
  await logIn(page);
  const other = await context.newPage();
  await other.goto('/');
  // Waits until the second window is logged in. Otherwise the login page seen below might not be
  // the result of the logout.
  await expect(entry(other, 'Abmelden')).toBeVisible();
  await entry(page, 'Abmelden').click();
  await expect(landing(other).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();
});

test.describe('on a phone', () => {
  test.use(phone);

  test('an open layer closes when the service ends the session', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/401/);
    await logIn(page);
    await entry(page, /^Menü/).click();
    await view(page, 'navigation').getByRole('button', { name: 'Einstellungen' }).click();
    await expect(page.getByText('Kontaktfilter')).toBeVisible();
    // Ordered before the session ends, so that the page can't quietly obtain a new one and has to
    // return to the login.
    await control.order('fault', { operation: 'RefreshSessionToken', status: 401 });
    await control.order('sessions', { end: 'Anna' });
    await submitLogin(page, 'Ben');
    await expect(view(page, 'channel').getByRole('textbox')).toBeVisible();
    // The layer was opened in Anna's session and must not reappear in Ben's.
    await expect(page.getByText('Kontaktfilter')).toHaveCount(0);
  });
});
