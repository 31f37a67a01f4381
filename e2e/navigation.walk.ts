/*
 * Walks through the navigation in a browser at wide, medium and phone sizes: entries that open
 * views, collapsing, badges, the phone's menu and entries that arrive late. The tests act on two
 * sides: as the logged-in member on the page, and through `control`, which changes data or lets
 * other members act while the page is open. A setting that the client should find at its start is
 * therefore made before `logIn`, and an event that it should notice live is ordered after it.
 * Views are checked by visibility, the bar's state mostly by its measured width.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { SetPicoraEnabledDocument } from '../src/connection/operations/privacy.generated.ts';
import { UpdateClientSettingsDocument } from '../src/connection/operations/settings.generated.ts';
import { desktop, entry, expect, landing, logIn, openMenu, phone, test, view } from './walk.ts';

const bar = (page: Page) => page.getByRole('navigation', { name: 'Navigation' });
const reload = async (page: Page) => {
  await page.reload();
  await expect(bar(page)).toBeVisible();
};

/**
 * Acts for Anna, so a test sees the effect in its page if Anna is the one logged in.
 */
const setPicoraEnabled = (control: ControlClient, enabled: boolean) =>
  control.act('Anna', SetPicoraEnabledDocument, { enabled });

/** Adds the entry "Picora", and waits until the client knows about it. */
async function addEntry(page: Page, control: ControlClient): Promise<void> {
  // A missing entry gives nothing to wait for, so a message serves as the marker. The badge has to
  // stand at 8 first. Then Picora is enabled, and Ben writes after that, so a badge of 9 shows
  // that the client has received what came later. Callers can then check that the entry is still
  // held back, without passing merely because the news hasn't arrived.
  await expect(entry(page, 'Messenger 8')).toBeVisible();
  await setPicoraEnabled(control, true);
  await control.order('write', { from: 'Ben', to: 'Anna', text: 'Hallo!' });
  await expect(entry(page, 'Messenger 9')).toBeVisible();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an entry opens and closes its view beside the chat, and changes the address', async ({ page }) => {
    await logIn(page);
    // The count of new messages is part of the entry's name, as in "Messenger 8", so the pattern
    // fixes just the beginning.
    await entry(page, /^Messenger/).click();
    await expect(view(page, 'messenger')).toBeVisible();
    await expect(view(page, 'channel')).toBeVisible();
    await expect(entry(page, /^Messenger/)).toHaveAttribute('aria-current', 'page');
    await expect(page).toHaveURL(/\/messenger$/);

    // The view has to come back after a reload, which loses everything the page held in memory.
    await reload(page);
    await expect(view(page, 'messenger')).toBeVisible();
    await entry(page, /^Messenger/).click();
    await expect(view(page, 'messenger')).toBeHidden();
    // Opening and closing each left a step in the history. The first "back" undoes the closing, so
    // the view returns, and the second undoes the opening.
    await page.goBack();
    await expect(view(page, 'messenger')).toBeVisible();
    await page.goBack();
    await expect(view(page, 'messenger')).toBeHidden();
  });

  test('the navigation stays collapsed until the member logs out', async ({ page }) => {
    await logIn(page);
    await page.getByRole('button', { name: 'Navigation einklappen' }).click();
    // The reload shows that the collapsed state is remembered, not merely held by the running
    // page. Collapsed, the bar is 56px wide, extended 240px.
    await reload(page);
    await expect(bar(page)).toHaveCSS('width', '56px');

    await entry(page, 'Abmelden').click();
    await landing(page).getByRole('button', { name: 'Als "Anna" anmelden' }).click();
    // Logging out forgets the collapsed state, even though the same member logs in again.
    await expect(bar(page)).toHaveCSS('width', '240px');
  });

  test('a narrower window keeps the open view, and has the navigation at the bottom', async ({ page }) => {
    await logIn(page);
    await entry(page, 'Einstellungen').click();
    await expect(view(page, 'settings')).toBeVisible();
    // At 700 pixels there is room for one view, and the one the member opened wins over the chat.
    // The entry "Menü" shows that the layout with the bar at the bottom is in use.
    await page.setViewportSize({ width: 700, height: 900 });
    await expect(view(page, 'channel')).toBeHidden();
    await expect(view(page, 'settings')).toBeVisible();
    await expect(entry(page, /^Menü/)).toBeVisible();
    await page.setViewportSize(desktop.viewport);
    await expect(view(page, 'channel')).toBeVisible();
    // Pressing the entry closes the view, so it still counts as open after both changes of size.
    await entry(page, 'Einstellungen').click();
    await expect(view(page, 'settings')).toBeHidden();
  });

  test('the badge of the messenger counts new messages', async ({ page, control }) => {
    await logIn(page, 'Ben');
    // A string given to `toHaveText` has to match the whole text, so this also proves that there
    // is no badge yet. With two messages the text becomes "Messenger2", without the space that the
    // accessible name has.
    await expect(entry(page, 'Messenger')).toHaveText('Messenger');
    await control.order('write', { from: 'Anna', to: 'Ben', text: 'Hallo!', times: 2 });
    await expect(entry(page, 'Messenger')).toHaveText('Messenger2');
  });

  test('a late entry waits until the mouse has left the navigation', async ({ page, control }) => {
    await logIn(page);
    // Without this wait, the count of 0 below could pass before the navigation has loaded its
    // entries.
    await expect(entry(page, /^Picora/)).toBeVisible();
    await setPicoraEnabled(control, false);
    await expect(entry(page, /^Picora/)).toHaveCount(0);
    // The mouse has to rest on the navigation before the entry is added, because that is what
    // holds the entry back.
    await entry(page, /^Kontakte/).hover();
    await addEntry(page, control);
    // This passes at once if the entry is missing, so it means something only because `addEntry`
    // has waited for the client to be up to date.
    await expect(entry(page, /^Picora/)).toHaveCount(0);
    await view(page, 'channel').hover();
    await expect(entry(page, /^Picora/)).toBeVisible();
  });
});

