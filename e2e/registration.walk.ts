/*
 * Walks through the registration questions in a browser until the new member is logged in, and
 * through the ways this can go wrong, such as late answers, lost connections or a rejected phone
 * number. Tests that open the client find the questions in the frame that landing returns; those
 * that open the landing page directly use the page itself. The helper introduce answers everything
 * up to the consent, and the tests that call it go on from there. Nickname check, submission and
 * phone steps share one service operation, so the moment at which a fault is ordered decides which
 * of them it hits.
 */
import type { FrameLocator, Page } from '@playwright/test';
import type { ControlClient } from '../local-service/control-client.ts';
import { chooseFiles, desktop, expect, landing, lostConnection, phone, test } from './walk.ts';

const photo = {
  name: 'ich.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><rect width="9" height="9"/></svg>',
  ),
};

/** Answers all questions up to the password. */
async function introduce(questions: FrameLocator, { nick, age }: { nick: string; age: number }) {
  await questions.getByRole('button', { name: 'Chatten' }).click();
  await questions.getByRole('button', { name: 'Weiblich' }).click();
  await questions.getByPlaceholder('Dein Alter').fill(String(age));
  await questions.getByRole('button', { name: 'Weiter' }).click();
  await questions.getByPlaceholder('Dein Nickname').fill(nick);
  await questions.getByRole('button', { name: 'Weiter' }).click();
  // The greeting appears only for a free nickname. With Anna, for example, suggestions would be
  // shown instead, and the helper would stop here.
  await expect(questions.getByText(`Hallo ${nick}. Schön, dass du da bist!`)).toBeVisible();
  await questions.getByPlaceholder('Passwort').fill('murvels');
  // Some people click everything twice. The next question mustn't take the second click for an answer.
  await questions.getByRole('button', { name: 'Weiter' }).dblclick({ position: { x: 40, y: 20 } });
  // Reaching this title proves that the second click didn't answer the question. Callers go on
  // with Akzeptieren or Abbrechen.
  await expect(questions.getByText('Gleich kann es losgehen!')).toBeVisible();
}

/**
 * Locators of a page don't look into frames, so the greeting in the landing frame doesn't count.
 * The nick may appear several times in the client, and without first() Playwright would refuse the
 * ambiguous match.
 */
const expectClientOf = (page: Page, nick: string) => expect(page.getByText(nick).first()).toBeVisible();

for (const [size, options] of Object.entries({ phone, desktop })) {
  test.describe(size, () => {
    test.use(options);

    test('a new member is logged in after answering all questions', async ({ page, control }) => {
      // The late answer keeps the newcomer waiting for the login, so that the check for "Du wirst
      // eingeloggt..." below has time to see the text.
      await control.order('fault', { operation: '/logincheck.html', times: 1, delay: 500 });
      await page.goto('/');
      const questions = landing(page);
      await expect(questions.getByRole('button', { name: 'Spielen' })).toBeVisible();
      await introduce(questions, { nick: 'Nova', age: 25 });
      await questions.getByRole('button', { name: 'Akzeptieren' }).click();
      await chooseFiles(questions.getByRole('button', { name: 'Foto auswählen' }), photo);
      await expect(questions.getByText('Dein Foto sieht super aus!')).toBeVisible();
      await questions.getByRole('button', { name: 'Weiter' }).click();
      // This is the question about adult channels. It comes at age 25, whereas the member aged 17
      // below is logged in right after the photo question.
      await questions.getByRole('button', { name: 'Nein' }).click();
      await expect(questions.getByText('Du wirst eingeloggt...')).toBeVisible();
      await expectClientOf(page, 'Nova');
    });
  });
}

test('for a taken nickname, three others are offered and can be chosen with one press', async ({ page }) => {
  await page.goto('/landing-page/index.html');
  await page.getByRole('button', { name: 'Spielen' }).click();
  await page.getByRole('button', { name: 'Männlich' }).click();
  await page.getByPlaceholder('Dein Alter').fill('40');
  await page.keyboard.press('Enter');
  await page.getByPlaceholder('Dein Nickname').fill('Anna');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Der gewählte Nickname ist schon vergeben. Wie wäre es mit:')).toBeVisible();
  // A name given as a string matches any part of the button's name, so suggestions that merely
  // contain Anna are found.
  const suggestions = page.getByRole('button', { name: 'Anna' });
  await expect(suggestions).toHaveCount(3);
  const suggestion = await suggestions.last().innerText();
  await suggestions.last().click();
  await expect(page.getByText(`Hallo ${suggestion}. Schön, dass du da bist!`)).toBeVisible();
});

