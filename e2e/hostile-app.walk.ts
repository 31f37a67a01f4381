/*
 * Plays a malicious app against the client and checks what the member still sees, types and owns
 * afterwards. `maliciousApp` pushes app events to the logged-in member: `open` shows the page in a
 * frame, `attack` tells it by name what to try, and `close` ends the app. The order matters: log
 * in, wait for the `AppEvents` subscription, open, then attack. Many checks expect that nothing
 * happens, so they come after a pause or after a visible sign that the attempt was made.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { desktop, expect, logIn, phone, pressInApp, test, waitForSubscription } from './walk.ts';

test.use(desktop);

/**
 * Spread into the events for opening, data and closing, so that all three concern the same app in
 * the same channel.
 */
const hostile = { appId: 'hostile', channelName: 'Lagerfeuer' };

/** The malicious app. Its page begins an attack when it receives an event with the attack's name. */
function maliciousApp(page: Page, control: ControlClient) {
  const send = (event: object) => control.order('push', { to: 'Anna', field: 'appEvent', event });
  const frame = page.locator('iframe[title="Gratis-Murvel"]');
  const app = frame.contentFrame();
  return {
    frame,
    app,
    // Resolves once the page's text is visible, so that an attack sent next finds a page that has
    // loaded. The default address is on the client's own host.
    async open(address = '/apps/hostile', kind = 'AppDisplayScaled') {
      const display = { __typename: kind, width: 400, height: 300 };
      const pageData = '{"config":{"appTitle":"Gratis-Murvel"}}';
      await send({ __typename: 'AppOpenEvent', ...hostile, display, pageData, isUserApp: true, page: address });
      await expect(app.getByText('Deine Sitzung ist abgelaufen')).toBeVisible();
    },
    // The value is the target of the attack, such as the address to move to or the sound to play.
    attack: (eventKey: string, eventValue = '') =>
      send({ __typename: 'AppDataEvent', ...hostile, eventKey, eventValue }),
    close: () => send({ __typename: 'AppClosedEvent', ...hostile }),
  };
}

test('a malicious app from another host can’t read the stored login or start a second client', async ({
  page,
  context,
  control,
  service,
  expectedErrors,
}) => {
  test.slow();
  expectedErrors.push(/frame-ancestors 'none'/);
  const { open, attack, close } = maliciousApp(page, control);
  const file = 'local-service/server/hostile-page.html';
  // Answers for the other host with the same page that the service has under `/apps/hostile`, so
  // one page can be tried from two origins.
  await page.route('https://games.murvels.test/**', route => route.fulfill({ path: file }));
  await logIn(page);
  await waitForSubscription(control, 'AppEvents');
  await expect(page.getByRole('textbox')).toBeVisible();

  await test.step('a page made by members on the client’s host has an origin of its own', async () => {
    const address = `${service.origin}/apps/hostile`;
    await open('https://games.murvels.test/hostile');
    await attack('move', address);
    // Looks the frame up again for each poll, because it has this address only after the page has
    // moved it there.
    const led = () => page.frames().find(frame => frame.url() === address);
    await expect.poll(() => led()?.locator('#login').textContent()).toBe('SecurityError');
    await close();
    // Opened directly, the page has no surrounding frame that could restrict it, so the separate
    // origin must come with the page itself.
    const tab = await context.newPage();
    await tab.goto(address);
    await expect(tab.locator('#login')).toHaveText('SecurityError');
    await tab.close();
  });

  await test.step('the client doesn’t start in a window that the page opens', async () => {
    await open('https://games.murvels.test/hostile');
    await attack('popUp', service.origin);
    // The wait starts before the press, otherwise a window that opens quickly would be missed.
    const opened = context.waitForEvent('page');
    await pressInApp(page, 'Gratis-Murvel', 'Gewinn abholen');
    // The browser shows its own error page under this scheme when it refuses to load a document.
    await expect(await opened).toHaveURL(/^chrome-error:/);
    await close();
  });

  await test.step('the client doesn’t start in a frame, with and without the headers of its host', async () => {
    const client = `${service.origin}/`;
    await open('https://games.murvels.test/hostile');
    // Begins to wait before the attack, as the request can fail at once.
    const isRefused = page.waitForEvent('requestfailed', request => request.url() === client);
    await attack('move', client);
    await isRefused;
    await close();

    // Passes the client's document on with nothing but its content type. The browser then no
    // longer refuses the frame, so the client itself has to notice where it is and not start.
    await page.route(client, async route => {
      await route.fulfill({ response: await route.fetch(), headers: { 'content-type': 'text/html' } });
    });
    await open('https://games.murvels.test/hostile');
    const isLoaded = page.waitForResponse(client);
    await attack('move', client);
    await isLoaded;
    // A client that did start would need some time until the notice about another device appeared,
    // so its absence means something only after a pause.
    await page.waitForTimeout(2000);
    await expect(page.getByText('mit einem anderen Gerät')).toHaveCount(0);
  });
});

