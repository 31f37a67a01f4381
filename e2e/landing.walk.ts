/*
 * Walks through the pages in front of the client: login, password reset, shop, questions and the
 * way back after a logout. Tests steer the service through `control`, which can delay or fail an
 * operation, publish a notice, and return the sent letters and received orders. Impatient use is a
 * common theme, with double clicks, corrections during a pending request and input before the
 * scripts are there. Later groups take away a file, the scripts or the network, and expect the
 * pages to remain usable.
 */
import type { Locator, Page } from '@playwright/test';
import {
  desktop,
  expect,
  ignoredHeader,
  landing,
  logIn,
  loginPage,
  namedHost,
  phone,
  submitLoginForm,
  test,
} from './walk.ts';

const shopPage = '/landing-page/shop/index.html';

/**
 * Tells the client from the login page. The element only has to exist, as it needn't have a
 * visible size.
 */
const isLoggedIn = (page: Page) => expect(page.locator('#safe-area-inset-top')).toBeAttached();

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('a forgotten password can be replaced by the link in an e-mail', async ({ page, control }) => {
      await page.goto(loginPage);
      await submitLoginForm(page, 'Anna', 'vergessen');
      await expect(page.getByRole('alert')).toContainText('Das Passwort ist leider falsch.');
      await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
      const dialog = page.getByRole('dialog');
      // The nickname is taken over from the failed login, so it needn't be typed twice.
      await expect(dialog.getByPlaceholder('Dein Nickname')).toHaveValue('Anna');
      // The delay keeps the first request pending while the second click of the double click
      // arrives.
      await control.order('fault', { operation: '/api/resetpassword/start', delay: 500 });
      await dialog.getByRole('button', { name: 'Passwort zurücksetzen' }).dblclick();
      await expect(dialog).toContainText('Wir haben dir eine E-Mail mit einem Link');
      await dialog.getByRole('button', { name: 'Okay' }).click();
      await expect(dialog).toBeHidden();

      const [letter, ...more] = await control.order('mailbox', {});
      // Exactly one letter may have been sent, in spite of the double click.
      expect(more).toEqual([]);
      await page.goto(letter?.link ?? '');
      const field = page.getByPlaceholder('Neues Passwort');
      await field.fill('mit Leerzeichen');
      await field.press('Enter');
      // The space makes the service or the form reject the first password. The link must survive
      // that, as the same page then accepts `unvergesslich`.
      await expect(page.getByText('darf keine Leerzeichen enthalten')).toBeVisible();
      await field.fill('unvergesslich');
      await field.press('Enter');
      await expect(page.getByText('Dein Passwort ist geändert.')).toBeVisible();
      await page.getByRole('button', { name: 'Zum Login' }).click();
      await expect(page.getByPlaceholder('Dein Nickname')).toBeVisible();
      // Going back has to skip the page of the used link and lead to the login page that was open
      // before it.
      await page.goBack();
      await expect(page).toHaveURL(loginPage);

      // Logging in with the new password proves that it was stored, not just confirmed on screen.
      await submitLoginForm(page, 'Anna', 'unvergesslich');
      await isLoggedIn(page);
    });

    test('the shop accepts an order only if all required fields are filled, and only once', async ({
      page,
      control,
    }) => {
      await page.goto(shopPage);
      await page.getByRole('button', { name: 'Warme Tasse vergrößern' }).click();
      // The enlarged picture takes the focus, so Escape works without a click into it.
      await expect(page.getByLabel('Warme Tasse', { exact: true })).toBeFocused();
      await page.keyboard.press('Escape');
      await page.getByRole('combobox').selectOption('2');
      await page.getByRole('button', { name: 'In den Warenkorb' }).click();
      // Leaving the cart must not reset the chosen number, and going forward again must still show
      // the total for two cups.
      await page.goBack();
      await expect(page.getByRole('combobox')).toHaveValue('2');
      await page.goForward();
      await expect(page.getByText('Gesamt: 25,80 €')).toBeVisible();

      const fields = {
        'E-Mail': 'anna@murvels.test',
        'Vor- und Nachname': 'Anna',
        Straße: 'Weg 1',
        Postleitzahl: '12345',
      };
      for (const [name, value] of Object.entries({ ...fields, Ort: 'Köln' })) await page.getByLabel(name).fill(value);
      const terms = page.getByRole('checkbox', { name: 'Ich stimme den AGB zu.' });
      await page.getByRole('button', { name: 'AGB' }).click();
      // Opening the terms from the text beside the box must not count as agreeing to them.
      await expect(terms).not.toBeChecked();
      await page.getByRole('button', { name: 'Zahlungspflichtig bestellen' }).click();
      // The first attempt lacks only the consent, so the focus has to move to that box and no
      // order may be sent.
      await expect(terms).toBeFocused();
      await terms.check();
      await page.getByRole('button', { name: 'Zahlungspflichtig bestellen' }).dblclick();
      await expect(page.getByRole('row', { name: 'productCount 2' })).toBeVisible();
      const received = await control.order('received', {});
      // Counts what reached the service: the attempt without consent and the second click must not
      // appear, which leaves one order.
      expect(received.filter(({ operation }) => operation.endsWith('/order.html'))).toHaveLength(1);
      // No company was entered, yet the order still lists the field.
      await expect(page.getByRole('row', { name: 'companyName' })).toBeVisible();
    });
  });
}

