/*
 * Checks that settings take effect, survive a reload or an outage, and are taken back when the
 * service refuses them. The appearance walks judge the colour scheme by the rendered text colour
 * instead of the chosen option, and share `isDark` and `chooseDark` for that. The walks with
 * refusals first order a fault for one operation and then press its switch, so an earlier request
 * of the same operation must have arrived by then.
 */
import type { Page } from '@playwright/test';
import { openSettings } from './open-settings.ts';
import { desktop, expect, logIn, phone, test } from './walk.ts';

/** Returns true if the colour scheme is dark, which makes the text light. */
const isDark = (page: Page) =>
  page.getByText('Akzent', { exact: true }).evaluate(text => {
    // The first number of the computed colour is its red part: "rgb(255, 255, 255)" gives 255 and
    // counts as dark, "rgb(30, 30, 30)" gives 30 and doesn't. Without a number, red is 0 and the
    // scheme counts as light.
    const [red = 0] = getComputedStyle(text).color.match(/\d+/g)?.map(Number) ?? [];
    return red > 127;
  });

/**
 * Requires the appearance settings to be open in the light scheme, and fails at once otherwise. It
 * returns after the text has become light, so callers can go on without waiting.
 */
async function chooseDark(page: Page): Promise<void> {
  expect(await isDark(page)).toBe(false);
  await page.getByRole('combobox', { name: 'Farbschema' }).click();
  await page.getByRole('option', { name: 'Dunkel' }).click();
  await expect.poll(() => isDark(page)).toBe(true);
}

test.describe('on a phone', () => {
  test.use(phone);

  test('a chosen colour scheme and accent are kept after a reload', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Darstellung');
    await chooseDark(page);
    await page.getByRole('button', { name: 'Grün' }).click();
    // Finds the button only while it is pressed. A locator searches anew at each use, so the same
    // one also serves after the reload.
    const chosenGreen = page.getByRole('button', { name: 'Grün', pressed: true });
    await expect(chosenGreen).toBeVisible();

    await page.reload();
    await expect(chosenGreen).toBeVisible();
    expect(await isDark(page)).toBe(true);
  });

  test('settings opened during an outage are loaded when the connection is back', async ({
    page,
    context,
    expectedErrors,
  }) => {
    expectedErrors.push(/ERR_INTERNET_DISCONNECTED/, /Failed to fetch/); // requests interrupted by the outage
    await logIn(page);
    await page.getByText('Menü').click();
    await context.setOffline(true);
    // The menu was opened while still online, so the settings are what has to load without a
    // connection. The progress bar shows that they wait instead of failing.
    await page.getByText('Einstellungen', { exact: true }).click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByRole('button', { name: 'Darstellung' })).toBeVisible();
  });

  test('the last sound can be reached on a phone held sideways', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Sounds');
    // Swaps the width and height of `phone`. The click then has to scroll the switch into the low
    // window, and fails if it stays out of reach or covered.
    await page.setViewportSize({ width: 844, height: 390 });
    const wheel = page.getByRole('switch', { name: 'VIP' });
    await wheel.click();
    await expect(wheel).toBeChecked();
  });

  test('native web views can be turned off in the iOS app', async ({ page }) => {
    await logIn(page, 'Anna', '/?shell=ios');
    const openFunctions = async () => {
      await openSettings(page, 'Chat');
      await page.getByText('Funktion', { exact: true }).click();
    };
    await openFunctions();
    const webViews = page.getByRole('switch', { name: 'Experimentelle native Webviews (iOS)' });
    await expect(webViews).toBeChecked();
    // Turning the switch reloads the page. The wait starts before the click, because a load event
    // that fires earlier than the wait would be missed.
    await Promise.all([page.waitForEvent('load'), webViews.click()]);
    await openFunctions(); // the app starts at its first view after a reload
    await expect(webViews).not.toBeChecked();
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('a colour scheme chosen on one device doesn’t change another one', async ({ page, browser, baseURL }) => {
    await logIn(page);
    await openSettings(page, 'Darstellung');
    await chooseDark(page);

    // A page made by the browser gets a context with its own storage, like a second device. The
    // same member logs in there, so a scheme saved with the account would show up.
    const elsewhere = await browser.newPage({ ...desktop, baseURL });
    await logIn(elsewhere);
    await openSettings(elsewhere, 'Darstellung');
    expect(await isDark(elsewhere)).toBe(false);
    await elsewhere.close();
  });

  test('a rejected pause of the mentor system is reverted', async ({ page, control }) => {
    await logIn(page);
    await openSettings(page, 'Mentorsystem');
    const [today, fortnight] = [/Heute pausieren/, /14-Tage pausieren/].map(name => page.getByRole('switch', { name }));
    await today!.click();
    await expect(today!).toBeChecked();
    const sent = async () =>
      (await control.order('received', {})).filter(({ operation }) => operation === 'UpdateMentorPauseState');
    // The first pause must have reached the service before the refusal is ordered. Otherwise the
    // fault could hit that request instead of the one for 14 days.
    await expect.poll(sent).toHaveLength(1);

    await control.order('fault', { operation: 'UpdateMentorPauseState', refusal: true });
    await fortnight!.click();
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    await expect(fortnight!).not.toBeChecked();
    await expect(today!).toBeChecked();
  });

  test('turning Picora off removes it from the navigation, unless the service rejects that', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await openSettings(page, 'Picora');
    const leave = page.getByRole('switch', { name: 'Picora deaktivieren' });
    const entry = page.getByRole('button', { name: /^Picora/ });
    await control.order('fault', { operation: 'SetPicoraEnabled', refusal: true });
    await leave.click();
    await expect(page.getByText('Ups - da ist wohl etwas schief gelaufen.')).toBeVisible();
    await expect(leave).not.toBeChecked();
    // The pattern matches the navigation entry and one more button that remains. Therefore the
    // count goes from 2 to 1 when Picora is turned off, not to 0.
    await expect(entry).toHaveCount(2);
    await leave.click();
    await expect(entry).toHaveCount(1);
  });
});