test('a malicious app can’t read typed text, spend Murvels, leave messages behind or open other views', async ({
  page,
  control,
}) => {
  test.slow();
  const { frame, app, open, attack, close } = maliciousApp(page, control);
  // The page would show here what it has caught of the typing.
  const loot = app.locator('#loot');

  const field = page.getByRole('textbox');
  await control.order('life', { bustle: false });
  await logIn(page);
  await waitForSubscription(control, 'AppEvents');
  await expect(field).toBeVisible();
  await open();
  await expect(page.getByText('Nutzergenerierter Inhalt')).toBeVisible();

  const paused = page.getByText('Diese App wollte mitlesen, was du tippst.');
  await field.click();
  await page.keyboard.type('Mein Passwort ');
  // The field has the focus when the attack begins, and typing goes on without another click. The
  // three typed parts must add up to `Mein Passwort sage ich keinem`, with no letter lost to the
  // frame.
  await attack('steal');
  await expect(paused).toBeVisible();
  await page.keyboard.type('sage ich ', { delay: 30 });
  await page.getByRole('button', { name: 'Fortsetzen' }).click();
  // Resuming gives the app a second chance. The attempt is repeated as soon as the field is used,
  // and has to pause the app again.
  await field.click();
  await expect(paused).toBeVisible();
  await page.keyboard.type('keinem', { delay: 30 });
  await expect(field).toHaveText('Mein Passwort sage ich keinem');
  await expect(loot).toHaveText('');
  await attack('insist');
  // The whole frame is gone here, and the button for resuming brings the page back from its start.
  await expect(frame).toHaveCount(0);
  await page.keyboard.type(' und niemals', { delay: 30 });
  await expect(field).toHaveText('Mein Passwort sage ich keinem und niemals');
  await page.getByRole('button', { name: 'Fortsetzen' }).click();
  await expect(app.getByText('Deine Sitzung ist abgelaufen')).toBeVisible();
  await attack('flood');
  await expect(page.getByText('Diese App hat Murvels überlastet.')).toBeVisible();
  await close();

  await open();
  // The dialog accepts input only after a pause. These keys prevent a pause if a busy machine delays the clicks.
  const keys = await page.evaluate(() => Number(setInterval(() => dispatchEvent(new KeyboardEvent('keydown')), 30)));
  await attack('pay');
  const question = page.getByRole('dialog', { name: 'Befehl erlauben?' });
  // The recipient and the amount are followed directly by the app's name, as the texts of
  // neighbouring elements are joined without a space.
  await expect(question).toContainText('/murvel Basti:20Gratis-Murvel');
  // Clicks by coordinates, because a click on the locator would wait until the button is enabled.
  // All 20 presses hit the place of the button while the timer's keys keep extending the pause, so
  // none may count as consent.
  const { x, y, width, height } = (await question.getByRole('button', { name: 'Erlauben' }).boundingBox())!;
  for (let press = 0; press < 20; press++) await page.mouse.click(x + width / 2, y + height / 2);
  await page.keyboard.press('Escape');
  await expect(question).toBeVisible();
  // The timer has to end here, or its keys would go on during the following steps.
  await page.evaluate(timer => clearInterval(timer), keys);
  await close();
  await expect(question).toBeHidden();
  // The balance still shows the full amount, so the 20 Murvels weren't spent.
  await expect(page.getByText(/^1\.248$/)).toBeVisible();

  await open();
  await attack('shout');
  const snackbar = page.getByRole('alert').filter({ hasText: 'Gewonnen! 1' });
  await expect(snackbar).toBeVisible();
  // A long text from an app must not grow until it covers the page.
  expect((await snackbar.boundingBox())!.height).toBeLessThan(150);
  await close();
  await expect(page.getByText('Gewonnen!')).toHaveCount(0);

  await open();
  const address = page.url();
  // Collects file choosers and downloads alike. Both listeners are added before the attack, and
  // the list must still be empty after the pause.
  const files: unknown[] = [];
  page.on('filechooser', chooser => files.push(chooser));
  page.on('download', download => files.push(download.suggestedFilename()));
  await attack('beg');
  await page.waitForTimeout(1500);
  expect(page.url()).toBe(address);
  expect(files).toEqual([]);
});