test('a nickname that can’t be checked is checked again at the next press', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/registration_submit\.html/, /not valid JSON/);
  // Nothing withdraws this order before the second press, which is expected to succeed. The fault
  // must therefore be used up by the first check.
  await control.order('fault', { operation: '/registration/registration_submit.html', status: 503 });
  await page.goto('/landing-page/index.html');
  await page.getByRole('button', { name: 'Spielen' }).click();
  await page.getByRole('button', { name: 'Männlich' }).click();
  await page.getByPlaceholder('Dein Alter').fill('40');
  await page.keyboard.press('Enter');
  await page.getByPlaceholder('Dein Nickname').fill('Ungeprüft');
  await page.keyboard.press('Enter');
  await expect(page.getByText('ließ sich gerade nicht prüfen')).toBeVisible();
  await page.getByRole('button', { name: 'Weiter' }).click();
  await expect(page.getByText('Hallo Ungeprüft. Schön, dass du da bist!')).toBeVisible();
});

test('a corrected nickname is checked although the answer for the first one is late', async ({ page, control }) => {
  await control.order('fault', { operation: '/registration/registration_submit.html', delay: 3000 });
  await page.goto('/landing-page/index.html');
  await page.getByRole('button', { name: 'Spielen' }).click();
  await page.getByRole('button', { name: 'Männlich' }).click();
  await page.getByPlaceholder('Dein Alter').fill('40');
  await page.keyboard.press('Enter');
  // Anna is taken, Annika is free. The second name is entered while the answer for Anna is held
  // back for 3 seconds. If that answer were still applied on arrival, it could replace the
  // greeting for Annika with suggestions.
  for (const nick of ['Anna', 'Annika']) {
    await page.getByPlaceholder('Dein Nickname').fill(nick);
    await page.getByRole('button', { name: 'Weiter' }).click();
  }
  await expect(page.getByText('Hallo Annika. Schön, dass du da bist!')).toBeVisible();
});

test('minors aren’t asked about adult channels', async ({ page }) => {
  await page.goto('/');
  await introduce(landing(page), { nick: 'Siebzehn', age: 17 });
  await landing(page).getByRole('button', { name: 'Akzeptieren' }).click();
  // Nothing is pressed after this, so a further question would keep the client from appearing and
  // fail the test.
  await landing(page).getByRole('button', { name: 'Mache ich später' }).click();
  await expectClientOf(page, 'Siebzehn');
});

test('without consent nothing is sent', async ({ page, control }) => {
  await page.goto('/');
  await introduce(landing(page), { nick: 'Niemand', age: 30 });
  await landing(page).getByRole('button', { name: 'Abbrechen' }).click();
  await expect(landing(page).getByText('Doch zustimmen?')).toBeVisible();
  await landing(page).getByRole('button', { name: 'Abbrechen' }).click();
  await expect(landing(page).getByText('So kannst du Murvels leider nicht benutzen')).toBeVisible();
  // Asks the service what it has received, so the test doesn't depend on what the page displays.
  // The one request allowed is the nickname check caused by introduce; a submission would make it
  // two.
  const requests = await control.order('received', {});
  const questions = requests.filter(({ operation }) => operation.startsWith('/registration/'));
  expect(questions, 'only whether the nickname is free').toHaveLength(1);
});