test.describe('between client and login page', () => {
  test.use(desktop);

  test('after a logout, a login that was stored for the whole domain is gone as well', async ({
    page,
    service,
    expectedErrors,
  }) => {
    expectedErrors.push(ignoredHeader);
    // Uses a host name with the port of the service, because a cookie can be valid for a whole
    // domain only under a name, not under an IP address.
    await page.goto(`http://${namedHost}:${new URL(service.origin).port}${loginPage}`);
    await submitLoginForm(page, 'Anna', 'murvels');
    await isLoggedIn(page);
    await page.getByText('Abmelden').click();
    await expect(landing(page).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();
    // If the login for the domain had survived the logout, the reload would send it again and open
    // the client instead.
    await page.reload();
    await expect(landing(page).getByRole('button', { name: 'Als "Anna" anmelden' })).toBeVisible();
  });

  test('the last member can log in with one press, or be removed from the login page', async ({ page }) => {
    await logIn(page);
    await page.getByText('Abmelden').click();
    await landing(page).getByRole('button', { name: 'Als "Anna" anmelden' }).click();
    await isLoggedIn(page);
    await page.getByText('Abmelden').click();
    await landing(page).getByRole('button', { name: 'Ich bin nicht "Anna"' }).click();
    await expect(landing(page).getByPlaceholder('Dein Nickname')).toHaveValue('');
    // The reload shows that the member was also forgotten by the browser, not merely removed from
    // the form.
    await page.reload();
    await expect(landing(page).getByPlaceholder('Dein Nickname')).toHaveValue('');
  });
});

test('a corrected entry is sent although the answer to the first one is late', async ({ page, control }) => {
  // Has to be ordered before each form is sent, as it concerns one operation at a time.
  const isLate = (operation: string) => control.order('fault', { operation, delay: 3000 });
  const submit = async (field: Locator, ...entries: string[]) => {
    // Sends the entries directly after one another without waiting for an answer, so the
    // correction is made while the first request is still pending.
    for (const entry of entries) {
      await field.fill(entry);
      await field.press('Enter');
    }
  };
  await page.goto(loginPage);
  await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
  const dialog = page.getByRole('dialog');
  await isLate('/api/resetpassword/start');
  // `Anne` is the typing error and `Anna` the correction. The confirmation can come only from the
  // second request, so the form must not ignore it while it waits for the first.
  await submit(dialog.getByPlaceholder('Dein Nickname'), 'Anne', 'Anna');
  await expect(dialog).toContainText('Wir haben dir eine E-Mail mit einem Link');

  const [letter] = await control.order('mailbox', {});
  await page.goto(letter?.link ?? '');
  await isLate('/api/resetpassword/setnew');
  await submit(page.getByPlaceholder('Neues Passwort'), 'mit Leerzeichen', 'unvergesslich');
  await expect(page.getByText('Dein Passwort ist geändert.')).toBeVisible();

  await page.getByRole('button', { name: 'Zum Login' }).click();
  await page.getByPlaceholder('Dein Nickname').fill('Anna');
  await isLate('/logincheck.html');
  // The old password comes first and is wrong by now, since the previous step has replaced it. The
  // new one must still log the member in.
  await submit(page.getByPlaceholder('Passwort', { exact: true }), 'murvels', 'unvergesslich');
  await isLoggedIn(page);
});

test('a blocked member sees for how long, why, and whom to ask', async ({ page }) => {
  const dialog = page.getByRole('dialog');
  await page.goto(loginPage);
  await submitLoginForm(page, 'Formsperre', 'murvels');
  await expect(dialog).toContainText('Der Account Formsperre ist gesperrt');
  await expect(dialog).toContainText('permanent gesperrt');
  // Label and value are separate elements, so their texts meet without a space.
  await expect(dialog).toContainText('AnsprechpartnerTolvar');
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  // After the dialog has closed, the focus returns to the button that led to it, which keeps the
  // form usable by keyboard.
  await expect(page.getByRole('button', { name: 'Einloggen' })).toBeFocused();

  await submitLoginForm(page, 'Formpause', 'murvels');
  await expect(dialog).toContainText(/bis zum \d\d\.\d\d\.\d{4} gesperrt/);
  await expect(dialog).toContainText('BegründungUnpassendes Profilbild');
  // A block without a contact must leave out the label too, not show it with nothing behind it.
  await expect(dialog).not.toContainText('Ansprechpartner');
});

test('the login page shows the notice of a disruption until it expires', async ({ page, control, expectedErrors }) => {
  // Both failed logins are logged by the browser, and their answer isn't the JSON that the page
  // reads.
  expectedErrors.push(/logincheck\.html/, /not valid JSON/);
  await page.goto(loginPage);
  // Two failures are enough for the two attempts below, the first with an expired notice and the
  // second with a valid one.
  await control.order('fault', { operation: '/logincheck.html', status: 503, times: 2 });
  // Expired by 1 ms, so the dialog may show only the general error.
  await control.order('notice', { statusText: 'Wir räumen auf.', validUntil: Date.now() - 1 });
  await submitLoginForm(page, 'Anna', 'murvels');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toContainText('Ein Fehler ist aufgetreten');
  await expect(dialog).not.toContainText('Wir räumen auf.');
  await dialog.getByRole('button', { name: 'Okay' }).click();
  await expect(dialog).toBeHidden();

  // Valid for another hour (3,600,000 ms), so the same failure now shows the notice with its
  // expected end.
  await control.order('notice', { statusText: 'Wir räumen auf.', validUntil: Date.now() + 3_600_000 });
  const button = page.getByRole('button', { name: 'Einloggen' });
  // The button is busy until the first attempt is completely over, and a press before that might
  // not send anything.
  await expect(button).toHaveAttribute('aria-busy', 'false');
  await button.click();
  await expect(dialog).toContainText(/Wir räumen auf\.\s*\(voraussichtlich bis .+ um \d\d:\d\d\)/);
});

test.describe('when a release has replaced the files of an open login page', () => {
  // The wildcard covers the part of the file name that changes with its content.
  const lateFile = '**/_site/forgot-password-modal*.js';

  test('the dialog for a forgotten password still opens', async ({ page }) => {
    // Waits for the page to fetch the dialog's code ahead of use. Only then is the file taken
    // away, so the dialog has to open from what is already loaded.
    const fetched = page.waitForResponse(lateFile);
    await page.goto(loginPage);
    await fetched;
    await page.route(lateFile, route => route.fulfill({ status: 404 }));
    await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
    await expect(page.getByRole('button', { name: 'Passwort zurücksetzen' })).toBeVisible();
  });

  test('a dialog that wasn’t loaded before can be opened after a reload', async ({ page, expectedErrors }) => {
    expectedErrors.push(/forgot-password-modal/);
    // Here the file is missing from the start, so fetching it ahead fails as well as fetching it
    // on the press.
    await page.route(lateFile, route => route.fulfill({ status: 404 }));
    await page.goto(loginPage);
    await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
    await expect(page.getByRole('dialog')).toContainText('Das konnte gerade nicht geladen werden.');
    await page.unroute(lateFile);
    await page.getByRole('button', { name: 'Erneut versuchen' }).click();
    // Trying again reloads the page, which closes the dialog, so the button has to be pressed once
    // more.
    await expect(page.getByRole('dialog')).toBeHidden();
    await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
    await expect(page.getByRole('button', { name: 'Passwort zurücksetzen' })).toBeVisible();
  });
});

test('a file that is dropped onto a page doesn’t replace it', async ({ page }) => {
  const dropFile = () => {
    const dataTransfer = new DataTransfer();
    dataTransfer.items.add(new File([], 'ich.png'));
    // `dispatchEvent` returns false when a listener has prevented the default action, which for a
    // dropped file would be to open it in place of the page.
    return document.body.dispatchEvent(new DragEvent('drop', { bubbles: true, cancelable: true, dataTransfer }));
  };
  for (const address of ['/landing-page/index.html', loginPage, '/landing-page/reset-password.html', shopPage]) {
    await page.goto(address);
    // Polls because the listener exists only after the page's scripts have run.
    await expect.poll(() => page.evaluate(dropFile)).toBe(false);
  }
});

test('the answers to questions open and close independently', async ({ page }) => {
  await page.goto('/landing-page/faq/index.html');
  const answers = page.getByRole('region');
  await expect(answers).toHaveCount(0);
  await page.getByRole('button', { name: 'Kostet Murvels etwas?' }).click();
  await page.getByRole('button', { name: 'Was ist ein Murvel?' }).click();
  // The list form compares region by region, so exactly these two answers are open, and opening
  // the second hasn't closed the first.
  await expect(answers).toContainText([/kostenlos/, /Die Währung im Chat/]);
  await page.getByRole('button', { name: 'Kostet Murvels etwas?' }).click();
  await expect(answers).toHaveText([/Die Währung im Chat/]);
});

test('a login that is submitted before the scripts have loaded is sent afterwards', async ({ page }) => {
  let releaseScripts = () => {};
  const areReleased = new Promise<void>(resolve => {
    // A promise runs its callback at once, so `releaseScripts` is the real function before any
    // request is held back.
    releaseScripts = resolve;
  });
  await page.route('**/_site/*.js', async route => {
    await areReleased;
    await route.continue();
  });
  // Waiting for the page to load would never end, as its scripts are held back until
  // `releaseScripts` is called further down.
  await page.goto(loginPage, { waitUntil: 'commit' });
  await page.getByPlaceholder('Dein Nickname').fill('Anna');
  await page.getByPlaceholder('Passwort', { exact: true }).fill('vergessen');
  await page.keyboard.press('Enter');
  releaseScripts();
  // The password is wrong on purpose: the alert proves that the early login was sent and its
  // answer was handled by the scripts.
  await expect(page.getByRole('alert')).toContainText('Das Passwort ist leider falsch.');
});

test.describe('without scripts', () => {
  test.use({ javaScriptEnabled: false });

  test('every answer can be read', async ({ page }) => {
    await page.goto('/landing-page/faq/index.html');
    await expect(page.getByText('Die Währung im Chat')).toBeVisible();
    // Without scripts nothing could open an answer, so all eight have to be open from the start.
    await expect(page.getByRole('region')).toHaveCount(8);
  });
});

test.describe('without a network', () => {
  test.use({ ...phone, serviceWorkers: 'allow' });

  test('the site opens again after the first visit', async ({ page, context, expectedErrors }) => {
    expectedErrors.push(/campfire/, /favicon/); // pictures that weren't loaded during the first visit
    await page.goto('/landing-page/index.html');
    // Resolves when a service worker is active. Going offline earlier could leave the page without
    // anything to answer its requests.
    await page.evaluate(() => navigator.serviceWorker.ready);
    await context.setOffline(true);

    // The added parameters make this a different address from the first visit, and the stored page
    // has to be found all the same.
    await page.goto('/landing-page/index.html?utm_source=walk&fbclid=1');
    await page.getByRole('button', { name: 'Chatten' }).click();
    await expect(page.getByRole('button', { name: 'Chatten' })).toBeHidden();
    // This test hasn't visited the login page before, so it and its dialog must have been stored
    // ahead during the first visit.
    await page.getByRole('link', { name: 'Einloggen' }).click();
    await page.getByRole('button', { name: 'Passwort vergessen?' }).click();
    await expect(page.getByRole('button', { name: 'Passwort zurücksetzen' })).toBeVisible();
  });
});
