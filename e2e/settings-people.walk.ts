/*
 * Plays a member who changes the contact filter and the privacy settings, and checks which changes
 * last and which are taken back. The page is driven like a member would do it, while `control`
 * acts for a second device or orders the service to refuse an operation. Such an order has to come
 * before the input that it should hit. After a refusal, the walks look at the error text, at the
 * field that jumps back and at a neighbouring one that must stay.
 */
import { UpdateContactFilterSettingsDocument } from '../src/connection/operations/settings.generated.ts';
import { openSettings } from './open-settings.ts';
import { desktop, expect, logIn, phone, test } from './walk.ts';

const couldNotSave = 'Deine Einstellungen konnten nicht gespeichert werden.';

/**
 * Holds the complete filter that the second device saves. `profilePhotoRequired` is false although
 * the page has just turned it on, so a page that simply took over this object would lose its own
 * change.
 */
const filter = {
  allowedGender: 'FEMALE',
  minAge: 16,
  maxAge: 99,
  profilePhotoRequired: false,
  alwaysAllowRarizad: true,
  enableMessageSmoothing: true,
  onlyVerifiedMembers: false,
} as const;

test.describe('on a phone', () => {
  test.use(phone);

  test('the contact filter keeps the changes of two devices, and reverts only a rejected one', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await openSettings(page, 'Kontaktfilter');
    const photo = page.getByRole('switch', { name: 'Nur mit Profilfoto' });
    const verified = page.getByRole('switch', { name: 'Nur verifizierte Mitglieder' });
    await photo.click();
    await control.act('Anna', UpdateContactFilterSettingsDocument, { settings: filter });
    // Waits until the other device's change has reached the page, so that the next switch is
    // pressed on a form that already contains it.
    await expect(page.getByRole('combobox', { name: 'Geschlecht' })).toHaveValue('Nur Frauen');
    await verified.click();
    await page.reload();
    await expect(page.getByRole('combobox', { name: 'Geschlecht' })).toHaveValue('Nur Frauen');
    await expect(photo).toBeChecked();
    await expect(verified).toBeChecked();

    await control.order('fault', { operation: 'UpdateContactFilterSettings', refusal: true });
    const oldest = page.getByRole('textbox', { name: 'Alter Maximum' });
    await oldest.fill('44');
    await oldest.blur();
    await expect(page.getByText(couldNotSave)).toBeVisible();
    // 99 is the `maxAge` that the second device saved above. The refused 44 falls back to it,
    // while the earlier switch stays on.
    await expect(oldest).toHaveValue('99');
    await expect(verified).toBeChecked();
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('an age that is being typed is saved by "back", and reset together with a rejected one', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await openSettings(page, 'Kontaktfilter');
    const [youngest, oldest] = ['Alter Minimum', 'Alter Maximum'].map(name => page.getByRole('textbox', { name }));
    // Waits until the field is gone before opening the filter again. Otherwise the next check
    // could read the old field instead of a newly opened one.
    const leaveAndReturn = async () => {
      await page.goBack();
      await expect(oldest!).toHaveCount(0);
      await page.getByRole('button', { name: 'Kontaktfilter', exact: true }).click();
    };
    await control.order('fault', { operation: 'UpdateContactFilterSettings', refusal: true });
    await youngest!.fill('30');
    // Filling this field takes the focus from the first one, so 44 is still being typed when the
    // refusal of 30 arrives. It is dropped too, and the field shows 99 again.
    await oldest!.fill('44');
    await expect(page.getByText(couldNotSave)).toBeVisible();
    await expect(oldest!).toHaveValue('99');
    await leaveAndReturn();
    await expect(oldest!).toHaveValue('99');

    // No new refusal is ordered, so this save has to succeed. Nothing leaves the field before
    // "back", which therefore has to save the 47 itself.
    await oldest!.fill('47');
    await leaveAndReturn();
    await expect(oldest!).toHaveValue('47');
  });

  test('a rejected option for nickname changes is reverted, and the others stay', async ({ page, control }) => {
    await logIn(page);
    await openSettings(page, 'Privatsphäre');
    await expect(page.getByText(/^Noch \d Tage?$/)).toHaveCount(3);
    // The delay keeps the first change unanswered while the second switch is pressed. Both end up
    // checked for opposite reasons: the icon returns to its old state, and the greeting keeps its
    // new one.
    await control.order('fault', { operation: 'ChangeNicknameChangeOptions', refusal: true, delay: 500 });
    const [icon, greeting] = ['Spezielles Nicklistenicon', /Persönliche Begrüßung/].map(name =>
      page.getByRole('switch', { name }),
    );
    await icon!.click();
    await greeting!.click();
    await expect(page.getByText(couldNotSave)).toBeVisible();
    await expect(icon!).toBeChecked();
    await expect(greeting!).toBeChecked();
  });

  test('the privacy settings still work without the options for nickname changes', async ({ page }) => {
    await page.route('**/api-gateway/graphql', async route => {
      if (route.request().postDataJSON().operationName !== 'PrivacySettingsQuery') return route.fallback();
      const response = await route.fetch();
      const answer = await response.json();
      // The real answer is fetched first and a single field is emptied, so everything else on the
      // page works with genuine data.
      answer.data.user.privacySettings.nicknameChangeOptions = null;
      return route.fulfill({ response, json: answer });
    });
    await logIn(page);
    await openSettings(page, 'Privatsphäre');
    await page.getByRole('radio', { name: 'nur Freunde' }).click();
    await expect(page.getByRole('radio', { name: 'nur Freunde' })).toBeChecked();
  });

  test('the privacy settings say when the history of nicknames can be hidden', async ({ page }) => {
    await logIn(page, 'Ben');
    await openSettings(page, 'Privatsphäre');
    await expect(page.getByText('Die Option kannst du in 2 Tagen deaktivieren')).toBeVisible();
  });
});
