import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { openSettings } from './open-settings.ts';
import { desktop, entry, expect, layer, logIn, photoName, test, view } from './walk.ts';

/** Opens each screen, starting from the one before. */
const screens: Readonly<Record<string, (page: Page) => Promise<unknown>>> = {
  'the channel': page => expect(page.locator('.ChannelMessage').last()).toBeVisible(),
  'the menu for a member': async page => {
    await page.locator('.ChannelMessage').last().getByText('Mina', { exact: true }).click();
    await expect(page.getByRole('dialog').getByText('Ignorieren')).toBeVisible();
  },
  'the channel list': async page => {
    await page.keyboard.press('Escape');
    await entry(page, 'Channels').click();
    await expect(page.getByRole('group', { name: 'Beliebt' })).toBeVisible();
  },
  'a conversation': async page => {
    await entry(page, /^Messenger/).click();
    await page.locator('.Mur-ConversationRow').filter({ hasText: 'Basti' }).click();
    await expect(page.locator('.Mur-ChatBubbleRow').last()).toBeVisible();
  },
  'the choice of members to forward a message to': async page => {
    await page.locator('.Mur-ChatBubbleRow').last().getByText('Und ja, das Blech').click({ button: 'right' });
    await page.getByRole('menuitem', { name: 'Weiterleiten' }).click();
    await expect(page.getByRole('dialog').getByRole('switch').first()).toBeVisible();
  },
  'the contacts': async page => {
    await page.keyboard.press('Escape');
    await entry(page, /^Kontakte/).click();
    await expect(page.getByPlaceholder('Kontakt suchen')).toBeVisible();
  },
  'the visitors': async page => {
    await entry(page, /^Besucher/).click();
    await expect(view(page, 'profileVisitors').getByText('Lotte')).toBeVisible();
  },
  Picora: async page => {
    await entry(page, /^Picora/).click();
    await expect(page.locator('.PicoraCard').last()).toBeVisible();
  },
  'the apps': async page => {
    await entry(page, 'Apps und Spiele').click();
    await expect(page.locator('iframe').last()).toBeVisible();
  },
  'the settings': page => openSettings(page, 'Privatsphäre'),
  'the member’s own profile': async page => {
    await page.getByRole('button', { name: 'Eigenes Profil' }).click();
    await expect(layer(page).getByText('Beziehungsstatus')).toBeVisible();
  },
  'a photo with its comments': async page => {
    await layer(page).getByRole('button', { name: photoName }).first().click();
    await expect(page.getByRole('button', { name: 'Schließen' }).last()).toBeVisible();
  },
  'the profile editor': async page => {
    await page.goBack();
    await layer(page).getByRole('button', { name: 'Profil bearbeiten' }).click();
    await expect(layer(page).getByRole('textbox', { name: 'Hobbies', exact: true })).toBeVisible();
  },
  'the photo editor': async page => {
    await layer(page).getByText('Fotos', { exact: true }).click();
    await expect(layer(page).getByRole('textbox', { name: 'Titel des Albums' }).first()).toBeVisible();
  },
};

