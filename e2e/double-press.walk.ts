/*
 * Checks that a second press shortly after the first does no harm when the first has changed what
 * lies under the pointer, and that quick presses meant as several still count. doubleClick and
 * doubleTap press once, wait long enough for the page to change and press again at the same place,
 * whatever is there by then. The tests run on a wide window with the mouse and on a phone with
 * touches. They look for traces of a second action, such as a smiley in the field, another opened
 * app or a repeated request.
 */
import type { Locator } from '@playwright/test';
import {
  appPage,
  atRest,
  desktop,
  entry,
  expect,
  landing,
  lines,
  logIn,
  miniChat,
  openLogin,
  openMenu,
  phone,
  photoName,
  test,
  titleBar,
  view,
} from './walk.ts';

/** Time from the first press to the second one, in ms. Playwright's own double click leaves the page none to change. */
const pause = 150;

async function doubleClick(button: Locator, pauseBetween = pause) {
  const { mouse } = button.page();
  // The click leaves the pointer on the middle of the button. The raw presses below don't look for
  // the button again, so they hit whatever has taken its place, even if the button is gone.
  await button.click();
  await button.page().waitForTimeout(pauseBetween);
  // With a count of 2 the browser reports the press as the second one of a double click, as it
  // does for a real mouse.
  await mouse.down({ clickCount: 2 });
  await mouse.up({ clickCount: 2 });
}