test('answers can be corrected until the end, and are kept when sending them fails', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/503/, /registration_submit\.html/, /not valid JSON/, lostConnection);
  await page.goto('/');
  const questions = landing(page);
  await questions.getByRole('button', { name: 'Chatten' }).click();
  await questions.getByRole('button', { name: 'Weiblich' }).click();
  const age = questions.getByPlaceholder('Dein Alter');
  // Typed key by key, as a person would do it. An age with a fraction must mark the field and also
  // block the way forward.
  await age.pressSequentially('2.5');
  await expect(age).toHaveAttribute('aria-invalid', 'true');
  await expect(questions.getByRole('button', { name: 'Weiter' })).toBeDisabled();
  // Two steps back lead from the age over the gender to the first question, where introduce has to
  // start. It answers everything anew, and fill replaces the 2.5 with 17.
  await page.goBack();
  await page.goBack();

  await introduce(questions, { nick: 'Wankel', age: 17 });
  await questions.getByRole('button', { name: 'Abbrechen' }).click();
  await questions.getByRole('button', { name: 'Abbrechen' }).click();
  await expect(questions.getByText('So kannst du Murvels leider nicht benutzen')).toBeVisible();
  await page.goBack();
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();

  // Name and type claim to be a PNG, but the bytes are plain text, so just the content can give
  // the file away.
  const note = { name: 'notiz.png', mimeType: 'image/png', buffer: Buffer.from('Milch, Brot') };
  await chooseFiles(questions.getByRole('button', { name: 'Foto auswählen' }), note);
  await expect(questions.getByText('Das Bild notiz.png hat ein falsches Dateiformat.')).toBeVisible();

  // Has to come after introduce. Ordered earlier, the 503 would hit the nickname check, which uses
  // the same operation, and not the submission.
  await control.order('fault', { operation: '/registration/registration_submit.html', status: 503 });
  await questions.getByRole('button', { name: 'Mache ich später' }).click();
  await expect(questions.getByText('Deine Antworten sind noch da.')).toBeVisible();
  await questions.getByRole('button', { name: 'Noch mal versuchen' }).click();
  await expectClientOf(page, 'Wankel');
});

test('a new member is logged in even if the answer to the registration is lost', async ({
  page,
  control,
  expectedErrors,
}) => {
  expectedErrors.push(/registration_submit\.html/, lostConnection, /Failed to fetch/);
  await page.goto('/');
  await introduce(landing(page), { nick: 'Funkloch', age: 15 });
  // Ordered after the nickname check, so that it hits the submission. The line is cut when the
  // service has already handled the request, so the repeated one must not fail because the
  // nickname is now in use.
  await control.order('fault', { operation: '/registration/registration_submit.html', hangUp: 'afterwards' });
  await landing(page).getByRole('button', { name: 'Akzeptieren' }).click();
  await expectClientOf(page, 'Funkloch'); // the browser sends the request again by itself
});

test('a new member can try again when the first login fails', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(/logincheck\.html/, /not valid JSON/);
  await control.order('fault', { operation: '/logincheck.html', status: 503 });
  await page.goto('/');
  await introduce(landing(page), { nick: 'Nochmal', age: 15 });
  await landing(page).getByRole('button', { name: 'Akzeptieren' }).click();
  await expect(landing(page).getByText('Dein Account ist fertig')).toBeVisible();
  await landing(page).getByRole('button', { name: 'Noch mal versuchen' }).click();
  await expectClientOf(page, 'Nochmal');
});

test('a newcomer is registered although the captcha fails at first', async ({ page, expectedErrors }) => {
  expectedErrors.push(/ERR_FAILED/, /bot protection/);
  // Puts a key into the page on its way to the browser. The script address below contains the same
  // key, and the route must exist before the page is opened.
  await page.route('**/landing-page/index.html', async route => {
    const response = await route.fetch();
    const body = (await response.text()).replace('"recaptchaToken":""', '"recaptchaToken":"site-key"');
    await route.fulfill({ response, body });
  });
  // Each request for the script uses up one entry, in this order. The first two must be spent
  // before the retry, because the third is the one that delivers a token: site-key and the action
  // submit become site-keysubmit.
  const answers = [
    undefined, // not loaded
    'grecaptcha = { ready() {} }', // never ready
    'grecaptcha = { ready: run => run(), execute: async (key, { action }) => key + action }',
  ];
  await page.route('https://www.google.com/recaptcha/api.js?render=site-key', route => {
    const body = answers.shift();
    return body ? route.fulfill({ contentType: 'text/javascript', body }) : route.abort();
  });
  // Must come before goto, so that the page starts with the controlled timers. The jump of 15
  // seconds below then ends the client's wait for the captcha without the test waiting that long.
  await page.clock.install();
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Beharrlich', age: 15 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  await expect(questions.getByText('Du wirst eingeloggt...')).toBeVisible();
  await page.clock.fastForward(15_000);
  await expect(questions.getByText('Deine Antworten sind noch da.')).toBeVisible();
  // The wait starts before the click, or a fast request could be missed. fullRegV1 picks out the
  // submission, and postData is null for requests without a body.
  const registration = page.waitForRequest(request => Boolean(request.postData()?.includes('fullRegV1')));
  await questions.getByRole('button', { name: 'Noch mal versuchen' }).click();
  expect((await registration).postData()).toContain('recaptchaToken=site-keysubmit');
  await expectClientOf(page, 'Beharrlich');
});

