/*
 * Checks the apps that belong to the client as a whole: they open from the navigation, a slash
 * command, a notification or a link, and should keep running behind other views. Each walk logs in
 * through `enter` and then works on two levels, the client's own page and the page of an app
 * inside its frame. Whether an app survived is read from `data-state` in its document and from the
 * addresses that `recordLoads` collects. `control` steers the service from outside the browser: it
 * acts for the member, pushes events, delays answers and reads back what was received.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { JoinChannelByNameDocument } from '../src/connection/operations/channel.generated.ts';
import { SendSlashCommandDocument } from '../src/connection/operations/session.generated.ts';
import { appPage, desktop, entry, expect, logIn, phone, pressInApp, test, view } from './walk.ts';

/**
 * Waits for the heading to be attached, not visible, because this app starts hidden in the
 * background. A walk that continued earlier could record the app's first load as a reload. `path`
 * replaces the start address, for example to name an app in it.
 */
async function enter(page: Page, path?: string) {
  await logIn(page, 'Anna', path);
  await expect(appPage(page, 'Apps und Spiele').getByRole('heading')).toBeAttached();
}

/** Returns a list that grows with each page loaded in a frame. It contains the last parts of their addresses. */
function recordLoads(page: Page): string[] {
  const loaded: string[] = [];
  // The event also fires for the page itself, which has no parent frame and is skipped. The
  // address "/apps/pellix" is recorded as "pellix"; a query is dropped with the rest of the
  // address.
  page.on(
    'framenavigated',
    frame => frame.parentFrame() && loaded.push(new URL(frame.url()).pathname.split('/').at(-1)!),
  );
  // The listener goes on filling this same array, so callers must keep the reference and poll it
  // instead of copying it.
  return loaded;
}

