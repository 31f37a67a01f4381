/*
 * Drives the messenger client against a local service and checks that sessions, sockets and logins
 * survive renewal, outages and a second window. The tests steer the service through `control`,
 * which causes faults, writes messages and reports what it has received. `start` records the
 * subscriptions and a page element once the client has settled, and later steps compare against
 * both. Errors that an outage will log are announced in `expectedErrors` before they can occur.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { desktop, entry, expect, lines, logIn, lostConnection, openLogin, submitLogin, test } from './walk.ts';

test.use(desktop);

const messenger = (page: Page) => entry(page, /^Messenger/);

/** Returns the subscriptions of each open socket, as reported by the service. */
async function readSubscriptions(control: ControlClient): Promise<string[][]> {
  const connections = await control.order('connections', {});
  // Sorting makes two readings comparable with `toEqual`, whatever order the client subscribed in.
  return connections.map(({ subscriptions }) => subscriptions.sort());
}

async function countCalls(control: ControlClient, name: string): Promise<number> {
  const received = await control.order('received', {});
  return received.filter(({ operation }) => operation === name).length;
}

const countRenewals = (control: ControlClient) => countCalls(control, 'RefreshSessionToken');

/** Logs in as Ben and waits for all subscriptions. `isUntouched` returns false once the client has restarted. */
async function start(page: Page, control: ControlClient) {
  await logIn(page, 'Ben');
  await expect(messenger(page)).toHaveText('Messenger');
  await page.waitForLoadState('networkidle');
  // The ads and the listed members are the last to be subscribed to.
  const last = expect.arrayContaining(['AdFreeAcquired', 'MultipleUserOnlineUpdated']);
  // The outer array has one element, so exactly one socket may be open. Its list may hold more
  // than the two names.
  await expect.poll(() => readSubscriptions(control)).toEqual([last]);
  // A handle stays bound to this one node, while a locator would find the replacement after a
  // restart and hide it.
  const layout = await page.locator('#safe-area-inset-top').elementHandle();
  return {
    subscriptions: await readSubscriptions(control),
    isUntouched: () => layout!.evaluate(element => element.isConnected),
  };
}

test('a session is renewed for hours without restarting the client or its socket', async ({ page, control }) => {
  const sockets: string[] = [];
  let pongs = 0;
  // The listener has to be in place before `start` opens the page, or the first socket and its
  // pong would be missed.
  page.on('websocket', socket => {
    sockets.push(socket.url());
    socket.on('framereceived', ({ payload }) => {
      if (String(payload).includes('"pong"')) pongs += 1;
    });
  });
  // Installed before the page loads, so that the client's timers run on the clock that is moved
  // forward below.
  await page.clock.install();
  await control.order('sessions', { life: 6 * 60_000 });
  const client = await start(page, control);
  await expect.poll(() => pongs).toBe(1);

  for (let renewal = 1; renewal <= 3; renewal++) {
    // The service gets a total offset, the page a relative jump: in round 3 the offset is 270,000
    // and the page has jumped three times by 90,000. The service moves first, so it is already at
    // the new time when the page's timers fire. One renewal and one pong precede the loop, hence 2
    // of each after round 1.
    await control.order('clock', { offset: renewal * 90_000 });
    await page.clock.fastForward(90_000);
    await expect.poll(() => countRenewals(control)).toBe(1 + renewal);
    await expect.poll(() => pongs).toBe(1 + renewal);
  }
  await control.order('write', { from: 'Anna', to: 'Ben', text: 'Noch da?' });
  await expect(messenger(page)).toHaveText('Messenger1');
  expect(await client.isUntouched()).toBe(true);
  expect(sockets).toHaveLength(1);
  expect(await readSubscriptions(control)).toEqual(client.subscriptions);
});