/** Returns the serious accessibility problems of a page. Contrast isn't checked, because the colours are given. */
async function findProblems(page: Page) {
  const { violations } = await new AxeBuilder({ page }).disableRules('color-contrast').exclude('iframe').analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes[0]!.html.slice(0, 200)} (${nodes.length})`);
}

test.use(desktop);

test('no screen has serious accessibility problems', async ({ page, control }) => {
  test.setTimeout(300_000);
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  for (const [name, open] of Object.entries(screens)) {
    await test.step(name, async () => {
      await open(page);
      expect.soft(await findProblems(page), name).toEqual([]);
    });
  }
});

test('a message can be forwarded and answered from its menu by keyboard', async ({ page, control }) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  await entry(page, /^Messenger/).press('Enter');
  const conversation = view(page, 'messenger');
  await expect(conversation.getByRole('region', { name: 'Messenger' })).toBeFocused();
  await conversation.getByRole('button', { name: 'Menü' }).first().press('Enter');
  await page.getByRole('menuitem', { name: 'Archivierte Gespräche' }).press('Enter');
  await expect(conversation.getByRole('region', { name: 'Archivierte Gespräche' })).toBeFocused();
  await page.goBack();
  const partner = page.locator('.Mur-ConversationRow').getByRole('button', { name: 'Basti', exact: true });
  await expect(partner).toHaveAccessibleDescription(/3 neue Nachrichten Und ja, das Blech ist noch da/);
  await partner.press('Enter');
  await expect(conversation.getByRole('region', { name: /^Basti/ })).toBeFocused();
  await expect(conversation.locator('[data-key]').nth(5)).toBeAttached();
  await control.order('write', { from: 'Basti', to: 'Anna', text: 'Kommst du ans Feuer?' });
  const message = conversation.locator('[data-key]').filter({ hasText: 'Kommst du ans Feuer?' });
  await expect(message).toBeVisible();
  await expect(conversation.getByRole('log', { name: 'Basti' })).toHaveText('Kommst du ans Feuer?');

  await conversation.getByRole('textbox').last().click();
  await expect(async () => {
    await page.keyboard.press('Shift+Tab');
    await expect(message).toBeFocused({ timeout: 100 });
  }).toPass();
  await expect(message).toHaveAccessibleName(/^Basti: Kommst du ans Feuer\?/);
  await page.keyboard.press('ArrowUp');
  await expect(message).not.toBeFocused();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('menu')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('menu')).toHaveCount(0);
  await expect(message).toBeFocused();

  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Weiterleiten' }).press('Enter');
  await page.getByPlaceholder('Kontakt suchen').press('Escape');
  await expect(message).toBeFocused();

  await page.keyboard.press('Enter');
  await expect(async () => {
    await page.keyboard.press('ArrowDown');
    await expect(page.getByRole('menuitem', { name: 'Antworten' })).toBeFocused({ timeout: 100 });
  }).toPass();
  await page.keyboard.press('Enter');
  await expect(conversation.getByRole('textbox').last()).toBeFocused();
  await page.keyboard.type('Gern!');
  await page.keyboard.press('Enter');
  await expect(conversation.locator('[data-key]').last()).toContainText('Kommst du ans Feuer?');
});

test('each conversation opened by keyboard has the focus, and the list of conversations after it was deleted', async ({
  page,
  control,
}) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  await entry(page, /^Messenger/).press('Enter');
  for (const name of ['Mirabelle', 'Basti']) {
    await page.locator('.Mur-ConversationRow').getByRole('button', { name, exact: true }).press('Enter');
    await expect(page.getByRole('region', { name: new RegExp(`^${name}`) })).toBeFocused();
  }
  await page
    .getByRole('region', { name: /^Basti/ })
    .getByRole('button', { name: 'Menü' })
    .first()
    .press('Enter');
  await page.getByRole('menuitem', { name: 'Gespräch entfernen' }).press('Enter');
  await expect(page.getByRole('region', { name: 'Messenger' })).toBeFocused();
});

test('a long list is a single tab stop, and archiving a row moves the focus to the next one', async ({
  page,
  control,
}) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  await entry(page, /^Messenger/).click();
  const rows = page.locator('.Mur-ConversationRow');
  const nick = (name: string) => rows.getByRole('button', { name, exact: true });
  await expect(nick('Basti')).toBeVisible();
  await view(page, 'messenger').getByRole('button', { name: 'Menü' }).first().focus();
  await page.keyboard.press('Tab');
  await expect(nick('Basti')).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await expect(nick('Nordlicht')).toBeFocused();

  await rows.filter({ hasText: 'Nordlicht' }).getByRole('button', { name: 'Menü' }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('menuitem', { name: 'Gespräch archivieren' }).press('Enter');
  await expect(nick('Nordlicht')).toHaveCount(0);
  await expect(nick('Mirabelle')).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Channel verlassen' })).toBeFocused();
});

test('the focus stays where a channel is left and joined by keyboard', async ({ page }) => {
  await logIn(page);
  const channel = page.getByRole('region', { name: 'Lagerfeuer' });
  await channel.getByRole('button', { name: 'Channel verlassen' }).press('Enter');
  await expect(view(page, 'channel').locator(':focus')).toContainText('Hallo Anna!');
  await view(page, 'channel')
    .getByRole('button', { name: /^Lagerfeuer/ })
    .press('Enter');
  await expect(channel).toBeFocused();
});

test('after a friend request was accepted by keyboard, the next one has the focus', async ({ page }) => {
  await logIn(page);
  await entry(page, /^Kontakte/).press('Enter');
  const requests = view(page, 'contacts').locator('.FriendRequestCard');
  await requests.first().getByRole('button', { name: 'Bestätigen' }).press('Enter');
  await expect(requests.nth(1).locator(':focus')).toBeVisible();
});

test('an album can be added, named and filled by keyboard', async ({ page }) => {
  await logIn(page);
  await page.goto('/profile');
  await layer(page).getByRole('button', { name: 'Fotos' }).press('Enter');
  const add = layer(page).getByRole('button', { name: '+ Album hinzufügen' }).first();
  const title = layer(page).getByRole('textbox', { name: 'Titel des Albums' }).first();
  await add.press('Enter');
  await expect(title).toHaveValue('Neues Album');
  await expect(add).toBeFocused();
  for (const name of ['Album nach unten', 'Titel des Albums', 'Menü', 'Foto hinzufügen', '+ Album hinzufügen']) {
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus')).toHaveAccessibleName(name);
  }
});

test('the chat is a single tab stop, and Enter on a nick opens the menu for that member', async ({ page, control }) => {
  await control.order('life', { answers: false, bustle: false });
  await logIn(page);
  await control.order('say', { nick: 'Bergziege', channel: 'Lagerfeuer', text: 'Ist noch Platz?' });
  const row = page.locator('[data-key]', { has: page.locator('.ChannelMessage') }).last();
  await expect(row).toContainText('Ist noch Platz?');
  await page.getByRole('textbox').last().click();
  await expect(async () => {
    await page.keyboard.press('Shift+Tab');
    await expect(row).toBeFocused({ timeout: 100 });
  }).toPass();
  await page.keyboard.press('Tab');
  await expect(row.getByText('Bergziege')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.locator('.Mur-DockedList :focus, .Mur-ListStop:focus')).toHaveCount(0);
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog')).toContainText('MACH WAS MIT BERGZIEGE');
});

for (const address of ['/landing-page/index.html', '/landing-page/login/index.html', '/landing-page/faq/index.html']) {
  test(`${address} has no serious accessibility problems`, async ({ page }) => {
    await page.goto(address);
    await expect(page.getByRole('button').or(page.getByRole('link')).first()).toBeVisible();
    expect(await findProblems(page)).toEqual([]);
  });
}