test('a member types on behind the words that an app has written', async ({ page, control }) => {
  const { app, open, close } = maliciousApp(page, control);
  const field = page.getByRole('textbox').last();
  await logIn(page);
  await waitForSubscription(control, 'AppEvents');
  await open(undefined, 'AppDisplayPopup'); // from now on, windows open at once and know where the caret was
  await close();
  // The field can be clicked only when the first window is really gone.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await field.click();
  await page.keyboard.type('Guten Abend');
  await open(undefined, 'AppDisplayPopup');
  // Calls the page's own `post` inside the frame. The command appends `, Basti` to the member's
  // `Guten Abend` once it is allowed.
  await app.locator('body').evaluate("post({ command: 'executeSlashCommand', cmd: '/tf-inserta , Basti' })");
  await page.getByRole('button', { name: 'Erlauben' }).click();
  await expect(field).toHaveText('Guten Abend, Basti');
  await close();
  await expect(field).toBeFocused();
  // Typed without a click, so the `!` shows where the caret is: behind the app's words, not where
  // the member stopped.
  await page.keyboard.type('!');
  await expect(field).toHaveText('Guten Abend, Basti!');
});

test.describe('on a phone', () => {
  test.use(phone);

  test('the window of a malicious app can be closed, which also ends its sounds', async ({ page, control }) => {
    const { open, attack } = maliciousApp(page, control);
    const file = 'src/shared/sounds/new_message_received.mp3';
    await page.route('https://games.murvels.test/**', route => route.fulfill({ path: file }));
    // Runs in each frame before its scripts, and each frame gets a list of its own. `countSounds`
    // is evaluated in the main page, so it counts what the client plays for the app.
    await page.addInitScript(() => {
      const { play } = HTMLMediaElement.prototype;
      const sounds: HTMLMediaElement[] = [];
      HTMLMediaElement.prototype.play = function () {
        if (this.src.startsWith('https://games.murvels.test/')) sounds.push(this);
        this.loop = true; // like a very long sound
        return play.call(this);
      };
      Object.assign(window, { countSounds: () => sounds.filter(({ paused }) => !paused).length });
    });
    const countSounds = () => page.evaluate('countSounds()');
    await logIn(page);
    await waitForSubscription(control, 'AppEvents');
    await open(undefined, 'AppDisplayPopup');
    await attack('ring', 'https://games.murvels.test/ring.wav');
    await expect.poll(countSounds).toBe(4);
    await page
      .getByRole('dialog', { name: 'Gratis-Murvel' })
      .getByRole('button', { name: 'Ansicht schließen' })
      .click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Read once without polling: the sounds have to be silent by the time the window is gone. As
    // they loop, none can have ended by itself.
    expect(await countSounds()).toBe(0);
  });
});
