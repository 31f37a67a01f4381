/*
 * Tests the lists, texts and rows of the component library in its gallery, without the chat
 * service. The main subject is where a list stands: at its end it follows new rows, and away from
 * it the row being read must not move. Positions are therefore measured on a row found by its
 * `data-key`, before and after rows are added or removed. The remaining tests cover links,
 * copying, keyboard use and swipes.
 */
import type { Locator } from '@playwright/test';
import { swipe } from './finger.ts';
import { expect, openGallery, test } from './gallery.ts';
import { phone } from './walk.ts';

/** Returns the top of a row after the next frame. Before that, it can have a position that is never shown. */
const findTop = (row: Locator) =>
  row.evaluate(async element => {
    // The callback of `requestAnimationFrame` runs before the frame is painted, and the timer set
    // in it afterwards, so corrections made for that frame are included.
    await new Promise(painted => requestAnimationFrame(() => setTimeout(painted)));
    return element.getBoundingClientRect().top;
  });

/**
 * Is 0 at the very end. The tests allow just under 2 px, since `scrollTop` can have fractions
 * while the two heights are rounded.
 */
const findDistanceToEnd = (list: Locator) =>
  list.evaluate(({ scrollHeight, scrollTop, clientHeight }) => scrollHeight - scrollTop - clientHeight);

/** Returns the key of the row in the middle of the list. */
const findReadKey = (list: Locator) =>
  list.evaluate(element => {
    const { left, top, height } = element.getBoundingClientRect();
    // Looks 40 px from the left edge, at half the height. The result is undefined if there is no
    // row at that point.
    return document.elementFromPoint(left + 40, top + height / 2)?.closest<HTMLElement>('[data-key]')?.dataset.key;
  });

test('a conversation opens at a given message, and keeps it in place when new ones arrive', async ({ page }) => {
  await openGallery(page, 'conversation');
  const message = (number: number) => page.locator(`[data-key="message ${number}"]`);
  await expect(message(999)).toBeInViewport();

  await page.getByRole('button', { name: 'Bei Nachricht 920 öffnen' }).click();
  await expect(message(850)).toBeAttached(); // older messages are loaded before they are needed
  const list = (await page.locator('.Mur-DockedList').boundingBox())!;
  const opened = (await message(920).boundingBox())!;
  // Compares the middle of the message with the middle of the list, so 920 has to be centred and
  // not just visible.
  expect(Math.abs(opened.y + opened.height / 2 - list.y - list.height / 2)).toBeLessThan(2);

  await page.getByRole('button', { name: 'Neue Nachricht' }).click();
  await expect(message(1000)).toBeAttached();
  // With 0 digits, `toBeCloseTo` accepts less than half a pixel of difference.
  expect(await findTop(message(920))).toBeCloseTo(opened.y, 0);

  await page.getByRole('button', { name: 'Zum Ende' }).click();
  await expect(message(1000)).toBeInViewport();
  // The same button as before, but now the list is at its end and has to follow: 1001 comes into
  // view by itself.
  await page.getByRole('button', { name: 'Neue Nachricht' }).click();
  await expect(message(1001)).toBeInViewport();

  await page.getByRole('button', { name: 'Kaputte Nachricht' }).click();
  await expect(message(1002)).toBeAttached();
  // A message that can't be shown keeps an empty row, and the messages around it stay on screen.
  await expect(message(1002)).toBeEmpty();
  await expect(message(1001)).toBeInViewport();
});

for (const place of ['Allein', 'In einer Seite']) {
  test(`a long list opens again where it was left: ${place}`, async ({ page }) => {
    await openGallery(page, 'long-lists');
    if (place !== 'Allein') await page.getByRole('button', { name: place }).click();
    const member = page.getByText('Mitglied 100', { exact: true });
    // The list starts at its top, so finding member 100 in view after reopening can only be due to
    // the remembered position.
    await expect(page.getByText('Mitglied 1', { exact: true })).toBeInViewport();
    await page.getByRole('button', { name: 'Zu Mitglied 100' }).click();
    await expect(member).toBeInViewport();
    await page.getByRole('button', { name: 'Schließen' }).click();
    await page.getByRole('button', { name: 'Öffnen' }).click();
    await expect(member).toBeInViewport();
  });
}

