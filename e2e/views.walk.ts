/*
 * Moves through the client's views, layers and screens, and checks what is visible, what has the
 * focus and what a step back closes. The wide window shows several views side by side, the phone
 * one at a time, and some walks change the size midway to test the passage between them. Steps
 * back come from the browser's history or, through `pressBack`, from a simulated Android phone.
 * After most steps the walks wait for the new state, since the next step would otherwise act on
 * the old screen.
 */
import type { Locator, Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { putFinger } from './finger.ts';
import { openSettings } from './open-settings.ts';
import {
  desktop,
  expect,
  landing,
  logIn,
  openMenu,
  phone,
  photoName,
  test,
  view,
  waitForSubscription,
} from './walk.ts';

/**
 * A string matches any part of a button's name, regardless of case. Where several buttons fit,
 * callers have to pick one, for example with `first()`.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** Presses the back button of an Android phone, which the app reports to the client. */
const pressBack = (page: Page) => page.evaluate(() => postMessage({ shell: 'event', name: 'app.onBackButton' }));
/** A screen of a view or layer, by its title. */
const screen = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

/**
 * Lets Lotte write to Anna and presses the card that announces it, which opens the mini chat.
 * Nothing is written back. The subscription has to exist first, because the service doesn't repeat
 * a message that came before it.
 */
async function answerLotte(page: Page, control: ControlClient) {
  await waitForSubscription(control, 'MessengerSubscription');
  await control.order('write', { from: 'Lotte', to: 'Anna', text: 'Hast du kurz Zeit?' });
  await page.locator('.Mur-NotificationCard').click();
}

/**
 * Expects the locator of an open profile and leaves its first photo open. `photoName` accepts
 * "Foto" or "Foto 3", but not the "Fotos" button that is pressed first.
 */
async function openFirstPhoto(profile: Locator) {
  await profile.getByRole('button', { name: /^Fotos/ }).click();
  await profile.getByRole('button', { name: photoName }).first().click();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an open layer keeps the focus, and returns it when it closes', async ({ page }) => {
    await logIn(page);
    const layer = page.locator('.Mur-ViewLayer');
    // `press` focuses the button before it sends the key. That gives the layer a place to return
    // the focus to, which the last check relies on.
    await button(page, 'Eigenes Profil').press('Enter');
    await expect(layer.getByRole('button').first()).toBeVisible();
    for (let press = 0; press < 4; press++) {
      await page.keyboard.press('Tab');
      // Finds a focused element in the navigation or in a view behind the layer. The count must
      // stay 0 after each Tab, or the focus has escaped.
      await expect(page.locator('nav :focus, [data-test-id^="view-"] :focus')).toHaveCount(0);
    }
    await page.keyboard.press('Escape');
    await expect(layer).toHaveCount(0);
    await expect(button(page, 'Eigenes Profil')).toBeFocused();
  });

  test('each step back shows another screen', async ({ page }) => {
    await logIn(page);
    await button(page, 'Einstellungen').click();
    const overview = screen(page, 'Einstellungen');
    // "Sounds" comes twice, so a history that merges repeated screens would be noticed.
    const pages = ['Sounds', 'Privatsphäre', 'Sounds'];
    for (const name of pages) {
      await overview.getByRole('button', { name }).click();
      await expect(screen(page, name)).toBeVisible();
    }
    // The last page is already on screen, so it is left out and the rest is walked backwards:
    // "Privatsphäre", then "Sounds". One more step back, after the loop, leads to the bare
    // overview.
    for (const name of pages.slice(0, -1).reverse()) {
      await page.goBack();
      await expect(screen(page, name)).toBeVisible();
    }
    await page.goBack();
    await expect(screen(page, 'Sounds')).toHaveCount(0);
    await expect(overview).toBeVisible();
  });

  test('the smiley box closes when a profile covers its input', async ({ page }) => {
    await logIn(page);
    await button(page, 'Smileys').click();
    await expect(button(page, ':freu:').first()).toBeVisible();
    await button(page, 'Eigenes Profil').click();
    await expect(button(page, ':freu:')).toHaveCount(0);
  });

  test('the input stays above the smiley box when the window becomes wide', async ({ page }) => {
    await page.setViewportSize({ width: 950, height: 900 });
    await logIn(page);
    await button(page, 'Smileys').click();
    // Measures the gap between the lower edge of the input and the first smiley. An input at 600
    // with a height of 40 and a smiley at 700 give 60. While one of them has no box the result is
    // 0, so a poll for more than 0 goes on.
    const roomAboveSmileys = async () => {
      const input = await view(page, 'channel').getByRole('textbox').boundingBox();
      const smiley = await button(page, ':freu:').first().boundingBox(); // null while the smileys are loading
      return input && smiley ? smiley.y - input.y - input.height : 0;
    };
    await expect.poll(roomAboveSmileys).toBeGreaterThan(0);
    await page.setViewportSize(desktop.viewport);
    await expect(button(page, 'Eigenes Profil')).toBeVisible();
    await expect.poll(roomAboveSmileys).toBeGreaterThan(0);
  });

  test('apps behind other views don’t reload, even when the window changes its size', async ({ page }) => {
    await logIn(page);
    for (const name of ['Quests', 'Apps und Spiele']) {
      // Both apps must have loaded before the recording below begins, or their first load would
      // count as a reload.
      await expect(page.frameLocator(`iframe[title="${name}"]`).getByRole('heading').first()).toBeAttached();
    }
    const loaded: string[] = [];
    // The main frame has no parent and is skipped. Each navigation of an embedded frame is noted,
    // and the list has to be empty at the end.
    page.on('framenavigated', frame => frame.parentFrame() && loaded.push(frame.url()));
    await button(page, /^Quests/).click();
    await expect(view(page, 'engagement')).toBeVisible();
    await button(page, 'Einstellungen').click();
    // The phone's size leaves room for one view, so the channel disappears behind the settings.
    // The apps have to outlast this and the way back to the wide window.
    await page.setViewportSize(phone.viewport);
    await expect(view(page, 'channel')).toBeHidden();
    await page.goBack();
    await expect(view(page, 'engagement')).toBeVisible();
    await page.setViewportSize(desktop.viewport);
    await expect(view(page, 'channel')).toBeVisible();
    expect(loaded).toEqual([]);
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('back and forward lead through screens and layers, also after a reload', async ({ page }) => {
    await logIn(page);
    await openMenu(page);
    await button(page, 'Einstellungen').click();
    await button(page, 'Darstellung').click();
    await expect(screen(page, 'Darstellung')).toBeVisible();
    await page.reload();
    await expect(screen(page, 'Darstellung')).toBeVisible();
    await page.goBack();
    await expect(screen(page, 'Einstellungen')).toBeVisible();
    await page.goBack();
    await expect(screen(page, 'Einstellungen')).toHaveCount(0);
    await expect(view(page, 'navigation')).toBeVisible();
    await page.goForward();
    await expect(screen(page, 'Einstellungen')).toBeVisible();

    await page.setViewportSize(desktop.viewport);
    await expect(view(page, 'settings')).toBeVisible();
    await expect(view(page, 'channel')).toBeVisible();
  });

  test('a layer that springs back can be caught and dragged again', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Darstellung');
    const layer = screen(page, 'Darstellung');
    const top = async () => (await layer.boundingBox())!.y;
    // Waits until the layer has slid in completely. A drag that starts earlier would begin at an
    // unknown height.
    await expect.poll(top).toBe(0);
    const first = await putFinger(page, 200, 20);
    await first.move(0, 80);
    await first.lift();
    // Stops the spring-back on its way. Without the pause, the layer might be back at 0 before the
    // second finger touches it.
    await page.evaluate(() => {
      for (const animation of document.getAnimations()) animation.pause();
    });
    const caughtAt = await top();
    expect(caughtAt).toBeGreaterThan(20);

    // Touches the layer 30 below its current upper edge. If it was caught at 60, the finger lands
    // at 90, and after the drag the edge must lie below 80. A layer that jumped to its end
    // position first would fail this.
    const second = await putFinger(page, 200, caughtAt + 30);
    await second.move(0, 50);
    expect(await top()).toBeGreaterThan(caughtAt + 20);
    await second.lift();
    await expect.poll(top).toBe(0);
  });

  // The two ways need different addresses, because the phone's button is reported by the shell,
  // which the address with `shell=android` selects.
  const waysBack = {
    "the browser's": { address: '/', goBack: (page: Page) => page.goBack() },
    "the phone's": { address: '/?shell=android', goBack: pressBack },
  };
  for (const [name, { address, goBack }] of Object.entries(waysBack)) {
    test(`each press of ${name} back button closes what lies on top, and nothing else`, async ({ page, control }) => {
      await control.order('life', { answers: false, bustle: false });
      await logIn(page, 'Anna', address);
      // The locator is evaluated at each use, so it means whichever layer is last at that moment:
      // first the profile, then the photo.
      const newest = page.locator('.Mur-ViewLayer').last();
      const miniChat = page.getByRole('dialog', { name: 'Mini-Chat' });
      // Each entry pairs something that is visible while the layer is open with the step that
      // opens it. The order matters, because a step starts from what the previous one left on
      // screen.
      const layers: [layer: Locator, open: () => Promise<void>][] = [
        [view(page, 'navigation'), () => openMenu(page)],
        [screen(page, 'Einstellungen'), () => button(page, 'Einstellungen').click()],
        [screen(page, 'Account & Sicherheit'), () => button(page, 'Account & Sicherheit').click()],
        [screen(page, 'Abonnements'), () => button(page, 'Abonnements').click()],
        [miniChat, () => answerLotte(page, control)],
        [button(page, 'Profil melden'), () => miniChat.getByRole('button', { name: 'Profil öffnen' }).first().click()],
        [button(page, 'Foto melden'), () => openFirstPhoto(newest)],
        [button(page, 'Tastatur'), () => newest.getByRole('button', { name: 'Smileys' }).click()],
      ];
      for (const [layer, open] of layers) {
        await open();
        await expect(layer).toBeVisible();
      }
      const open = [view(page, 'channel'), ...layers.map(([layer]) => layer)];
      // Starts with the channel and eight layers, so eight presses follow. The first one must hide
      // "Tastatur" and leave "Foto melden" visible. Checking the next layer too reveals a press
      // that closes two at once. The channel is never popped.
      while (open.length > 1) {
        await goBack(page);
        await expect(open.pop()!).toBeHidden();
        await expect(open.at(-1)!).toBeVisible();
      }
    });
  }

  test('“back” closes the smiley box, and the input moves back to the bottom', async ({ page }) => {
    await logIn(page);
    const top = async () => (await view(page, 'channel').getByRole('textbox').boundingBox())!.y;
    const before = await top();
    await button(page, 'Smileys').tap();
    // The input has to rise by more than 100 to count as moved. After "back" it must return to
    // exactly the height it had before.
    await expect.poll(top).toBeLessThan(before - 100);
    await page.goBack();
    await expect.poll(top).toBe(before);
    await expect(view(page, 'channel')).toBeVisible();
  });

  test('the phone’s back button leads back through the registration, also after a logout', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=android');
    await openMenu(page);
    await button(page, 'Abmelden').click();
    const questions = landing(page);
    await questions.getByRole('link', { name: 'Registrieren' }).click();
    await questions.getByRole('button', { name: 'Chatten' }).click();
    // Waits until the question has gone. If "back" were pressed sooner, the final check could pass
    // on the question that had never been left.
    await expect(questions.getByRole('button', { name: 'Chatten' })).toHaveCount(0);
    await pressBack(page);
    await expect(questions.getByRole('button', { name: 'Chatten' })).toBeVisible();
  });
});
