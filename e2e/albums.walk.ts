import type { Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { swipe } from './finger.ts';
import { chooseFiles, desktop, expect, logIn, lostConnection, phone, photoName, test } from './walk.ts';

const layer = (page: Page) => page.locator('.Mur-ViewLayer').last();
const titles = (page: Page) => layer(page).getByRole('textbox', { name: 'Titel des Albums' });

const onePixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==',
  'base64',
);
const file = (name: string, mimeType = 'image/png') => ({ name, mimeType, buffer: onePixel });

async function openAlbumEditor(page: Page): Promise<void> {
  await page.goto('/profile');
  await layer(page).getByText('Fotos', { exact: true }).click();
  await expect(titles(page).first()).toBeVisible();
}

async function openPhotosOf(page: Page, control: ControlClient, nick: string): Promise<void> {
  await page.goto(`/profile/${await control.idOf(nick)}`);
  await layer(page).getByRole('button', { name: photoName }).first().click();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('albums keep their order and their names', async ({ page, control }) => {
    const firstTitle = titles(page).first();
    const moveDown = layer(page).getByRole('button', { name: 'Album nach unten' }).first();
    const moved = page.locator('[id^="album-"]:focus-within');
    const moveUp = moved.getByRole('button', { name: 'Album nach oben' });
    await logIn(page);
    await openAlbumEditor(page);
    await layer(page).getByText('+ Album hinzufügen').first().click();
    await expect(firstTitle).toHaveValue('Neues Album');
    await firstTitle.fill('Berge');
    await moveDown.press('Enter');
    await expect(moved.getByRole('textbox'), 'the focus stays in the moved album').toHaveValue('Berge');
    await openAlbumEditor(page);
    await expect(firstTitle).toHaveValue('Wandern mit Elbkind');
    await moveDown.press('Enter');
    await expect(firstTitle).toHaveValue('Berge');

    await control.order('fault', { operation: 'ChangeAlbumOrder', refusal: true, delay: 500 });
    await moveUp.press('Enter');
    await expect(moveUp).toBeDisabled();
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    await expect(moveUp).toBeEnabled();
  });

  test('photos that fail to upload are named and can be uploaded again', async ({ page, control }) => {
    const photos = layer(page).getByRole('button', { name: photoName });
    await logIn(page);
    await openAlbumEditor(page);
    await layer(page).getByText('+ Album hinzufügen').first().click();
    await expect(titles(page).first()).toHaveValue('Neues Album');
    const before = await photos.count();
    await control.order('fault', { operation: 'CreateAlbumPhotoUploadUrl', refusal: true });
    const add = layer(page).getByRole('button', { name: 'Foto hinzufügen' }).first();
    await chooseFiles(add, [file('strand.png'), file('welle.gif', 'image/gif'), file('meer.png')]);
    await expect(page.getByText('Das Bild welle.gif hat ein falsches Dateiformat.')).toBeVisible();
    await expect(page.getByText('2 / 3 Bilder fehlgeschlagen')).toBeVisible();
    for (const name of ['strand.png', 'welle.gif']) await expect(page.getByText(name, { exact: true })).toBeVisible();
    await expect(photos).toHaveCount(before + 1);

    await page.getByRole('button', { name: 'Erneut versuchen' }).click();
    await expect(photos).toHaveCount(before + 2);
    await expect(page.getByText('1 / 2 Bilder fehlgeschlagen')).toBeVisible();

    await photos.nth(1).click({ button: 'right' });
    await expect(layer(page).getByText('1 Bild ausgewählt')).toBeVisible();
    await layer(page).locator('[id^="album-"]').first().getByRole('button', { name: 'Menü' }).click();
    await page.getByRole('menuitem', { name: 'Album löschen' }).click();
    await page.getByRole('button', { name: 'Ja, löschen' }).click();
    await expect(layer(page).getByText('Profil bearbeiten'), 'deleted photos aren’t selected').toBeVisible();
  });

  test('a new profile picture appears in the navigation, and a rejected one is reported', async ({ page, control }) => {
    const own = page.getByRole('button', { name: 'Eigenes Profil' }).locator('img').first();
    await logIn(page);
    const before = await own.getAttribute('src');
    await own.click();
    const change = layer(page).getByRole('button', { name: 'PROFILBILD ÄNDERN' });
    await chooseFiles(change, file('ich.png'));
    await expect(own).not.toHaveAttribute('src', before!);

    await control.order('fault', { operation: '/photos-loginjwtuploadprofile.pl', refusal: 'FALSE|Blocked' });
    await chooseFiles(change, file('ich.png'));
    await expect(page.getByText('Das Bild konnte nicht hochgeladen werden.')).toBeVisible();
  });

  test('a new photo description is saved when the photo is closed and can be continued, and deleting a photo shows the next one', async ({
    page,
  }) => {
    const forest = layer(page).locator('[role="button"]', { has: page.locator('img[src*="/1001-3?"]') });
    const choose = async (entry: string) => {
      await layer(page).getByRole('button', { name: 'Menü' }).click();
      await page.getByRole('menuitem', { name: entry }).click();
    };
    const description = page.getByPlaceholder('Füge eine Beschreibung hinzu');
    await logIn(page);
    await openAlbumEditor(page);
    await forest.click();
    await expect(page.getByText('2/4')).toBeInViewport();
    await choose('Beschreibung bearbeiten');
    await description.fill('Im Wald');
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Zurück', exact: true }).last().click();
    await expect(description).toHaveValue('Im Wald');
    await page.goBack();
    await expect(titles(page).first()).toBeVisible();
    await forest.click();
    await expect(page.getByText('Im Wald')).toBeInViewport();

    await choose('Beschreibung bearbeiten');
    await expect(description).toBeFocused();
    await page.keyboard.type(' mit Elbkind');
    await expect(description).toHaveValue('Im Wald mit Elbkind');
    await page.getByRole('button', { name: 'Beschreibung speichern' }).click();
    await expect(description).toHaveCount(0);

    await choose('Foto löschen');
    await page.getByRole('button', { name: 'Ja, löschen' }).click();
    await expect(page.getByText('2/3')).toBeVisible();
    await expect(page.getByText('Im Wald')).toHaveCount(0);
  });

  test('a second comment can be typed at once, and a rejected one stays in the field of its photo', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await openPhotosOf(page, control, 'Nordlicht');
    await expect(page.getByText('1/60')).toBeVisible();
    await page.keyboard.press('ArrowRight');
    await expect(page.getByText('2/60')).toBeVisible();
    const input = layer(page).getByRole('textbox', { name: 'Schreib was Nettes' });
    await input.fill('Ahoi!');
    await input.press('Enter');
    await page.keyboard.type('Verflixt!', { delay: 50 });
    await expect(layer(page).getByText('Ahoi!')).toBeVisible();
    await expect(input).toHaveText('Verflixt!');

    const refusal = { __typename: 'CantCommentError', reason: 'TEXT_FILTER' };
    await control.order('fault', { operation: 'SendAlbumPhotoComment', refusal });
    await page.keyboard.press('Enter');
    await expect(page.getByText('Bitte achte auf deine Wortwahl!')).toBeVisible();
    await expect(input).toHaveText('Verflixt!');

    await layer(page).getByRole('button', { name: 'Zurück' }).last().click();
    await expect(input).toHaveText('');
    await layer(page).getByRole('button', { name: 'Weiter' }).last().click();
    await expect(input).toHaveText('Verflixt!');
    await page.setViewportSize({ width: 800, height: 1000 });
    await expect(input).toHaveText('Verflixt!');
  });

  test('members can page past a profile picture that is also in an album', async ({ page, control }) => {
    await page.route('**/graphql', async route => {
      if (route.request().postDataJSON().operationName !== 'GetAlbumInfoForProfile') return route.continue();
      const json = await (await route.fetch()).json();
      const { albums, albumProfilePhoto } = json.data.user.user;
      albums[0].albumPhotos.splice(1, 0, albumProfilePhoto);
      await route.fulfill({ json });
    });
    await logIn(page);
    await openPhotosOf(page, control, 'Nordlicht');
    for (const place of ['1/61', '2/61', '3/61']) {
      await expect(page.getByText(place, { exact: true })).toBeInViewport();
      await page.keyboard.press('ArrowRight');
    }
  });

  test('a comment is stored once if its answer is lost', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(lostConnection, /status of 500/);
    await logIn(page);
    await control.order('fault', { operation: 'AlbumPhotoComments', status: 500 });
    await openPhotosOf(page, control, 'Nordlicht');
    await expect(layer(page).getByRole('button', { name: 'Erneut versuchen' })).toBeVisible();
    const input = layer(page).getByRole('textbox', { name: 'Schreib was Nettes' });
    const comments = layer(page).locator('.Mur-SwipeableRow');
    await page.route('**/graphql', async route => {
      const isComment = route.request().postDataJSON().operationName === 'SendAlbumPhotoComment';
      if (isComment) await route.fetch();
      return isComment ? route.abort('connectionreset') : route.continue();
    });
    await input.fill('Ahoi!');
    await input.press('Enter');
    await expect(comments).toHaveText([/Ahoi!/]);
    await expect(input).toHaveText('');

    // The connection stays away for so long that the comments can't be loaded either.
    await control.order('fault', { operation: 'AlbumPhotoComments', status: 500 });
    await input.fill('Schönes Boot!');
    await input.press('Enter');
    await expect(page.getByText('Keine Antwort vom Server.')).toBeVisible();
    await expect(input).toHaveText('Schönes Boot!');
    await input.press('Enter');
    await expect(comments).toHaveText([/Ahoi!/, /Schönes Boot!/]);
    await expect(input).toHaveText('');
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('members can delete their comment by a swipe, and close and reopen the comments', async ({ page, control }) => {
    await logIn(page);
    await openPhotosOf(page, control, 'Nordlicht');
    const input = layer(page).getByRole('textbox', { name: 'Schreib was Nettes' });
    await input.fill('Ahoi!');
    await layer(page).getByRole('button', { name: 'Senden' }).tap();
    const comment = layer(page).locator('.Mur-SwipeableRow', { hasText: 'Ahoi!' });
    await swipe(comment, -340);
    await expect(comment).toHaveCount(0);
    await layer(page).getByRole('button', { name: 'Schließen' }).last().tap();
    await expect(page.getByText('1/60')).toBeVisible();
    await layer(page).getByRole('button', { name: 'Kommentare anzeigen' }).tap();
    await expect(layer(page).getByText('Fotokommentare')).toBeVisible();
  });
});
