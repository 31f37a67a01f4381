import { fileURLToPath } from 'node:url';
import { test as base, expect, type FileChooser, type FrameLocator, type Locator, type Page } from '@playwright/test';
import { ControlClient } from '../local-service/control-client.ts';
import { type LocalService, startLocalService } from '../local-service/start-local-service.ts';

interface WalkFixtures {
  /** Prepares the community and checks its state. The community is reset before each walk. */
  control: ControlClient;
  /** Console errors that the walk causes on purpose. Any other one makes it fail. */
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

/** Matches the console errors caused by an outage, for `expectedErrors`. */
export const lostConnection = /ERR_EMPTY_RESPONSE|ERR_CONNECTION_RESET/;

export const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true, deviceScaleFactor: 2 };
export const desktop = { viewport: { width: 1400, height: 900 } };

/** A small photo to upload. */
export const photo = fileURLToPath(new URL('../src/landing/pages/pictures/lights-992@1x.webp', import.meta.url));

/** The name of a thumbnail in an album, such as "Foto 3 von 12". */
export const photoName = /^Foto( \d|$)/;

export const loginPage = '/landing-page/login/index.html';

/** A host for cookies that are valid for a whole domain, which an IP address doesn't have. Leads to this computer. */
export const namedHost = 'app.murvels.test';

/** Matches the console error for a header that Chromium ignores on this host, because it has no https. */
export const ignoredHeader = /Cross-Origin-Opener-Policy header has been ignored/;

/** The frame in which the client shows the landing pages. */
export const landing = (page: Page) => page.frameLocator('#landing-frame');

/** A view of the client by its id, such as "messenger". */
export const view = (page: Page, id: string) => page.locator(`[data-test-id="view-${id}"]`);

/** The layers above the views, for example a profile. */
export const layer = (page: Page) => page.locator('.Mur-ViewLayer');

export const titleBar = (page: Page) => page.locator('.ChatTitleBar');

/** The lines of chat in the channel. */
export const lines = (page: Page) => page.locator('.ChannelMessage');

export const miniChat = (page: Page) => page.locator('.Mur-MiniChat');

/** An entry of the navigation. Its name includes its badge, as in "Picora 1". */
export const entry = (page: Page, name: string | RegExp) =>
  page.getByRole('navigation', { name: 'Navigation' }).getByRole('button', { name });

/** The page that an app shows, by the title of the app. */
export const appPage = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`);

/**
 * Presses a button in the page of an app. Waits until the app's frame can be pressed, because presses miss it while it
 * slides in.
 */
export async function pressInApp(page: Page, title: string, name: string | RegExp): Promise<void> {
  const frame = page.locator(`iframe[title="${title}"]`);
  const isHit = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === element;
  };
  await atRest(frame);
  await expect.poll(() => frame.evaluate(isHit)).toBe(true);
  await frame.contentFrame().getByRole('button', { name, exact: true }).click();
}

/** Returns the ids of the apps that the client has closed, as reported to the service. */
export async function closedApps(control: ControlClient): Promise<string[]> {
  const received = await control.order('received', {});
  return received
    .filter(({ operation }) => operation === 'SendAppControlPlaneEvent')
    .map(({ variables }) => (variables as { event: { appId: string } }).event.appId);
}

/** Waits until an element has stopped moving. A click inside a moving frame would miss its target. */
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

/** Presses a button that asks for files, and chooses them. */
export async function chooseFiles(button: Locator, files: Parameters<FileChooser['setFiles']>[0]): Promise<void> {
  const [chooser] = await Promise.all([button.page().waitForEvent('filechooser'), button.click()]);
  await chooser.setFiles(files);
}

/** Opens the client on a device that was used before. It starts with the login form instead of the registration. */
export async function openLogin(page: Page, path = '/'): Promise<void> {
  await page.addInitScript(() => {
    if (self === top) localStorage.setItem('hasOnceLoggedIn', 'true'); // apps made by members have no storage
  });
  await page.goto(path);
}

export async function logIn(page: Page, nick = 'Anna', path = '/'): Promise<void> {
  await openLogin(page, path);
  await submitLogin(page, nick);
  await expect(page.locator('#safe-area-inset-top')).toBeAttached();
}

export const submitLogin = (page: Page, nick: string, password?: string) =>
  submitLoginForm(landing(page), nick, password);

/** Submits the form of a login page that is open in the client's frame or in a tab. */
export async function submitLoginForm(form: FrameLocator | Page, nick: string, password = 'murvels'): Promise<void> {
  await form.getByPlaceholder('Dein Nickname').fill(nick);
  await form.getByPlaceholder('Passwort', { exact: true }).fill(password);
  await form.getByRole('button', { name: 'Einloggen' }).click();
}

/** Waits until the client has subscribed to events. The service doesn't repeat earlier ones. */
export const waitForSubscription = (control: ControlClient, name: string) =>
  expect
    .poll(async () =>
      (await control.order('connections', {})).some(({ subscriptions }) => subscriptions.includes(name)),
    )
    .toBe(true);

/** Opens the menu from the navigation of a phone. */
export const openMenu = (page: Page) => entry(page, /^Menü/).click();
