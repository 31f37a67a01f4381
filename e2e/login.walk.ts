/*
 * Drives the real page through the ways into the chat: the login form, a stored login cookie, a
 * start that fails, a rejected or repeated login, and a browser without usable storage. The last
 * two tests cover the moment after login, when first answers and live events have to fit together
 * without a gap. Tests steer two sides: the page through Playwright, and the service through
 * `control.order`, which makes it fail or speak at a chosen moment. Faults, routes and clocks must
 * be in place before the step they are meant to affect.
 */
import type { Page } from '@playwright/test';
import { SendFriendRequestDocument } from '../src/connection/operations/profile.generated.ts';
import { desktop, entry, expect, landing, lines, logIn, openLogin, phone, submitLogin, test, view } from './walk.ts';

const chat = (page: Page) => view(page, 'channel');

/** Expects a text on the loading screen. Holds back an answer of the service until the text was seen. */
async function expectLoadingScreen(page: Page, text: string, start: () => Promise<unknown>): Promise<void> {
  // The promise callback runs at once, so `release` holds the real resolver before any request can
  // arrive. The empty function is there because TypeScript can't see that.
  let release = () => {};
  const isSeen = new Promise<void>(resolve => {
    release = resolve;
  });
  // The route has to exist before `start` runs, or the query could be answered before the loading
  // screen was looked at.
  await page.route('**/graphql', async route => {
    // Requests without a body give `undefined` here and pass at once, like all other queries. Just
    // the one named here waits.
    if (route.request().postData()?.includes('GetCurrentUserNick')) await isSeen;
    await route.continue();
  });
  await start();
  await expect(page.getByText(text)).toBeVisible();
  // The chat can't appear while the answer is held, so this must come before the next expectation.
  release();
  await expect(chat(page)).toBeVisible();
  // The first test calls this helper twice on one page, so each call takes its own handler away
  // again.
  await page.unroute('**/graphql');
}

/** Advances the clock until the text is visible. */
const skipTimeUntil = (page: Page, text: string) =>
  expect(async () => {
    // Needs `page.clock.install()` beforehand. Each attempt jumps 5 seconds of page time but waits
    // just 100 ms of real time: a text that is due after 12 seconds shows up at the third jump.
    await page.clock.fastForward(5000);
    await expect(page.getByText(text)).toBeVisible({ timeout: 100 });
  }).toPass();

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('a member logs in by the form, and stays logged in after a reload', async ({ page }) => {
      await page.goto('/');
      await expect(page.locator('#landing-frame')).toHaveAttribute('src', '/landing-page/index.html');
      await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
      await expectLoadingScreen(page, 'Chat wird geladen...', () => submitLogin(page, 'Anna'));
      // Nothing is submitted this time, so the chat can only come from what the first login has
      // stored.
      await expectLoadingScreen(page, 'Chat wird geladen...', () => page.reload());
      await expect(page.locator('#landing-frame')).toHaveCount(0);
    });
  });
}

test.describe('with a stored login', () => {
  test.beforeEach(async ({ context, control, baseURL }) => {
    // Sets the cookie directly instead of using the form. It must be there before a test opens the
    // page, as the start depends on it.
    const deviceToken = await control.order('deviceToken', { nick: 'Anna' });
    await context.addCookies([{ name: 'mvJwt', value: deviceToken, url: baseURL! }]);
  });

  test.describe('in an English browser', () => {
    test.use({ locale: 'en-GB' });
    test('the loading screen is in English', async ({ page }) => {
      await expectLoadingScreen(page, 'Loading chat...', () => page.goto('/'));
    });
  });

  // A page can't fetch a module again after it has failed, so the retry must reload the page.
  test('a start that fails because files are missing succeeds at the next try', async ({ page, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/, /could not be loaded/, /could not get ready/);
    await page.route('**/assets/*.js', route => {
      // The first bundle still loads, so that the program starts and can offer a retry. The
      // scripts it fetches after that are aborted.
      const isFirstBundle = /index-/.test(route.request().url());
      return isFirstBundle ? route.continue() : route.abort();
    });
    await page.clock.install();
    await page.goto('/');
    await skipTimeUntil(page, 'Erneut versuchen');
    // Has to happen before the press, since the reloaded page would otherwise meet the same
    // aborted files.
    await page.unroute('**/assets/*.js');
    await page.getByText('Erneut versuchen').click();
    await expect(chat(page)).toBeVisible();
  });

  test('a member can retry or log out when the service doesn’t answer', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/503/, /Failed loading current user/, /could not get ready/);
    // The fault must outlast the first start, because the reload after "Erneut versuchen" has to
    // fail as well before the test goes on to log out.
    await control.order('fault', { operation: 'GetCurrentUserNick', status: 503, times: 1000 });
    await page.clock.install();
    await page.goto('/');
    await skipTimeUntil(page, 'Erneut versuchen');
    // Starts to listen before the press, and is awaited after it. A listener added later could
    // miss a quick reload, and time would then be skipped in the old document.
    const reloaded = page.waitForEvent('load');
    await page.getByText('Erneut versuchen').click();
    await reloaded;
    await skipTimeUntil(page, 'Ausloggen');
    await page.getByText('Ausloggen').click();
    await expect(page.locator('#landing-frame')).toBeVisible();
  });
});

/**
 * The key is both the nick that logs in and a part of the test's title. The values are the
 * headline and the reason that the page must show for it.
 */
