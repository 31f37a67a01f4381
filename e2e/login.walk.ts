import type { Page } from '@playwright/test';
import { desktop, expect, landing, logIn, phone, submitLogin, test } from './walk.ts';

const chat = (page: Page) => page.locator('[data-test-id="view-channel"]');

/** Keeps an answer back until the walk has seen what stands there meanwhile. */
async function expectLoadingScreen(page: Page, text: string, start: () => Promise<unknown>): Promise<void> {
  let release = () => {};
  const isSeen = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route('**/graphql', async route => {
    if (route.request().postData()?.includes('GetCurrentUserNick')) await isSeen;
    await route.continue();
  });
  await start();
  await expect(page.getByText(text)).toBeVisible();
  release();
  await expect(chat(page)).toBeVisible();
  await page.unroute('**/graphql');
}

/** Lets time pass until the text is there. */
const waitLongFor = (page: Page, text: string) =>
  expect(async () => {
    await page.clock.fastForward(5000);
    await expect(page.getByText(text)).toBeVisible({ timeout: 100 });
  }).toPass();

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('a member logs in by the form, and is still there after a reload', async ({ page }) => {
      await page.goto('/');
      await expect(page.locator('#landing-frame')).toHaveAttribute('src', '/landing-page/index.html');
      await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
      await expectLoadingScreen(page, 'Chat wird geladen...', () => submitLogin(page, 'Anna'));
      await expectLoadingScreen(page, 'Chat wird geladen...', () => page.reload());
      await expect(page.locator('#landing-frame')).toHaveCount(0);
    });
  });
}

test.describe('with a login from before', () => {
  test.beforeEach(async ({ context, control, baseURL }) => {
    const deviceToken = await control.order('deviceToken', { nick: 'Anna' });
    await context.addCookies([{ name: 'mvJwt', value: deviceToken, url: baseURL! }]);
  });

  test.describe('in an English browser', () => {
    test.use({ locale: 'en-GB' });
    test('the client speaks English from the first word', async ({ page }) => {
      await expectLoadingScreen(page, 'Loading chat...', () => page.goto('/'));
    });
  });

  // Browsers don't fetch a module again for a page that once couldn't get it; a new page can.
  test('a file that got lost on the way is fetched by the next try', async ({ page, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/, /could not be loaded/, /could not get ready/);
    await page.route('**/assets/*.js', route => {
      const isFirstBundle = /index-/.test(route.request().url());
      return isFirstBundle ? route.continue() : route.abort();
    });
    await page.clock.install();
    await page.goto('/');
    await waitLongFor(page, 'Erneut versuchen');
    await page.unroute('**/assets/*.js');
    await page.getByText('Erneut versuchen').click();
    await expect(chat(page)).toBeVisible();
  });

  test('a service that doesn’t answer leaves the member a way out', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/503/, /Failed loading current user/, /could not get ready/);
    await control.order('fault', { operation: 'GetCurrentUserNick', status: 503, times: 1000 });
    await page.clock.install();
    await page.goto('/');
    await waitLongFor(page, 'Erneut versuchen');
    const reloaded = page.waitForEvent('load');
    await page.getByText('Erneut versuchen').click();
    await reloaded;
    await waitLongFor(page, 'Ausloggen');
    await page.getByText('Ausloggen').click();
    await expect(page.locator('#landing-frame')).toBeVisible();
  });
});

const refusals = {
  Sperrfall: ['"Sperrfall" ist gesperrt.', /Der Nickname ist permanent gesperrt\./],
  Abgelehnt: ['Wir konnten dich leider nicht verbinden.', /Du bist schon auf zu vielen Geräten eingeloggt\./],
};

for (const [nick, [headline, reason]] of Object.entries(refusals)) {
  test(`${nick} learns why the service says no, and goes back to the login page`, async ({ page }) => {
    await page.addInitScript(() => localStorage.setItem('hasOnceLoggedIn', 'true'));
    await page.goto('/');
    await submitLogin(page, nick);
    await expect(page.getByText(headline!)).toBeVisible();
    await expect(page.getByText(reason!)).toBeVisible();
    await page.getByText('Ausloggen').click();
    await expect(landing(page).getByPlaceholder('Dein Nickname')).toBeVisible();
  });
}

test('a wrong password keeps the member at the form', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('hasOnceLoggedIn', 'true'));
  await page.goto('/');
  await submitLogin(page, 'Anna', 'falsch');
  await expect(landing(page).getByRole('alert')).toContainText('Passwort');
  await expect(page.locator('#safe-area-inset-top')).toHaveCount(0);
});

test('a login that gets lost between form and client is offered again', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(/503/);
  await page.goto('/');
  await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
  await control.order('fault', { operation: 'RefreshSessionToken', status: 503 });
  await submitLogin(page, 'Anna');
  await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
  await landing(page).getByRole('button', { name: 'Als "Anna" anmelden' }).click();
  await expect(chat(page)).toBeVisible();
});

const storageFaults: Readonly<Record<string, () => void>> = {
  'forbids storage': () => {
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    });
  },
  'has no room left': () => {
    Storage.prototype.setItem = () => {
      throw new DOMException('The quota has been exceeded', 'QuotaExceededError');
    };
  },
};

for (const [fault, cause] of Object.entries(storageFaults)) {
  test(`a browser that ${fault} lets members in, and forgets them`, async ({ page }) => {
    await page.addInitScript(cause);
    await page.goto('/');
    await landing(page).getByRole('link', { name: 'Einloggen' }).first().click();
    await submitLogin(page, 'Anna');
    await expect(chat(page)).toBeVisible();
    await page.reload();
    await expect(page.locator('#landing-frame')).toBeVisible();
  });
}

test('no line is missing when the news begin later than the chat', async ({ page, control }) => {
  await control.order('life', { bustle: false, answers: false });
  await page.routeWebSocket(/graphql/, socket => {
    const service = socket.connectToServer();
    socket.onMessage(message => void setTimeout(() => service.send(message), 1000));
  });
  let count = 0;
  let isOver = false;
  const talk = async () => {
    while (!isOver) {
      await control.order('say', { nick: 'Basti', channel: 'Lagerfeuer', text: `Zeile ${++count}` });
      await new Promise(resolve => setTimeout(resolve, 100));
    }
  };
  const talking = talk();
  await logIn(page);
  await expect(page.getByText(/^Zeile/).first()).toBeVisible();
  await page.waitForTimeout(3000);
  isOver = true;
  await talking;

  await expect(page.getByText(`Zeile ${count}`, { exact: true })).toBeVisible();
  const lines = await page.locator('.ChannelMessage').allInnerTexts();
  const shown = lines.flatMap(line => line.match(/Zeile (\d+)/)?.[1] ?? []).map(Number);
  expect(shown).toEqual(shown.map((_, index) => shown[0]! + index));
});
