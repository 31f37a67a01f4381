/*
 * Checks how members find and join channels: through the tips and suggestions shown without a
 * channel, the tabs of the channel list, and its search. The small helpers return locators, which
 * are evaluated anew at each use, so they can be created before the list is open. On the phone,
 * the title bar tells which channel was joined. On the wide window, the list has to stay open
 * while numbers change or a search goes wrong.
 */
import type { Page } from '@playwright/test';
import { swipe } from './finger.ts';
import { desktop, expect, logIn, phone, test, titleBar, view } from './walk.ts';

const list = (page: Page) => view(page, 'channelList');
const openList = (page: Page) => page.getByRole('button', { name: 'Channels', exact: true }).click();
/**
 * The exact name matters, because "Spiele" would otherwise also match longer names that contain
 * it.
 */
const panel = (page: Page, name: string) => list(page).getByRole('region', { name, exact: true });
const tab = (page: Page, name: string) => list(page).getByRole('button', { name, exact: true });

/**
 * The same view shows either the open channel or, for a member without one, the tips and
 * suggestions.
 */
const dashboard = (page: Page) => view(page, 'channel');

test.describe('on a phone', () => {
  test.use(phone);

  test('a member without a channel sees tips and channels to join', async ({ page }) => {
    await logIn(page, 'Clara');
    await expect(dashboard(page)).toContainText('Hallo Clara!');
    const tip = (name: string) => dashboard(page).getByRole('button', { name });
    // Swiping a tip aside removes it for good, while tapping one, as below, opens the place where
    // it can be followed.
    await swipe(tip('Profilfoto hochladen'), 200);
    await expect(tip('Profilfoto hochladen')).toHaveCount(0);
    await tip('Erzähle etwas über dich').tap();
    await expect(page.getByText('Profil bearbeiten')).toBeVisible();
    await page.goBack();
    await expect(tip('Passe Murvels an dich an')).toBeVisible();

    await dashboard(page)
      .getByRole('button', { name: /^Pellix, / })
      .tap();
    await expect(titleBar(page)).toContainText('Pellix');
  });

  test('the channel list opens again at the tab from which a channel was joined', async ({ page, control }) => {
    await logIn(page);
    await openList(page);
    await tab(page, 'Spiele').tap();
    await panel(page, 'Spiele').getByRole('button', { name: 'Pellix' }).first().tap();
    await expect(titleBar(page)).toContainText('Pellix');
    // No tab is tapped this time: the list itself has to remember "Spiele", although joining the
    // channel had closed it.
    await openList(page);
    await expect(list(page).getByText('TOP SPIELE-CHANNELS')).toBeInViewport();

    // Known channels stay in the list if they can't be loaded again.
    await control.order('fault', { operation: 'GetRecommendedChannels', refusal: true, times: 1 });
    await tab(page, 'Empfohlen').tap();
    await expect(list(page).getByRole('group', { name: 'Zuletzt besucht' })).toBeInViewport();
  });

  test('the list shows all rooms of a channel and all channels of a category', async ({ page }) => {
    await logIn(page);
    await openList(page);
    await tab(page, 'Kategorien').tap();
    const categories = panel(page, 'Kategorien');
    await categories.getByRole('button', { name: 'Räume anzeigen' }).tap();
    // The comma ends the name of the room, so a room such as "Flirt 20" would not match.
    await categories.getByRole('button', { name: /^Flirt 2, / }).tap();
    await expect(titleBar(page)).toContainText('Flirt 2');
    await openList(page);
    await categories.getByRole('group', { name: 'Spiele' }).getByRole('button', { name: 'Alle' }).tap();
    await expect(list(page).getByText('Alle Spiele-Channels')).toBeVisible();
    // This step only leaves the list of the single category. The tabs must be back, not the
    // channel behind them.
    await page.goBack();
    await expect(tab(page, 'Kategorien')).toBeInViewport();
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('the open channel list updates the number of members', async ({ page, control }) => {
    test.setTimeout(90_000); // the client updates these numbers only from time to time
    // Keeps other members from coming and going, so that the count stays at 4 until Ben arrives.
    await control.order('life', { bustle: false });
    await logIn(page);
    await openList(page);
    const entry = (people: number) =>
      panel(page, 'Empfohlen').getByRole('button', { name: `Leipzig, ${people} Online` });
    await expect(entry(4)).toBeVisible();
    // By speaking in the channel, Ben becomes one of its members, which raises the count from 4 to
    // 5.
    await control.order('say', { nick: 'Ben', channel: 'Leipzig', text: 'Hallo' });
    await expect(entry(5)).toBeVisible({ timeout: 40_000 });
  });

  test('Enter in the search opens a hidden channel, and new members can’t create channels', async ({ page }) => {
    await logIn(page, 'Clara');
    await openList(page);
    await list(page).getByRole('button', { name: 'Channel suchen' }).click();
    // The text goes to whatever has the focus, so this relies on the button above placing it in
    // the search field.
    await page.keyboard.type('geheimclub');
    await page.keyboard.press('Enter');
    const dialog = page.getByRole('dialog');
    await expect(dialog.getByPlaceholder('Passwort')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(dialog).toHaveCount(0);

    await list(page).getByRole('textbox').fill('Wolkenkuckucksheim');
    await expect(list(page).getByText('Deine Suche ergab keine Treffer.')).toBeVisible();
    // For a name that doesn't exist, Enter leads to creating a channel, which Clara isn't allowed
    // to do yet. Waiting for the empty result first makes sure that the search has finished.
    await page.keyboard.press('Enter');
    await expect(dialog).toContainText('Du kannst noch keinen Channel erstellen.');
    await dialog.getByRole('button', { name: 'Alles klar' }).click();
    await list(page).getByRole('textbox').fill('');
    // This finds text on the page, not the content of the field, so the name must now be offered
    // by the list itself.
    await expect(list(page).getByText('Wolkenkuckucksheim')).toBeVisible();
  });
});
