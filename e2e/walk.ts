import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { ControlClient } from '../local-service/control-client.ts';
import { type LocalService, startLocalService } from '../local-service/start-local-service.ts';

interface WalkFixtures {
  /** Sets the scene and looks behind it. The community is as new before each walk. */
  control: ControlClient;
  /** Errors that the walk brings about on purpose; any other one in the browser's console fails it. */
  expectedErrors: RegExp[];
}

interface WorkerFixtures {
  service: LocalService;
}

export const test = base.extend<WalkFixtures, WorkerFixtures>({
  service: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright wants the pattern to tell what a fixture needs
    async ({}, use) => {
      const service = await startLocalService();
      await use(service);
      await service.close();
    },
    { scope: 'worker' },
  ],

  baseURL: async ({ service }, use) => use(service.origin),

  control: async ({ service }, use) => {
    const control = new ControlClient(service.origin);
    await control.reset();
    await use(control);
  },

  // biome-ignore lint/correctness/noEmptyPattern: Playwright wants the pattern to tell what a fixture needs
  expectedErrors: async ({}, use) => use([]),

  page: async ({ page, control: _control, expectedErrors }, use) => {
    const errors: string[] = [];
    const report = (text: string) => {
      if (!expectedErrors.some(expected => expected.test(text))) errors.push(text);
    };
    page.on('pageerror', error => report(error.stack ?? error.message));
    page.on('console', message => {
      if (message.type() === 'error') report(`${message.text()} ${message.location().url}`);
    });
    await use(page);
    expect(errors).toEqual([]);
  },
});

export { expect };

/** What the console says of an outage, for `expectedErrors`. */
export const lostConnection = /ERR_EMPTY_RESPONSE|ERR_CONNECTION_RESET/;

export const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true, deviceScaleFactor: 2 };
export const desktop = { viewport: { width: 1400, height: 900 } };

/** The landing pages stand in a frame of the client. */
export const landing = (page: Page) => page.frameLocator('#landing-frame');

/** Waits until an element has come to its place. Inside a frame that moves, a press would go beside what it is meant for. */
export async function atRest(element: Locator): Promise<void> {
  let before = '';
  const hasMoved = async () => {
    const place = JSON.stringify(await element.boundingBox());
    const moved = place !== before;
    before = place;
    return moved;
  };
  await expect.poll(hasMoved, { intervals: [150] }).toBe(false);
}

/** Opens the client and goes in by the form, as a member who knows the way. */
export async function logIn(page: Page, nick = 'Anna', path = '/'): Promise<void> {
  await page.addInitScript(() => {
    if (self === top) localStorage.setItem('hasOnceLoggedIn', 'true'); // members' own apps have no storage
  });
  await page.goto(path);
  await submitLogin(page, nick);
  await expect(page.locator('#safe-area-inset-top')).toBeAttached();
}

export async function submitLogin(page: Page, nick: string, password = 'murvels'): Promise<void> {
  const frame = landing(page);
  await frame.getByPlaceholder('Dein Nickname').fill(nick);
  await frame.getByPlaceholder('Passwort', { exact: true }).fill(password);
  await frame.getByRole('button', { name: 'Einloggen' }).click();
}

/** The service pushes to open lines only: what happens before that is no news. */
export const waitForSubscription = (control: ControlClient, name: string) =>
  expect
    .poll(async () =>
      (await control.order('connections', {})).some(({ subscriptions }) => subscriptions.includes(name)),
    )
    .toBe(true);

/** Opens the menu behind the bottom bar of a phone. The channel's title has a button of the same name. */
export const openMenu = (page: Page) => page.getByRole('navigation').getByRole('button', { name: /^Menü/ }).click();