async function doubleTap(button: Locator) {
  // The middle is worked out once, before the first tap: a button at 100 with a width of 40 is
  // tapped at 120 both times. Measuring again would follow or miss a button that has moved.
  const { x, y, width, height } = (await button.boundingBox())!;
  const tap = () => button.page().touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await button.page().waitForTimeout(pause);
  await tap();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a double click does what a single one does', async ({ page }) => {
    await logIn(page);
    await expect(lines(page).first()).toBeVisible();

    // "Channel verlassen" appears below the pointer.
    await entry(page, /^Messenger/).click();
    await doubleClick(page.getByRole('button', { name: 'Ansicht schließen' }));
    await expect(view(page, 'messenger')).toBeHidden();

    await doubleClick(view(page, 'channel').getByRole('button', { name: 'Menü' }));
    // If both presses counted, the second could close the menu again.
    await expect(page.getByRole('menu')).toBeVisible();
    await page.keyboard.press('Escape');

    // The box opens where its button was.
    await doubleClick(view(page, 'channel').getByRole('button', { name: 'Smileys' }));
    await expect(page.getByRole('button', { name: /^:/ }).first()).toBeVisible();
    // A second press that counted would have hit a smiley in the box just opened and put it into
    // the field.
    await expect(page.locator('.SmileyToken')).toHaveCount(0);

    // The next request moves up.
    await entry(page, /^Kontakte/).click();
    await expect(page.getByText('Erhaltene Anfragen (2)')).toBeVisible();
    await doubleClick(page.getByRole('button', { name: 'Ablehnen' }).first());
    // One request must be left of the two; a second press that counted would have declined the one
    // that moved up.
    await expect(page.getByText('Erhaltene Anfragen (1)')).toBeVisible();

    // Belongs to the first step as well: a second press on "Channel verlassen" would have closed
    // this view.
    await expect(view(page, 'channel')).toBeVisible();
  });

  test('a double click asks for something once, although the answer arrives in between', async ({ page, control }) => {
    const content = { __typename: 'ConversationVisiblePhotoCommentMessageContent' } as const;
    await control.order('write', { from: 'Basti', to: 'Anna', onlyFor: 'Anna', content });
    await logIn(page);
    await doubleClick(titleBar(page).getByRole('button', { name: 'Channel-Info' }));

    await entry(page, /^Messenger/).click();
    await view(page, 'messenger').getByText('Basti').first().click();
    await doubleClick(view(page, 'messenger').getByRole('button', { name: 'löschen' }).last());
    const question = page.getByRole('dialog', { name: 'Kommentar löschen' });
    await expect(question).toHaveCount(1);
    await page.keyboard.press('Escape');
    // The old dialog has to be gone before the next double click, or it would be counted as the
    // new one.
    await expect(question).toHaveCount(0);
    // Repeats the check with 60 ms instead of 150, so the second press meets the page at an
    // earlier stage of opening the dialog.
    await doubleClick(view(page, 'messenger').getByRole('button', { name: 'löschen' }).last(), 60);
    await expect(question).toHaveCount(1);

    await page.goto('/profile');
    await page.getByText('Fotos', { exact: true }).last().click();
    await doubleClick(page.getByText('+ Album hinzufügen').first());
    await expect(page.getByRole('textbox', { name: 'Titel des Albums' }).first()).toHaveValue('Neues Album');

    // The list is kept by the service, so it outlasts the change to the profile page. Comparing
    // the whole filtered list proves that both operations came once and in this order; a repeated
    // one would add an entry.
    const received = (await control.order('received', {})).map(({ operation }) => operation);
    const requests = received.filter(operation => /^(SendMessage|CreateNewAlbum)$/.test(operation));
    expect(requests).toEqual(['SendMessage', 'CreateNewAlbum']);
  });

  test('quick presses of the same thing count', async ({ page }) => {
    await logIn(page);
    const field = view(page, 'channel').getByRole('textbox');
    await view(page, 'channel').getByRole('button', { name: 'Smileys' }).click();
    const smiley = page.getByRole('button', { name: /^:/ }).first();
    // These three clicks follow each other without the pause of doubleClick and stay on the same
    // smiley, so three smileys are expected.
    await smiley.click({ clickCount: 3, delay: 10 });
    await expect(field.locator('.SmileyToken')).toHaveCount(3);

    // Each press changes what is below the pointer.
    await page.goto('/profile');
    await page.getByText('Fotos', { exact: true }).last().click();
    await page.getByRole('button', { name: photoName }).first().click();
    // Slots out of sight are inert. As the locator is resolved anew at each use, it finds the
    // photo that is shown at that moment.
    const photo = page.locator('.Mur-CarouselSlot:not([inert])');
    await photo.click({ clickCount: 2, delay: 10, position: { x: 600, y: 200 } });
    // Starting at the first of four photos, two counted presses would have led to 3/4.
    await expect(photo).toContainText('2/4');
  });

  test('a double click on a link of the login page opens one page', async ({ page }) => {
    await openLogin(page);
    await doubleClick(landing(page).getByRole('link', { name: 'Registrieren' }));
    // The page for registering offers the way back to the login. A second press that counted could
    // have followed a link there.
    await expect(landing(page).getByRole('link', { name: 'Einloggen' })).toBeVisible();
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a double tap does what a single one does, but quick taps on two buttons both count', async ({ page }) => {
    await logIn(page);
    const channel = view(page, 'channel');
    await channel.getByRole('button', { name: 'Smileys' }).tap();
    const smileys = page.getByRole('button', { name: /^:/ });
    // The taps below aim at places on the screen, so the box should have stopped moving before
    // them.
    await atRest(smileys.first());
    await smileys.nth(0).tap();
    // Follows at once but on another button, so it must not be taken for the second half of a
    // double tap.
    await smileys.nth(1).tap();
    await expect(channel.locator('.SmileyToken')).toHaveCount(2);

    await page.getByRole('button', { name: /^Nickliste öffnen/ }).click();
    await doubleTap(page.getByRole('region', { name: 'Nickliste' }).getByRole('button', { name: 'Zurück' }));
    // The channel has to be in view after one step back.
    await expect(lines(page).first()).toBeVisible();
  });

  test('a double tap doesn’t reach the page of an app that opens under the finger', async ({ page }) => {
    await logIn(page);
    await openMenu(page);
    await doubleTap(page.getByRole('button', { name: 'Apps und Spiele' }).last());
    await expect(appPage(page, 'Apps und Spiele').getByText('Womit vertreibst du dir heute die Zeit?')).toBeVisible();
    // An app frame here would mean that the second tap had started an app from the page just
    // opened.
    await expect(page.locator('iframe[title="Drachenjagd"]')).toHaveCount(0);
  });

  test('a double tap opens the smiley box of the mini chat on iOS, too', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=ios');
    await page.getByRole('button', { name: 'Private Gespräche' }).click();
    await doubleTap(miniChat(page).getByRole('button', { name: 'Smileys' }));
    await page.getByRole('button', { name: /^:/ }).first().tap();
    // Exactly one smiley shows two things: the box was still open after the double tap, and the
    // second tap put nothing into the field.
    await expect(miniChat(page).locator('.SmileyToken')).toHaveCount(1);
  });

  test('a double tap opens the login page, and another one requests one e-mail for a new password', async ({
    page,
    control,
  }) => {
    await page.goto('/landing-page/index.html');
    await page.waitForTimeout(250); // an earlier tap would count as the second one of a double tap on the page before
    await doubleTap(page.getByRole('link', { name: 'Einloggen' }));
    await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
    const dialog = page.getByRole('dialog');
    await dialog.getByPlaceholder('Dein Nickname').fill('Anna');
    await doubleTap(dialog.getByRole('button', { name: 'Passwort zurücksetzen' }));
    await expect(dialog).toContainText('Wir haben dir eine E-Mail');
    await dialog.getByRole('button', { name: 'Okay' }).tap();
    // The mailbox is read once, so this comes after the dialog has confirmed the request. A second
    // request would show as a second e-mail.
    expect(await control.order('mailbox', {})).toHaveLength(1);
  });
});