test('a lost connection is restored with the missed messages, also after the session has ended', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/WebSocket connection/);
  const client = await start(page, control);
  const banner = page.getByText('Verbindung verloren - neue Verbindung wird aufgebaut');

  await control.order('sockets', { refuse: 60_000 });
  await expect(banner).toBeVisible();
  // Written while sockets are refused, so the client can't receive it live and has to catch up
  // after reconnecting.
  await control.order('write', { from: 'Anna', to: 'Ben', text: 'Bist du im Tunnel?' });
  await control.order('sockets', { refuse: 0 });
  await expect(messenger(page)).toHaveText('Messenger1');
  await expect(banner).toBeHidden();
  // Waits for the last query that the client repeats after an outage. Later, it would cause another renewal.
  await expect.poll(() => countCalls(control, 'IpDetectionUrl')).toBe(2);

  // Counted afresh, since the outage may have caused renewals of its own. Only the one that
  // follows the ended session matters here.
  const renewals = await countRenewals(control);
  await control.order('sessions', { end: 'Ben' });
  await expect.poll(() => countRenewals(control)).toBe(renewals + 1);
  await expect.poll(() => readSubscriptions(control)).toEqual(client.subscriptions);
  await expect(banner).toBeHidden();
  expect(await client.isUntouched()).toBe(true);
});

test('a connection counts as lost only after its first attempt has ended', async ({ page, expectedErrors }) => {
  expectedErrors.push(/subscription client error/);
  let endAttempt = () => {};
  // The handler doesn't connect to the server, so the attempt stays without an answer until
  // `endAttempt` closes it. Each new socket replaces the function.
  await page.routeWebSocket('**/subscriptions', socket => {
    endAttempt = () => void socket.close({ code: 1011 });
  });
  await logIn(page);
  await expect(lines(page).first()).toBeVisible();
  const banner = page.getByText('Verbindung verloren - neue Verbindung wird aufgebaut');
  await expect(banner).toHaveCount(0);
  endAttempt();
  await expect(banner).toBeVisible();
});

test('a client opened during an outage starts at the same view when the connection is back', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(lostConnection, /WebSocket connection/, /status of 500/);
  await logIn(page);
  await messenger(page).click();
  await expect(page).toHaveURL(/messenger/);
  const place = page.url();
  await control.order('outage', { duration: 60_000 });
  await page.reload();
  await expect(page.getByText('Verbindung verloren - neue Verbindung wird aufgebaut')).toBeVisible();
  // Set while the outage still lasts, so that the first renewal afterwards fails once and the
  // client has to try again.
  await control.order('fault', { operation: 'RefreshSessionToken', times: 1, status: 500 });
  await control.order('outage', { duration: 0 });
  await expect(page.locator('#safe-area-inset-top')).toBeAttached();
  expect(page.url()).toBe(place);
});

test('a picture that failed to load shows nothing until the connection is back', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/ERR_FAILED/);
  await page.route('**/photos/picora-*', route => route.abort());
  await logIn(page);
  await entry(page, /^Picora/).click();
  const picture = page.locator('.PicoraCard img').first();
  // The natural width tells the cases apart: 0 for a broken picture, 1 for the transparent pixel,
  // more for the real photo.
  const readWidth = () => picture.evaluate(image => (image as HTMLImageElement).naturalWidth);
  await expect.poll(readWidth, 'a transparent pixel instead of a broken picture').toBe(1);
  // The block has to go before the sockets are dropped, because the reconnection is what makes the
  // client load the picture again.
  await page.unrouteAll();
  await control.order('sockets', { drop: true });
  await expect.poll(readWidth).toBeGreaterThan(1);
});

test('two members can be logged in in two windows of the same browser', async ({ page, context, control }) => {
  // A page of the same context shares cookies and local storage with the first one, so the two
  // logins could overwrite each other.
  const other = await context.newPage();
  let startClient = () => {};
  const start = new Promise<void>(resolve => {
    startClient = resolve;
  });
  // The second window shows its form, but its client starts only after Anna's login.
  await other.route('**/assets/*.js', route => start.then(() => route.continue()));
  for (const window of [page, other]) await openLogin(window);
  await submitLogin(page, 'Anna');
  await expect(messenger(page)).toBeVisible();
  await submitLogin(other, 'Ben');
  startClient();
  await expect(messenger(other)).toBeVisible();

  await page.getByRole('button', { name: 'Abmelden' }).click();
  await expect(page.locator('#landing-frame')).toBeVisible();
  await control.order('write', { from: 'Anna', to: 'Ben', text: 'Bin weg!' });
  await expect(messenger(other)).toHaveText('Messenger1');
  // The reload shows that Ben's login outlives Anna's logout in storage too, and not just in the
  // running client.
  await other.reload();
  await expect(messenger(other)).toHaveText('Messenger1');
});