test('a busy list stays at its end, or at the row being read while old rows are removed', async ({ page }) => {
  await openGallery(page, 'live-list');
  const list = page.locator('.Mur-DockedList');
  const distanceToEnd = () => findDistanceToEnd(list);
  await page.getByRole('button', { name: 'Füllen' }).click();
  await expect(list.locator('[data-key="message 0"]')).toHaveCount(0); // the oldest were removed
  await expect.poll(distanceToEnd).toBeLessThan(2);

  // The browser limits `scrollTop` when the list is higher for less than a frame, as while the input below it is
  // replaced, or its content lower, as while a card above the messages is loading.
  for (const [selector, property, moment, later] of [
    ['.Mur-DockedList', 'bottom', '-57px', ''],
    ['.Mur-DockedContent', 'padding-top', '0', '90px'],
  ] as const) {
    await page.locator(selector).evaluate(
      async (element, [name, ...values]) => {
        // Sets both values within one task. For the list, `bottom` becomes -57px and the empty
        // value then removes it again; for the content, the padding goes to 0 and then to 90px.
        // Reading the box in between forces a layout, without which the browser would skip the
        // first value.
        for (const value of values) {
          element.style.setProperty(name, value);
          element.getBoundingClientRect();
        }
        // Waits for the scroll event that the limited `scrollTop` causes. Such events don't bubble
        // from an element, so the document sees them only while capturing.
        await new Promise(seen => document.addEventListener('scroll', seen, { once: true, capture: true }));
      },
      [property, moment, later] as const,
    );
    await expect.poll(distanceToEnd).toBeLessThan(2);
  }

  await list.hover();
  await page.mouse.wheel(0, -2000);
  // The button is enabled only away from the end, so the list has noticed that it is being read.
  await expect(page.getByRole('button', { name: 'Zum Ende' })).toBeEnabled();
  const read = list.locator('[data-key="message 980"]');
  const top = await findTop(read);
  // By the time message 40 is gone, rows above the one being read have been removed, which would
  // shift it if the list didn't compensate.
  await expect(list.locator('[data-key="message 40"]')).toHaveCount(0);
  expect(await findTop(read)).toBeCloseTo(top, 0);
});

test('after a click into a busy list, keys scroll it by whole steps, and Tab leaves it', async ({ page }) => {
  await openGallery(page, 'live-list');
  await page.getByRole('button', { name: 'Füllen' }).click();
  const list = page.locator('.Mur-DockedList');
  await expect(list.locator('[data-key]').nth(900)).toBeAttached();
  await list.click();
  // Not measured: it leaves the end first, where the list would still follow new rows.
  await page.keyboard.press('PageUp');
  await page.waitForTimeout(500);
  for (const key of ['PageUp', 'ArrowUp', 'ArrowUp', 'PageUp', 'ArrowDown']) {
    // Picks a new row for each key, because the previous one may have been scrolled out of view.
    const read = list.locator(`[data-key="${await findReadKey(list)}"]`);
    const before = await findTop(read);
    await page.keyboard.press(key);
    await page.waitForTimeout(500);
    // Scrolling up moves the rows down, so the difference is positive: 420 px for a page, 40 px
    // for an arrow, and -40 px for the arrow down.
    const step = key === 'PageUp' ? 420 : key === 'ArrowUp' ? 40 : -40;
    expect((await findTop(read)) - before, key).toBeCloseTo(step, 0);
  }
  await page.keyboard.press('Home');
  // Pressed right after Home, so the list must drop the way to the start and arrive at the end.
  await page.keyboard.press('End');
  await page.waitForTimeout(500);
  await expect.poll(() => findDistanceToEnd(list)).toBeLessThan(2);

  await page.keyboard.press('PageUp');
  await page.keyboard.press('Tab');
  await expect(list.locator(':focus')).toHaveCount(0);
  await expect(list).not.toBeFocused();
  // Tab must not move the focus to a row, which would make the browser scroll to it.
  await expect(list.locator('[data-key]').first()).not.toBeInViewport();
});

test('new rows are added while an older one is read, also in Safari 17.3', async ({ page }) => {
  // Removes the method before the page's scripts run, and the style below switches off
  // `content-visibility`, as that Safari version has neither.
  await page.addInitScript(() => Reflect.deleteProperty(Element.prototype, 'checkVisibility'));
  await openGallery(page, 'conversation');
  await page.addStyleTag({ content: '.Mur-DockedRows > .block { content-visibility: visible }' });
  const list = page.locator('.Mur-DockedList');
  await list.hover();
  await page.mouse.wheel(0, -800);
  await expect(page.getByRole('button', { name: 'Zum Ende' })).toBeVisible();
  await page.getByRole('button', { name: 'Neue Nachricht' }).click();
  await expect(list.locator('[data-key="message 1000"]')).toBeAttached();
});

