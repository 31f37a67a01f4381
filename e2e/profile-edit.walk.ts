/*
 * Edits a member's own profile and checks what becomes of the changes. No test presses a button to
 * save: closing the editor is what saves, whichever way it happens. Each pass opens the profile,
 * then the editor, fills in fields, closes, and looks for the result in the profile or in the
 * messages.
 */
import type { Page } from '@playwright/test';
import { desktop, expect, layer, logIn, phone, test } from './walk.ts';

const field = (page: Page, name: string) => layer(page).getByRole('textbox', { name, exact: true });
const saved = (page: Page) => page.getByText('Änderungen gespeichert');

async function openEditor(page: Page): Promise<void> {
  await layer(page).getByRole('button', { name: 'Profil bearbeiten' }).click();
  // The editor is ready once this field is there, so callers can fill it in right away.
  await expect(field(page, 'Hobbies')).toBeVisible();
}

async function openOwnProfile(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Eigenes Profil' }).click();
  await expect(layer(page).getByText('Beziehungsstatus')).toBeVisible();
}

test.describe('on a wide window', () => {
  test.use(desktop);

  test('all changes are saved, however the editor is closed', async ({ page }) => {
    await logIn(page);
    await openOwnProfile(page);
    await openEditor(page);
    await field(page, 'Hobbies').fill('Backen, Tauchen');
    // Changing to the phone's layout and back must not lose text that isn't saved yet.
    await page.setViewportSize(phone.viewport);
    await expect(field(page, 'Hobbies')).toHaveValue('Backen, Tauchen');
    await page.setViewportSize(desktop.viewport);
    await layer(page).getByRole('button', { name: 'Zurück zur vorherigen Ansicht.' }).click();
    await expect(layer(page).getByText('Backen, Tauchen')).toBeVisible();
    await expect(saved(page)).toBeVisible();

    await openEditor(page);
    await field(page, 'Hobbies').fill('Segeln');
    // Escape closes the whole layer, unlike the back button above, so the profile has to be opened
    // again to see the result.
    await page.keyboard.press('Escape');
    await expect(layer(page)).toHaveCount(0);
    await openOwnProfile(page);
    await expect(layer(page).getByText('Segeln')).toBeVisible();

    await openEditor(page);
    await field(page, 'Hobbies').fill('Rudern');
    await page.goBack();
    await expect(layer(page).getByText('Rudern')).toBeVisible();
  });

  test('fields that can’t be saved are named, and an invalid one keeps the editor open', async ({ page, control }) => {
    await logIn(page);
    await openOwnProfile(page);
    await openEditor(page);
    // Has the right format, but February has no 31st day.
    await field(page, 'Geburtsdatum').fill('31.02.1997');
    // Moves the invalid field out of sight. The check of the viewport below then proves that the
    // refused closing leads back to it.
    await layer(page).getByText('Fotos', { exact: true }).click();
    await layer(page).getByRole('button', { name: 'Schließen' }).click();
    await expect(page.getByText('Das Feld Geburtsdatum hat einen ungültigen Wert.')).toBeVisible();
    await expect(layer(page).getByText('Bitte im Format TT.MM.JJJJ eingeben')).toBeInViewport();

    await field(page, 'Geburtsdatum').fill('17.05.1997');
    // Unlike the date, this value passes in the editor and is refused when saved, so the editor
    // closes and a message names the field.
    await field(page, 'Postleitzahl').fill('99999');
    await field(page, 'Hobbies').fill('Segeln');
    await control.order('fault', { operation: 'EditStringListEntry', refusal: true });
    await layer(page).getByRole('button', { name: 'Schließen' }).click();
    await expect(layer(page)).toHaveCount(0);
    const messages = [
      'Das Feld Postleitzahl konnte nicht gespeichert werden. Die Postleitzahl wurde nicht gefunden.',
      'Das Feld Hobbies konnte nicht gespeichert werden.',
      'Dein Profil konnte nicht gespeichert werden.',
    ];
    // The messages may come one after another, so each gets up to ten seconds and is awaited in
    // the order of the list.
    for (const message of messages) await expect(page.getByText(message)).toBeVisible({ timeout: 10_000 });

    await openOwnProfile(page);
    await openEditor(page);
    // The refused values are still there when the editor is opened again, so the member can
    // correct them without typing anew.
    await expect(field(page, 'Postleitzahl')).toHaveValue('99999');
    await expect(field(page, 'Hobbies')).toHaveValue('Segeln');
  });
});