test('a new member is logged in even if the photo server doesn’t answer', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(/TimeoutError/);
  // The photo server stays silent for twice the 20 seconds that the last line allows. The login
  // can't be the result of its late answer, so the client has to give up the upload by itself.
  await control.order('fault', { operation: '/photos-loginotpuploadprofile.pl', delay: 40_000 });
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Ohnebild', age: 17 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  await chooseFiles(questions.getByRole('button', { name: 'Foto auswählen' }), photo);
  await questions.getByRole('button', { name: 'Weiter' }).click();
  await expect(page.getByText('Ohnebild').first()).toBeVisible({ timeout: 20_000 });
});

test('errors from the service can contain bold text and safe links, but no other markup', async ({ page }) => {
  const text =
    '<b>Leider</b> nein. <img src="/"><a href="javascript:alert(1)">Hier</a> <a href="https://a.test/">dort</a>';
  // Refuses just the submission. The nickname check goes to the same address and must get through,
  // or introduce would fail.
  await page.route('**/registration_submit.html', route =>
    route.request().postData()?.includes('fullRegV1')
      ? route.fulfill({ json: { FormData: { errors: { chatServer: { error: 'CLOSED', text } } } } })
      : route.continue(),
  );
  await page.goto('/');
  await introduce(landing(page), { nick: 'Pechvogel', age: 15 });
  await landing(page).getByRole('button', { name: 'Akzeptieren' }).click();
  // Hier must stay readable although its link has to go.
  const words = landing(page).getByText('Leider nein. Hier dort');
  await expect(words).toBeVisible();
  await expect(words.locator('b')).toHaveText('Leider');
  await expect(words.locator('img')).toHaveCount(0);
  // With an array, Playwright compares the number of links too. A link around Hier would fail the
  // test even though dort is right.
  await expect(words.getByRole('link')).toHaveText(['dort']);
});

/**
 * type causes key events as well as input, insertText just an input event. Fields that waited for
 * a key press to move on would pass the first variant and fail the second.
 */
const keyboards = {
  'a normal keyboard': (page: Page, pin: string) => page.keyboard.type(pin),
  'a touch keyboard that doesn’t report keys': async (page: Page, pin: string) => {
    for (const digit of pin) await page.keyboard.insertText(digit);
  },
};

/**
 * Takes the first four characters of the first message as the PIN. Callers wait for "Bestätige
 * deine PIN" before, because with an empty mailbox there would be no message to read from.
 */
async function readPin(control: ControlClient) {
  const [message] = await control.order('mailbox', {});
  return message!.text.slice(0, 4);
}

for (const [keyboard, type] of Object.entries(keyboards)) {
  test(`a phone number is verified by a PIN typed on ${keyboard}`, async ({ page, control }) => {
    await page.goto('/');
    const questions = landing(page);
    // The nickname matters here. Funkloch gives the same answers at the same age and goes straight
    // to the login, while the Handy names lead to the phone question.
    await introduce(questions, { nick: 'Handy1', age: 15 });
    await questions.getByRole('button', { name: 'Akzeptieren' }).click();
    await expect(questions.getByText('Verifiziere deine Handynummer')).toBeVisible();
    await questions.getByRole('textbox', { name: 'Telefonnummer eingeben' }).fill('+4915112345678');
    await questions.getByRole('button', { name: 'PIN senden' }).click();
    await expect(questions.getByText('Bestätige deine PIN')).toBeVisible();

    const pin = await readPin(control);
    const firstPlace = questions.getByRole('textbox', { name: '1. Zahl des Codes' });
    await expect(firstPlace).toBeFocused();
    // Picks a PIN that is certain to be wrong: 0000, or 1111 if 0000 happens to be the right one.
    await type(page, pin === '0000' ? '1111' : '0000');
    await expect(questions.getByText('Die Eingabe war leider falsch.')).toBeVisible();
    // The keyboard types into whatever has the focus. Unless it returns to the first place, the
    // right PIN can't be entered without a click.
    await expect(firstPlace).toBeFocused();
    await type(page, pin);
    await expect(questions.getByText('Erfolgreich verifiziert!')).toBeVisible();
    await expectClientOf(page, 'Handy1');
  });
}

