/*
 * Runs the client in a browser page and plays the part of the desktop program around it. The page
 * and the simulated host talk through window.postMessage: openWindow collects the calls the page
 * makes, and tell sends events to the page. The tests act in the page or give orders to the local
 * service through control, then look among the calls for the expected command. The collected calls
 * are not cleared during a test, so finding one proves that it was made at some time, not that it
 * was the latest.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import type { DesktopMessage } from '../src/core/native/simulated-desktop-host.ts';
import { expect, test, waitForSubscription } from './walk.ts';

type Call = Extract<DesktopMessage, { desktop: 'call' }>;

const rows = (page: Page) => page.locator('.Mur-ConversationRow');

/** Opens the client as a window of the desktop edition, in which Anna is already logged in. */
async function openWindow(page: Page, control: ControlClient, kind: 'sidebar' | 'messenger') {
  const calls: Call[] = [];
  // The array lives in the test process, out of reach for code in the page, so this function
  // carries the calls across. It has to exist before the page is opened.
  await page.exposeFunction('noteCall', (call: Call) => calls.push(call));
  // An init script runs before the scripts of the page, so the token and the listener are in place
  // when the client starts. The token is passed as an argument because the function can't use
  // variables of the test.
  await page.addInitScript(
    deviceToken => {
      window.desktopPageData = { deviceToken };
      window.addEventListener('message', ({ data }) => {
        // The events sent by tell arrive at this listener as well; they carry "event" instead of
        // "call" and are left out.
        if (data?.desktop === 'call') (window as unknown as { noteCall(call: Call): void }).noteCall(data);
      });
    },
    await control.order('deviceToken', { nick: 'Anna' }),
  );
  await page.goto(`/?desktop=${kind}`);
  // Events sent before the client is ready could find nobody listening, so the helper returns
  // after this call has arrived.
  await expect.poll(() => calls.map(({ name }) => name)).toContain('triggerAppReadiness');
  return {
    calls,
    tell: (name: string, data?: unknown) =>
      page.evaluate(event => window.postMessage(event, location.origin), { desktop: 'event', name, data }),
  };
}

test.describe('beside the channel', () => {
  test.use({ viewport: { width: 260, height: 700 } });

  test('the list uses the colours of the channel, and opens conversations in another window', async ({
    page,
    control,
  }) => {
    const { calls, tell } = await openWindow(page, control, 'sidebar');
    // The colours are sent in answer to the request of the page, as its host would do.
    await expect.poll(() => calls.map(({ args }) => args[0])).toContain('requestChannelDesign');
    await tell('channelDesign', { backgroundColor: '#20304a', borderColor: '#ffcc99', theme: 'dark' });
    const background = () =>
      rows(page)
        .first()
        .evaluate(row => {
          // A row may be transparent itself, so the loop climbs to the nearest ancestor with a
          // background. If none has one the result is undefined, and the poll tries again. The
          // expected value is #20304a in decimal: 20 is 32, 30 is 48 and 4a is 74.
          for (let element: Element | null = row; element; element = element.parentElement) {
            const { backgroundColor } = getComputedStyle(element);
            if (backgroundColor !== 'rgba(0, 0, 0, 0)') return backgroundColor;
          }
        });
    await expect.poll(background).toBe('rgb(32, 48, 74)');

    await expect(page.getByText('Basti', { exact: true })).toBeVisible();
    // The messages ordered next are meant to arrive as live updates, so the subscription has to
    // exist first.
    await waitForSubscription(control, 'MessengerSubscription');
    await control.order('write', { from: 'Basti', to: 'Anna', text: 'Noch da?', times: 100 });
    // One hundred new messages and those unread before may add up to any number from 100 to 199.
    await expect(page.getByText(/^1\d\d$/).first()).toBeVisible();
    await expect(page.locator('.Mur-NotificationCard')).toHaveCount(0);
    await page.setViewportSize({ width: 119, height: 700 });
    await expect(page.getByText('Basti', { exact: true })).toHaveCount(0);
    // At 119 px the name is no longer shown as text, but the button must still carry it as its
    // accessible name.
    await page.getByRole('button', { name: 'Basti' }).click();
    await expect.poll(() => calls.map(({ name }) => name)).toContain('executeOpenMessengerSlashCommand');
    // The press hands the conversation over to the host, so no text field may open in this narrow
    // window.
    await expect(page.getByRole('textbox')).toHaveCount(0);
  });
});

test.describe('in a window of its own', () => {
  test.use({ viewport: { width: 900, height: 700 } });

  test('the messenger reports a lost connection and can request a new one', async ({ page, control }) => {
    const { calls, tell } = await openWindow(page, control, 'messenger');
    await tell('disconnected');
    const reconnect = page.getByRole('button', { name: 'Neu verbinden' });
    await reconnect.click();
    await expect.poll(() => calls.map(({ args }) => args[0])).toContain('/reconnect');
    await tell('connected');
    await expect(reconnect).toHaveCount(0);
  });

  test('channels open in the desktop edition, and the conversation stays open', async ({ page, control }) => {
    // Written before the window opens, so the message is part of the conversation when it is
    // loaded. The part in braces is shown as the link "#Flirt".
    await control.order('write', { from: 'Basti', to: 'Anna', text: 'Komm nach {^Flirt}!' });
    const { calls } = await openWindow(page, control, 'messenger');
    await rows(page).filter({ hasText: 'Basti' }).first().click();
    await page.getByText('Lagerfeuer', { exact: true }).first().click();
    await page.locator('.Mur-ChatBubbleRow').last().getByText('#Flirt').click();
    await expect.poll(() => calls.map(({ args }) => args[0])).toContain('/go Flirt');
    // Needs no polling, since this channel was pressed before the one just waited for.
    expect(calls.map(({ args }) => args[0])).toContain('/go Lagerfeuer');
    await expect(page.locator('.Mur-ChatBubbleRow').last()).toBeVisible();
  });
});