const refusals = {
  Sperrfall: ['"Sperrfall" ist gesperrt.', /Der Nickname ist permanent gesperrt\./],
  Abgelehnt: ['Wir konnten dich leider nicht verbinden.', /Du bist schon auf zu vielen Geräten eingeloggt\./],
};

for (const [nick, [headline, reason]] of Object.entries(refusals)) {
  test(`${nick} sees why the login was rejected, and returns to the login page`, async ({ page }) => {
    await openLogin(page);
    await submitLogin(page, nick);
    await expect(page.getByText(headline!)).toBeVisible();
    await expect(page.getByText(reason!)).toBeVisible();
    await page.getByText('Ausloggen').click();
    await expect(landing(page).getByPlaceholder('Dein Nickname')).toBeVisible();
  });
}

test('a wrong password is reported by the login form', async ({ page }) => {
  await openLogin(page);
  await submitLogin(page, 'Anna', 'falsch');
  await expect(landing(page).getByRole('alert')).toContainText('Passwort');
  await expect(page.locator('#safe-area-inset-top')).toHaveCount(0);
});

test('a login that fails after the form was accepted can be repeated with one press', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/503/);
  await page.goto('/');
  await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
  // Ordered after the page has loaded, so that it hits the refresh that follows the form. No
  // `times` is given: the fault has to be used up when the button is pressed below.
  await control.order('fault', { operation: 'RefreshSessionToken', status: 503 });
  await submitLogin(page, 'Anna');
  await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
  await landing(page).getByRole('button', { name: 'Als "Anna" anmelden' }).click();
  await expect(chat(page)).toBeVisible();
});

/**
 * Playwright sends the source of these functions to the page, so they can't use anything from this
 * file. They run before the page's own scripts, and again after a reload.
 */
const storageFaults: Readonly<Record<string, () => void>> = {
  'blocks storage': () => {
    // The getter throws as soon as `localStorage` is touched, even for reading.
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    });
  },
  'has no storage space left': () => {
    // Patching the prototype affects `localStorage` and `sessionStorage` alike. Reading still
    // works, but each write throws.
    Storage.prototype.setItem = () => {
      throw new DOMException('The quota has been exceeded', 'QuotaExceededError');
    };
  },
};

for (const [fault, cause] of Object.entries(storageFaults)) {
  test(`a member can log in with a browser that ${fault}, until the next reload`, async ({ page }) => {
    await page.addInitScript(cause);
    await page.goto('/');
    await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
    await submitLogin(page, 'Anna');
    await expect(chat(page)).toBeVisible();
    await page.reload();
    await expect(page.locator('#landing-frame')).toBeVisible();
  });
}

test('no line is missing when the subscription starts later than the chat', async ({ page, control }) => {
  await control.order('life', { bustle: false, answers: false });
  // Only messages from the page to the service are delayed, by one second each, so their order is
  // kept. Those in the other direction are forwarded by Playwright as usual.
  await page.routeWebSocket(/subscriptions/, socket => {
    const service = socket.connectToServer();
    socket.onMessage(message => void setTimeout(() => service.send(message), 1000));
  });
  let count = 0;
  let isOver = false;
  const talk = async () => {
    while (!isOver) {
      await control.order('say', { nick: 'Basti', channel: 'Lagerfeuer', text: `Zeile ${++count}` });
      // An answer contains the last 30 lines. On a busy machine, seconds pass until the next one.
      await new Promise(resolve => setTimeout(resolve, 300));
    }
  };
  // Not awaited, so that lines are spoken before, during and after the login.
  const talking = talk();
  await logIn(page);
  await expect(page.getByText(/^Zeile/).first()).toBeVisible();
  await page.waitForTimeout(3000);
  isOver = true;
  // Waits for the line that is under way. After that `count` no longer changes and is the number
  // of the last line.
  await talking;

  // Without `exact`, "Zeile 1" would also be found in "Zeile 12".
  await expect(page.getByText(`Zeile ${count}`, { exact: true })).toBeVisible();
  const lines = await page.locator('.ChannelMessage').allInnerTexts();
  const shown = lines.flatMap(line => line.match(/Zeile (\d+)/)?.[1] ?? []).map(Number);
  // The first line shown may have any number, but the rest must follow without a gap or a
  // repetition: 5, 6, 7 passes, while 5, 7 is compared with 5, 6 and fails.
  expect(shown).toEqual(shown.map((_, index) => shown[0]! + index));
});

test('changes between the first answers and the first event are shown', async ({ page, control }) => {
  await page.setViewportSize(desktop.viewport);
  const userId = await control.idOf('Anna');
  await page.routeWebSocket(/subscriptions/, async socket => {
    // Visible lines prove that the first answers have arrived. The four changes are made before
    // the socket is connected to the service, so they fall between those answers and the first
    // event.
    await lines(page).first().waitFor();
    await page.waitForTimeout(600); // leaves time for the queries that follow the first screen
    await control.act('Mina', SendFriendRequestDocument, { userId });
    await control.order('match', { nick: 'Anna', other: 'Basti' });
    await control.order('member', { nick: 'Anna', change: { murvelAmount: 7777 } });
    await control.order('happyHour', { duration: 60_000 });
    socket.connectToServer();
  });
  await logIn(page);
  await expect(entry(page, 'Kontakte 3')).toBeVisible();
  await expect(entry(page, 'Picora 2')).toBeVisible();
  await expect(page.getByText('7.777')).toBeVisible();
  await expect(page.getByText(/happy ?hour/i).first()).toBeVisible();
});