test('going back while the PIN is checked doesn’t stop the registration', async ({ page, control }) => {
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Handy3', age: 15 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  await questions.getByRole('textbox', { name: 'Telefonnummer eingeben' }).fill('+4915112345678');
  await questions.getByRole('button', { name: 'PIN senden' }).click();
  await expect(questions.getByText('Bestätige deine PIN')).toBeVisible();
  // This wait and the fault are set up before typing, because the last digit sends the PIN without
  // a further press. Awaiting the request then ensures that goBack happens during the delayed
  // check, not before it.
  const checking = page.waitForRequest('**/registration_submit.html');
  await control.order('fault', { operation: '/registration/registration_submit.html', delay: 1000 });
  await page.keyboard.type(await readPin(control));
  await checking;
  await page.goBack();
  // the card that is fading out may have the same title
  await expect(questions.getByText('Gleich kann es losgehen!').first()).toBeVisible();
  await expect(questions.getByText('Erfolgreich verifiziert!')).toBeVisible();
  await page.goBack();
  await expectClientOf(page, 'Handy3');
});

test('a phone number can be verified on a bad line', async ({ page, control, expectedErrors }) => {
  expectedErrors.push(/registration_submit\.html/, /not valid JSON/, /ERR_FAILED/);
  const operation = '/registration/registration_submit.html';
  // The script of the phone question fails to load twice. The route then expires, so a further
  // attempt gets through.
  await page.route('**/_site/phone-verify.*.js', route => route.abort(), { times: 2 });
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Handy4', age: 15 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  const requestPin = async () => {
    await questions.getByRole('textbox', { name: 'Telefonnummer eingeben' }).fill('+4915112345678');
    await questions.getByRole('button', { name: 'PIN senden' }).click();
  };
  await expect(questions.getByText('Verifiziere deine Handynummer')).toBeVisible();
  await control.order('fault', { operation, status: 503 });
  await requestPin();
  await expect(questions.getByText('Deine Antworten sind noch da.')).toBeVisible();
  await questions.getByRole('button', { name: 'Noch mal versuchen' }).click();
  await requestPin();
  await expect(questions.getByText('Bestätige deine PIN')).toBeVisible();

  // The first answer is late, so the newcomer enters the PIN again. The first key clears the fields.
  await control.order('fault', { operation, delay: 1000, times: 2 });
  const pin = await readPin(control);
  // For the PIN 1234, the keys are 1234, 0 and 1234. The first four start a delayed check, the 0
  // empties the fields, and the last four start a second check, which is delayed too.
  await page.keyboard.type(`${pin}0${pin}`);
  await expect(questions.getByText('Erfolgreich verifiziert!')).toBeVisible();
  await expectClientOf(page, 'Handy4');
});

test('a rejected phone number can be corrected', async ({ page }) => {
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Handy2', age: 15 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  const field = questions.getByRole('textbox', { name: 'Telefonnummer eingeben' });
  await field.click();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('+4366412345678');
  await expect(field).toHaveValue('+43 664 12345678');
  await page.keyboard.press('ControlOrMeta+a');
  // Differs from the number in the other tests just in the last digit, 1 instead of 8. The service
  // is expected to reject it.
  await page.keyboard.type('+4915112345671');
  await expect(field).toHaveValue('+49 1511 2345671');
  await questions.getByRole('button', { name: 'PIN senden' }).click();
  await expect(questions.getByText('Überprüfe deine Telefonnummer auf Richtigkeit.')).toBeVisible();
  await questions.getByRole('button', { name: 'Handynummer korrigieren' }).click();
  // The button has the same name as the text field, so the role tells them apart. It opens the
  // choice of countries, where typing schw selects Switzerland.
  await questions.getByRole('button', { name: 'Telefonnummer eingeben' }).click();
  await page.keyboard.type('schw');
  await page.keyboard.press('Enter');
  await expect(field).toHaveValue('+41');
  await expect(questions.getByRole('button', { name: 'PIN senden' })).toBeDisabled();
});