const sentCommands = async (control: ControlClient) =>
  (await control.order('received', {}))
    .filter(({ operation }) => operation === 'SendSlashCommand')
    .map(({ variables }) => (variables as { event: { command: string } }).event.command);

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a favourite game opens from the navigation and keeps running behind other views', async ({ page }) => {
    await enter(page);
    for (const name of ['engagement', 'globalApps']) {
      await expect(view(page, name), 'apps that start with the client stay in the background').toBeHidden();
    }
    await entry(page, 'Pellix 3').click();
    const game = appPage(page, 'Pellix');
    await pressInApp(page, 'Pellix', 'Würfeln');
    await expect(entry(page, 'Pellix 3')).toHaveAttribute('aria-current', 'page');

    // Recording starts only after the game has answered a press, so its first load isn't counted
    // and the list must still be empty at the end.
    const loaded = recordLoads(page);
    await entry(page, /^Quests/).click();
    await expect(game.locator('html')).toHaveAttribute('data-state', 'background');
    await entry(page, 'Pellix 3').click();
    await expect(game.locator('html')).toHaveAttribute('data-state', 'active');
    await expect(game.getByText('1 Würfe')).toBeInViewport();
    expect(loaded).toEqual([]);

    // Unlike a change to another view, this button ends the game: its heading is gone, not just
    // hidden.
    await page.getByRole('button', { name: 'Zurück zur vorherigen Ansicht.' }).click();
    await expect(game.getByRole('heading')).toHaveCount(0);
    // The press happens inside the app's frame, but the entry disappears from the client's
    // navigation outside it.
    await pressInApp(page, 'Apps und Spiele', 'Favoriten leeren');
    await expect(entry(page, 'Pellix 3')).toHaveCount(0);
  });

  test('a game that loses its connection opens again in its place, also behind another view', async ({ page }) => {
    await enter(page);
    await entry(page, 'Apps und Spiele').click();
    await pressInApp(page, 'Apps und Spiele', /Pellix/);
    const game = appPage(page, 'Pellix');
    // Waits for the theme class on the document first, because the second call follows a reload
    // and must not press a button in a page that isn't set up yet.
    const loseConnection = async () => {
      await expect(game.locator('html')).toHaveClass('light');
      await pressInApp(page, 'Pellix', 'Verbindung verlieren');
    };
    await expect(game.getByRole('heading')).toBeInViewport();
    const loaded = recordLoads(page);
    await loseConnection();
    await expect.poll(() => loaded).toEqual(['pellix']);
    // The view changes right after this second loss, so the game reloads behind the messenger. It
    // must then report "background" and leave the messenger in front.
    await loseConnection();
    await entry(page, /^Messenger/).click();
    await expect.poll(() => loaded).toEqual(['pellix', 'pellix']);
    await expect(game.locator('html')).toHaveAttribute('data-state', 'background');
    await expect(view(page, 'messenger')).toBeVisible();

    await page.goBack();
    await expect(game.locator('html')).toHaveAttribute('data-state', 'active');
    // The reloads must not have added steps of their own: one step back leaves the messenger, and
    // this one leaves the game for the list of apps.
    await page.getByRole('button', { name: 'Zurück zur vorherigen Ansicht.' }).click();
    await expect(page.locator('iframe[title="Pellix"]')).toHaveCount(0);
    await expect(appPage(page, 'Apps und Spiele').getByRole('heading')).toBeInViewport();
  });

  test('the smiley exchange opens in front of the chat or in the background, depending on the command', async ({
    page,
    control,
  }) => {
    await enter(page);
    const trade = view(page, 'smileyTrade');
    const loaded = recordLoads(page);
    const event = { command: '/opensystemapp SmileyAuctionApp' };
    await control.act('Anna', SendSlashCommandDocument, { event });
    await expect(appPage(page, 'Smiley-Börse').getByText(':koch:')).toBeInViewport();
    await pressInApp(page, 'Smiley-Börse', 'Schließen');
    await expect(trade).toBeHidden();

    // This command loads the app without showing it: its content gets attached while the view
    // stays hidden. The entry in the navigation then only brings it to the front.
    await page.getByRole('textbox').last().click();
    await page.keyboard.type('/tb-show smileyClick');
    await page.keyboard.press('Enter');
    await expect(appPage(page, 'Smiley-Börse').getByText(':koch:')).toBeAttached();
    await expect(trade).toBeHidden();
    await entry(page, 'Smiley-Börse').click();
    await expect(appPage(page, 'Smiley-Börse').getByText(':koch:')).toBeInViewport();
    // Each of the two commands causes one load. A third would mean that pressing the entry had
    // loaded the waiting app again. Other frames may load meanwhile, hence the filter.
    expect(loaded.filter(name => name === 'SmileyAuctionApp')).toHaveLength(2);
  });

  test('"back" and Escape close a dialog of the quests before the quests', async ({ page }) => {
    await enter(page);
    await entry(page, /^Quests/).click();
    // The dialog isn't drawn in the frame of the quests but in a separate overlay frame, so it has
    // to be looked up there.
    const frame = page.locator('iframe[name="system-app-overlay-presenter"]');
    const dialog = frame.contentFrame().getByRole('dialog');
    for (const close of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
      await pressInApp(page, 'Quests', 'Mir gefallen die Quests!');
      // Closing starts only once the overlay is fully opaque, so that "back" or Escape meets a
      // dialog that is really open.
      await expect(frame).toHaveCSS('opacity', '1');
      await expect(dialog).toBeVisible();
      await close();
      await expect(dialog).toBeHidden();
      await expect(view(page, 'engagement')).toBeVisible();
    }
    // With no dialog left, the same step back now closes the quests themselves.
    await page.goBack();
    await expect(view(page, 'engagement')).toBeHidden();
  });

  test('a notification opens the quests at a task or at a tab', async ({ page, control }) => {
    await enter(page);
    const follow = async (slashCommand: string) => {
      const callToAction = { __typename: 'NotificationCallToAction', text: 'Zeig her', slashCommand };
      // `description` is JSON inside a string, so the visible text sits two levels deep in it.
      const event = {
        __typename: 'Notification',
        key: 'news',
        title: 'Neues',
        description: '{"text":{"text":"Schau mal."}}',
        icon: null,
        callToAction,
      };
      await control.order('push', { to: 'Anna', field: 'notificationReceived', event });
      await page.getByText('Zeig her').click();
    };
    const quests = appPage(page, 'Quests');
    await follow('/engagementsystem 7');
    await expect(quests.getByRole('heading')).toHaveText('Rosenkavalier');
    // The quests are still open at the task when this arrives, so the open app has to move to the
    // tab.
    await follow('/engagement');
    await expect(quests.getByRole('heading')).toHaveText('Serien');
  });

  test('the shop opens once, however often its button is pressed while the answer is late', async ({
    page,
    control,
  }) => {
    await enter(page);
    // Two seconds leave enough time for the second press to happen while the first command is
    // still unanswered.
    await control.order('fault', { operation: 'SendSlashCommand', delay: 2000 });
    const buy = page.getByRole('button', { name: /Mehr kaufen/ });
    await buy.click();
    await expect(page.getByRole('alert').filter({ hasText: 'Wird geladen' })).toBeVisible();
    await buy.click();
    await expect(appPage(page, 'Murvel kaufen').getByRole('heading')).toBeVisible();
    await expect(page.getByText('Wird geladen')).toBeHidden();
    expect((await sentCommands(control)).filter(command => command.startsWith('/buymurvel'))).toHaveLength(1);
  });

  test('an app named in a link opens once after the login', async ({ page, control }) => {
    await enter(page, '/?app=KALENDER');
    await expect(page.getByRole('dialog', { name: 'Kalender' })).toBeVisible();
    // The capital letters of the link arrive as a command in small letters. Comparing the whole
    // list also proves that the command was sent once.
    expect((await sentCommands(control)).filter(command => command.includes('kalender'))).toEqual(['/kalender buy']);
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a game that needs the channel closes when the member joins from another device', async ({ page, control }) => {
    await enter(page);
    await entry(page, /^Menü/).click();
    await view(page, 'navigation').getByRole('button', { name: 'Apps und Spiele' }).click();
    await pressInApp(page, 'Apps und Spiele', /Drachenjagd/);
    await expect(appPage(page, 'Drachenjagd').getByRole('heading')).toBeInViewport();
    // The service joins the channel for Anna without any action in the browser, which is how
    // another device looks to this client.
    await control.act('Anna', JoinChannelByNameDocument, { name: 'Quorvan', confirmed: true, pixelDensity: 1 });
    await expect(page.getByRole('alert')).toContainText('da die Verbindung zum Channel unterbrochen wurde');
    await expect(appPage(page, 'Apps und Spiele').getByRole('heading')).toBeInViewport();
  });
});