test('a busy list doesn’t move while a row is pressed, for 3 s at most', async ({ page }) => {
  await openGallery(page, 'live-list');
  const list = page.locator('.Mur-DockedList');
  const rows = list.locator('[data-key]');
  // The handle keeps the lists in the page, where the listeners go on filling them. `jsonValue`
  // returns a copy of the state at that moment.
  const noted = await page.evaluateHandle(() => {
    const rows = { pointerdown: [] as string[], click: [] as string[] };
    for (const type of ['pointerdown', 'click'] as const) {
      document.addEventListener(type, ({ target }) => rows[type].push((target as Element).textContent!.split(':')[0]!));
    }
    return rows;
  });
  await expect(rows.nth(40)).toBeAttached();
  await list.hover();

  await page.mouse.down();
  // Counted while the button is held, so an equal count a second later means that new rows are
  // being kept back.
  const count = await rows.count();
  await page.waitForTimeout(1000); // until the latest rows have their final height
  expect(await rows.count()).toBe(count);
  await page.mouse.up();
  // After the release, the rows that were kept back have to appear.
  await expect.poll(() => rows.count()).toBeGreaterThan(count + 10);
  const { pointerdown, click } = await noted.jsonValue();
  expect(click).toEqual(pointerdown);

  await page.mouse.down();
  // The button is still down here, so the growth shows that the list stops waiting after a while.
  await expect.poll(() => rows.count()).toBeGreaterThan(count + 50);
  await page.mouse.up();
  await page.waitForTimeout(100);
  expect((await noted.jsonValue()).click).toEqual(click); // another row is under the pointer now, so it must not be clicked
});

test('a link opens once, a command is passed to its handler, and code never runs', async ({ page, context }) => {
  await context.route('https://example.org/**', route => route.fulfill({ body: 'fest' }));
  await openGallery(page, 'formatted-texts');
  const message = page.locator('.FormattedText').first();
  const opened: string[] = [];
  context.on('page', other => opened.push(other.url()));

  const newPage = context.waitForEvent('page');
  await message.getByRole('link', { name: 'auf dieser Seite' }).click();
  await newPage;
  await message.getByRole('button', { name: 'Alma' }).press('Enter');
  await expect(page.getByText('A message: /w Alma')).toBeVisible();
  await message.getByText('Klick mich!').click();
  // The address that contains code reaches the handler as plain text, like any other command.
  await expect(page.getByText('A message: javascript:alert(1)')).toBeVisible();
  // The count covers the link, the command and the code: only the link may have opened a page.
  expect(opened).toHaveLength(1);
});

test('a copied message includes its sender and time', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openGallery(page, 'conversation');
  const text = page.getByText('999: Gern.');
  // Three clicks select the whole paragraph, and the copy then gets the sender and time in front.
  await text.click({ clickCount: 3 });
  await page.keyboard.press('ControlOrMeta+c');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /^Alma \(24\.12\.2025, 20:15\): 999: Gern\.\s*$/,
  );
  // Two clicks near the left edge select just the number, and a part of a message is copied
  // without any addition.
  await text.dblclick({ position: { x: 5, y: 10 } });
  await page.keyboard.press('ControlOrMeta+c');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('999');
});

test('switches and questions work by keyboard and expose their state', async ({ page }) => {
  await openGallery(page, 'list-rows');
  const night = page.getByRole('switch', { name: 'Leise in der Nacht' });
  await night.press(' ');
  await expect(night).toBeChecked();
  await expect(night).toHaveAccessibleDescription('Von 22 bis 7 Uhr');

  await openGallery(page, 'info-lists');
  const [first, second] = [
    page.getByRole('button', { name: 'Was ist' }),
    page.getByRole('button', { name: 'Was bekomme' }),
  ];
  await first.press('Enter');
  await expect(first).toHaveAttribute('aria-expanded', 'true');
  await second.click();
  // Opening the second answer closes the first, so at most one of the two is open. Pressing the
  // open one again closes it.
  await expect(first).toHaveAttribute('aria-expanded', 'false');
  await second.click();
  await expect(second).toHaveAttribute('aria-expanded', 'false');
});

test.describe('on a phone', () => {
  test.use(phone);

  test('only one row stays open after a swipe, and a long swipe runs its action', async ({ page }) => {
    await openGallery(page, 'gestures');
    const nick = (name: string) => page.getByRole('button', { name, exact: true });
    const bruno = page.locator('[data-test-id=row]', { has: nick('Bruno') });
    const findLeft = async (name: string) => (await nick(name).boundingBox())!.x;
    const resting = await findLeft('Alma');

    await swipe(nick('Alma'), -200);
    // The finger moves 200 px but the row rests at 184 px, so it snaps to a fixed open position.
    await expect.poll(() => findLeft('Alma')).toBe(resting - 184);
    await swipe(nick('Bruno'), -200);
    // Opening Bruno's row has to close Alma's, which returns to the place measured at the start.
    await expect.poll(() => findLeft('Alma')).toBe(resting);
    await expect.poll(() => findLeft('Bruno')).toBe(resting - 184);
    await bruno.getByRole('button', { name: 'Merken' }).tap();
    await expect(page.getByText('Merken', { exact: true }).first()).toBeVisible();
    // Using a button behind the row also closes it.
    await expect.poll(() => findLeft('Bruno')).toBe(resting);

    // At 340 px the row doesn't stop at its open position: the action runs at once, and Cleo's row
    // disappears.
    await swipe(nick('Cleo'), -340);
    await expect(nick('Cleo')).toHaveCount(0);
  });
});