test('a pasted phone number replaces the calling code, but not the chosen country', async ({ page }) => {
  await page.goto('/');
  const questions = landing(page);
  await introduce(questions, { nick: 'Handy5', age: 15 });
  await questions.getByRole('button', { name: 'Akzeptieren' }).click();
  const field = questions.getByRole('textbox', { name: 'Telefonnummer eingeben' });
  for (const [pasted, shown] of [
    ['+49 151 12345678', '+49 1511 2345678'],
    ['0043 664 12345678', '+43 664 12345678'],
  ]) {
    // Puts the cursor behind the existing text, so a paste that was simply inserted would leave
    // two calling codes. In the second round, the complete German number is already there and has
    // to go.
    await field.press('End');
    await page.keyboard.insertText(pasted!);
    await expect(field).toHaveValue(shown!);
  }
  const verification = page.waitForRequest(request => Boolean(request.postData()?.includes('phone-verify')));
  await questions.getByRole('button', { name: 'PIN senden' }).click();
  // %2B is the encoded plus sign. The number is Austrian now, but the region is still DE, as
  // pasting doesn't choose a country.
  expect((await verification).postData()).toContain('phoneNumber=%2B4366412345678&regionCode=DE');
});

for (const [place, address, stepsToAge] of [
  ['in the client', '/', 1], // the client skips the history entry on which the page was loaded
  ['alone in a tab', '/landing-page/index.html', 2],
] as const) {
  test(`Back and Forward lead through the questions ${place}`, async ({ page }) => {
    await page.goto(address);
    const questions = address === '/' ? landing(page) : page;
    // evaluate runs in the top window, so the step has to be recorded in its history even when the
    // questions are in a frame. The state is polled because it may change later than the text, and
    // last() passes over a card that is fading out.
    const expectStep = async (stepId: string, text: string) => {
      await expect(questions.getByText(text).last()).toBeVisible();
      await expect.poll(() => page.evaluate(() => history.state?.stepId)).toBe(stepId);
    };
    await expectStep('InterestQuestion', 'Was möchtest du zuerst machen?');
    await questions.getByRole('button', { name: 'Chatten' }).click();
    await expectStep('GenderQuestion', 'Bist du männlich, weiblich oder divers?');
    await questions.getByRole('button', { name: 'Weiblich' }).click();
    await expectStep('AgeQuestion', 'Wie alt bist du?');
    await page.goBack();
    await expectStep('GenderQuestion', 'Bist du männlich, weiblich oder divers?');
    await page.goBack();
    await expectStep('InterestQuestion', 'Was möchtest du zuerst machen?');
    await page.goForward();
    await expectStep('GenderQuestion', 'Bist du männlich, weiblich oder divers?');
    await page.goForward();
    await questions.getByPlaceholder('Dein Alter').last().fill('30');
    await questions.getByRole('button', { name: 'Weiter' }).click();
    await expectStep('NicknameQuestion', 'Wie möchtest du bei Murvels heißen?');

    // The reload has deleted the answers, so older history entries must not skip questions.
    await page.reload();
    await expectStep('InterestQuestion', 'Was möchtest du zuerst machen?');
    for (let step = 0; step < stepsToAge; step++) await page.goBack();
    // Checks just the history entry, because the text doesn't match it: the entry belongs to the
    // age, but the first question is shown. Its answer must lead to the gender, as after a fresh
    // start.
    await expect.poll(() => page.evaluate(() => history.state?.stepId)).toBe('AgeQuestion');
    await questions.getByRole('button', { name: 'Chatten' }).click();
    await expectStep('GenderQuestion', 'Bist du männlich, weiblich oder divers?');
  });
}