test('on a medium window, the extended navigation covers the content and collapses after a choice', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1100, height: 900 });
  await logIn(page);
  // Measured before extending. An equal box afterwards shows that the wider navigation lies over
  // the chat and doesn't push or shrink it.
  const chat = await view(page, 'channel').boundingBox();
  const extend = page.getByRole('button', { name: 'Navigation ausklappen' });
  await extend.click();
  await expect(bar(page)).toHaveCSS('width', '240px');
  expect(await view(page, 'channel').boundingBox()).toEqual(chat);
  await page.keyboard.press('Escape');
  await expect(bar(page)).toHaveCSS('width', '56px');
  // The focus returns to the button that extended the navigation, so a keyboard user can go on
  // from there.
  await expect(extend).toBeFocused();

  await extend.click();
  await entry(page, /^Kontakte/).click();
  await expect(view(page, 'contacts')).toBeVisible();
  await expect(bar(page)).toHaveCSS('width', '56px');
});

test.describe('on a phone', () => {
  test.use(phone);

  test('the menu shows the member, all entries by group, and a happy hour', async ({ page, control }) => {
    await logIn(page);
    await expect(bar(page).getByRole('button')).toHaveCount(5);
    await entry(page, /^Menü/).click();
    const menu = view(page, 'navigation');
    await expect(menu.getByRole('group')).toHaveCount(4);
    // Given a list, `toHaveText` checks the number and the order of the matches too, so a missing
    // or moved heading fails.
    await expect(menu.getByText(/^(CHATTEN|KENNENLERNEN|SPIELEN|MURVELS)$/)).toHaveText([
      'CHATTEN',
      'KENNENLERNEN',
      'SPIELEN',
      'MURVELS',
    ]);
    await expect(menu.getByRole('group').last().getByRole('button')).toHaveText(['Einstellungen', 'Abmelden']);
    await expect(menu.getByText('Anna')).toBeVisible();
    await expect(menu.getByText('BASIC')).toBeVisible();

    await expect(menu.getByText('Mehr Vorteile mit')).toBeVisible();
    await control.order('happyHour', { duration: 600_000, percentage: 50 });
    // The happy hour lasts 600,000 ms, which is ten minutes. The pattern accepts 00:09:50 to
    // 00:09:59, so the countdown has to be seen within its first ten seconds.
    await expect(menu.getByText(/HAPPY HOUR - NOCH 00:09:5\d - bis 50% Bonus/)).toBeVisible();
    await expect(entry(page, 'Menü')).toContainText('%');
    // A duration of 0 ends the happy hour, and the usual text takes its place again.
    await control.order('happyHour', { duration: 0 });
    await expect(menu.getByText('Mehr Vorteile mit')).toBeVisible();
  });

  test('the place beside the menu shows the last opened entry', async ({ page, control }) => {
    // Set before the login, so that the client starts with the place in the bar that follows the
    // last opened entry.
    await control.act('Anna', UpdateClientSettingsDocument, { settings: { navIconSlot: 'dynamic' } });
    await logIn(page);
    await entry(page, /^Menü/).click();
    await view(page, 'navigation')
      .getByRole('button', { name: /^Kontakte/ })
      .click();
    await expect(view(page, 'contacts')).toBeVisible();
    // The index counts from 0, so this is the fourth of the five buttons, just before "Menü".
    await expect(bar(page).getByRole('button').nth(3)).toContainText('Kontakte');
    await reload(page);
    await expect(bar(page).getByRole('button').nth(3)).toContainText('Kontakte');
  });

  test('a late entry waits until the menu is closed', async ({ page, control }) => {
    // Picora is switched off before the login, so that the menu is first built without it and
    // `addEntry` can add it late.
    await control.act('Anna', SetPicoraEnabledDocument, { enabled: false });
    await logIn(page);
    await openMenu(page);
    const menu = view(page, 'navigation');
    await expect(menu.getByText('Kontakte')).toBeVisible();
    await addEntry(page, control);
    await expect(menu.getByText('Picora')).toHaveCount(0);
    // Choosing an entry of the bar closes the menu, after which the new entry may appear.
    await entry(page, /^Channels/).click();
    await openMenu(page);
    await expect(menu.getByText('Picora')).toBeVisible();
  });

  test('a game and its channel can be in the bar together', async ({ page, control }) => {
    await control.act('Anna', UpdateClientSettingsDocument, { settings: { navIconSlot: 'Pellix' } });
    await logIn(page);
    await expect(entry(page, /^Pellix/)).toBeVisible();
    for (const channel of ['Pellix', 'Flirt']) {
      await page.getByRole('textbox').last().click();
      await page.keyboard.type(`/go ${channel}`);
      await page.getByRole('button', { name: 'Senden' }).click();
      // The second button names the current channel and the fourth holds the game. In the first
      // round both read "Pellix", and neither may displace the other. In the second round just the
      // channel's title changes to "Flirt".
      const titles = [/Channels/, new RegExp(channel), /Messenger/, /Pellix/, /Menü/];
      await expect(bar(page).getByRole('button')).toHaveText(titles);
    }
  });

  test('the navigation moves to the left when the phone is held sideways', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=android');
    const content = view(page, 'channel');
    await expect(bar(page)).toHaveCSS('height', '64px');
    await page.setViewportSize({ width: 844, height: 390 });
    // Resizing the viewport doesn't send the shell's event, so the test posts it to the page
    // itself.
    await page.evaluate(() =>
      postMessage({ shell: 'event', name: 'screenOrientation.onChange', args: ['landscape-primary'] }),
    );
    await expect(bar(page)).toHaveCSS('width', '56px');
    // The content begins at 56, exactly the width of the bar, so the bar stands to its left and
    // covers nothing.
    expect((await content.boundingBox())?.x).toBe(56);
  });
});
