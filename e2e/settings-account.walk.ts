/*
 * Checks the account settings: two-factor switches, password change and the answers to a deletion
 * request. The wide-window tests open the page through the settings menu, the phone test through a
 * pushed notification. Refused changes and outages are ordered from the service before the action
 * that is to meet them.
 */
import { DisableTanSystemDocument } from '../src/connection/operations/settings.generated.ts';
import { openSettings } from './open-settings.ts';
import { appPage, desktop, expect, logIn, phone, pressInApp, test } from './walk.ts';

test.describe('on a wide window', () => {
  test.use(desktop);

  test('two-factor authentication can be set for each action, and follows other devices after an outage', async ({
    page,
    control,
    expectedErrors,
  }) => {
    expectedErrors.push(/WebSocket connection/);
    await logIn(page);
    await openSettings(page, 'Account & Sicherheit');
    const factor = page.getByRole('switch', { name: 'TAN-System aktivieren' });
    await expect(page.getByText('DAS TAN-SYSTEM')).toBeVisible();
    await factor.click();
    await expect(page.getByText('Einmalige SMS-Bestätigung bei')).toBeVisible();

    // The delay keeps the first change pending while the second switch is clicked. The refusal
    // must then turn back the first switch alone and leave the second one on.
    await control.order('fault', { operation: 'UpdateTanSystemStatus', refusal: true, delay: 300 });
    const [trade, codes] = ['Tauschen von Smileys', 'Aktivieren von Smiley-Codes'].map(name =>
      page.getByRole('switch', { name }),
    );
    await trade!.click();
    await codes!.click();
    await expect(page.getByText('Deine Einstellungen konnten nicht gespeichert werden.')).toBeVisible();
    await expect(trade!).not.toBeChecked();
    await expect(codes!).toBeChecked();

    const amount = page.getByRole('textbox', { name: 'Transfer von Murvel' });
    // Zero is below the smallest accepted amount, so leaving the field corrects it to 1.
    await amount.fill('0');
    await amount.blur();
    await expect(amount).toHaveValue('1');
    await amount.fill('470');
    // The field isn't blurred by the test before going back, so this checks that leaving the page
    // keeps the 470 as well.
    await page.goBack();
    await page.getByRole('button', { name: 'Account & Sicherheit' }).click();
    await expect(amount).toHaveValue('470');

    // The sockets go first: the change made for Anna elsewhere then falls into the outage, and the
    // switch can follow only by catching up after it.
    await control.order('sockets', { refuse: 1500 });
    await control.act('Anna', DisableTanSystemDocument, {});
    await expect(factor).not.toBeChecked();
  });

  for (const [nick, answer] of [
    ['Ben', 'da du ein aktives Abo besitzt'],
    ['Gero', 'Die Löschung ist bereits in Bearbeitung'],
    ['Unantastbar', 'Kontaktiere den Support, um deinen Account löschen zu lassen'],
  ] as const) {
    // The nick in the title keeps the titles of the generated tests distinct.
    test(`${nick} sees why the account can’t be deleted`, async ({ page }) => {
      await logIn(page, nick);
      await openSettings(page, 'Account & Sicherheit');
      await page.getByRole('button', { name: 'Account löschen' }).click();
      await expect(page.getByText(answer)).toBeVisible();
    });
  }
});

test.describe('on a phone', () => {
  test.use(phone);

  test('a notification opens the account settings, where the password can be changed and the account deleted', async ({
    page,
    control,
  }) => {
    await logIn(page);
    // Starts on another settings page, so that the account page can be reached only through the
    // notification.
    await openSettings(page, 'Sounds');
    const callToAction = { __typename: 'NotificationCallToAction', text: 'Zeig her', slashCommand: '/tan Settings ' };
    // The description travels as a JSON string inside the event, not as an object.
    const description = JSON.stringify({ text: { text: 'Bist du es?' } });
    const event = { __typename: 'Notification', key: 'tan', title: 'Sicher ist sicher', description, callToAction };
    await control.order('push', { to: 'Anna', field: 'notificationReceived', event });
    await page.getByRole('alert').getByText('Zeig her').click();
    await page.getByRole('button', { name: 'Passwort ändern' }).click();
    const form = appPage(page, 'Passwort ändern');
    await form.getByLabel('Neues Passwort').fill('neu');
    // The old password is still empty here, which has to be rejected. The second attempt fills in
    // just that field and relies on the form keeping the new one.
    await pressInApp(page, 'Passwort ändern', 'Passwort ändern');
    await expect(form.getByText('Dein altes Passwort ist falsch.')).toBeVisible();
    await form.getByLabel('Altes Passwort').fill('murvels');
    await pressInApp(page, 'Passwort ändern', 'Passwort ändern');
    await expect(page.getByText('Dein Passwort wurde erfolgreich geändert.')).toBeVisible();
    await page.getByRole('button', { name: 'Account löschen' }).click();
    // Page locators don't look into frames, so the text has to be searched through the frame.
    await expect(page.frameLocator('iframe[title="Account löschen"]').getByText('Schade')).toBeVisible();
  });
});
