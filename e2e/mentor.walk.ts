/*
 * Follows the mentor system from both sides: a mentor who is told about a newcomer and earns
 * points by writing, and a member who has just become one and reads the explanations. The service
 * is ordered to produce the mentee after the chat is visible, so the notification arrives as a
 * live event. In the simulated iOS app the same event must end up in the shell instead of the
 * page, so that test records the calls to the shell.
 */
import type { Page } from '@playwright/test';
import type { ShellMessage } from '#core/native/simulated-shell.ts';
import { entry, expect, logIn, phone, test, view } from './walk.ts';

test.use(phone);

const contacts = (page: Page) => view(page, 'contacts');
const newcomer = { mentor: 'Anna', nick: 'Schnattchen', status: 'PotentialMentee' } as const;

test('a mentor is notified of a new member, and receives points for messages', async ({ page, control }) => {
  await control.order('life', { bustle: false, answers: false });
  await logIn(page);
  await expect(entry(page, 'Menü')).toBeVisible();
  await control.order('mentee', newcomer);
  await page.getByText('Neuer Mentee gefunden!').click();
  await expect(page.getByText('3/5 Gespräche begonnen').first()).toBeVisible();
  // The filter also matches sections that surround the right one. The last match in document order
  // is the innermost of them.
  const conversation = page.locator('section').filter({ hasText: 'Gespräche begonnen' }).last();
  // `keyboard.type` writes to whatever has the focus, so this must hold before the next step.
  await expect(conversation.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('Willkommen!');
  await conversation.getByRole('button', { name: 'Senden', exact: true }).click();
  await expect(page.getByText('4/5 Gespräche begonnen').first()).toBeVisible();
  await expect(page.getByText('135/200').first()).toBeVisible();

  await control.order('write', { from: 'Schnattchen', to: 'Anna', text: 'Danke!' });
  // The reply of the mentee is worth ten points, which takes the total from 135 to 145.
  await expect(page.getByText('+10', { exact: true })).toBeVisible();
  await expect(page.getByText('145/200').first()).toBeVisible();
});

test('the iOS app shows the notification of a new mentee itself', async ({ page, control }) => {
  const cards: unknown[] = [];
  // Both this function and the listener below must exist before the page opens, because the init
  // script runs at its start and hands each card over to the test.
  await page.exposeFunction('noteCard', (card: unknown) => cards.push(card));
  await page.addInitScript(() =>
    addEventListener('message', ({ data }: MessageEvent<ShellMessage | undefined>) => {
      if (data?.shell !== 'call' || data.name !== 'notificationCards.renderMentee') return;
      (window as unknown as { noteCard(card: unknown): void }).noteCard(data.args[0]);
    }),
  );
  await logIn(page, 'Anna', '/?shell=ios');
  await expect(entry(page, 'Menü')).toBeVisible();
  await control.order('mentee', newcomer);
  await expect.poll(() => cards).toMatchObject([{ title: 'Neuer Mentee gefunden!', nick: 'Schnattchen' }]);
  // Checked after the card has arrived, when the page has had its chance to show the notification
  // too.
  await expect(page.getByText('Neuer Mentee gefunden!')).toHaveCount(0);
});

test('a new mentor can open an explanation for each part of the overview', async ({ page }) => {
  await logIn(page, 'Ben');
  await entry(page, 'Menü').click();
  await view(page, 'navigation').getByRole('button', { name: 'Kontakte' }).click();
  await contacts(page).getByText('Mentorsystem').click();
  await contacts(page).getByRole('button', { name: 'Jetzt als Mentor starten' }).click();

  // Names of the buttons, each with the text it must open. The last pattern fits a name that ends
  // in a count such as "3/5".
  const areas = [
    [/^Mentorstatus$/, 'Ein paar Tipps für dich im Mentorsystem'],
    [/^Nächste Belohnung/, 'Belohnungen für Mentorpunkte'],
    [/\d+\/\d+$/, 'Wenn du offizieller Mentor wirst'],
  ] as const;
  for (const [name, explanation] of areas) {
    await contacts(page).getByRole('button', { name }).click();
    await expect(contacts(page).getByText(explanation)).toBeInViewport();
    // Returns to the overview, where the button for the next round is.
    await contacts(page)
      .getByRole('button', { name: /^Zurück/ })
      .click();
    await expect(contacts(page).getByText(explanation)).toHaveCount(0);
  }
});
