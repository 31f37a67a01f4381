/*
 * Checks the settings pages that hold sortable lists and switches: reordering by finger, mouse and
 * keyboard, reloading after a failure, and changes that arrive at an awkward moment. `handle`
 * finds the button that moves a row, and `orderOf` reads the resulting order back from the labels
 * of these buttons. Drags start from measured coordinates, so a row has to be at rest before it is
 * measured. Orders are polled where the list needs time to settle, and read once where nothing may
 * have changed.
 */
import type { Locator, Page } from '@playwright/test';
import { UpdateClientSettingsDocument } from '../src/connection/operations/settings.generated.ts';
import { Deferred } from '../src/core/foundation/deferred.ts';
import { putFinger } from './finger.ts';
import { openSettings } from './open-settings.ts';
import { atRest, desktop, expect, logIn, phone, test } from './walk.ts';

const handle = (page: Page, name: string) => page.getByRole('button', { name: `${name} verschieben`, exact: true });

/** Returns the names of the rows from top to bottom. */
const orderOf = (page: Page) =>
  page
    .getByRole('button', { name: / verschieben$/ })
    .evaluateAll(handles => handles.map(({ ariaLabel }) => ariaLabel?.replace(' verschieben', '')));

async function dragByFinger(element: Locator, distance: number): Promise<void> {
  await atRest(element);
  const { x, y } = (await element.boundingBox())!;
  // Starts 20 pixels right of and 30 below the handle's corner. A negative distance moves the row
  // up.
  const finger = await putFinger(element.page(), x + 20, y + 30);
  await finger.move(0, distance);
  await finger.lift();
}

test.describe('on a phone', () => {
  test.use(phone);

  test('the tabs of the contacts can be reordered by finger, mouse and keyboard, and keep their order', async ({
    page,
  }) => {
    await logIn(page);
    await openSettings(page, 'Kontakte');
    await expect(handle(page, 'Merkliste')).toBeVisible();
    expect(await orderOf(page)).toEqual(['Freunde', 'Letzte Kontakte', 'Mentorsystem', 'Picora', 'Merkliste']);
    await expect(page.getByRole('switch', { name: 'Freunde' })).toHaveCount(0);

    await dragByFinger(handle(page, 'Merkliste'), -300);
    await expect
      .poll(() => orderOf(page))
      .toEqual(['Merkliste', 'Freunde', 'Letzte Kontakte', 'Mentorsystem', 'Picora']);

    const { x, y } = (await handle(page, 'Picora').boundingBox())!;
    await page.mouse.move(x + 20, y + 30);
    await page.mouse.down();
    // From y + 30 to y - 90 is 120 pixels up, which takes Picora past two rows, from the last
    // place to the third.
    await page.mouse.move(x + 20, y - 90, { steps: 8 });
    await page.mouse.up();
    await expect
      .poll(() => orderOf(page))
      .toEqual(['Merkliste', 'Freunde', 'Picora', 'Letzte Kontakte', 'Mentorsystem']);

    await handle(page, 'Freunde').focus();
    await page.keyboard.press('ArrowUp');
    // The row changes its place in the list, but its handle must keep the focus so that further
    // arrow keys still act on it.
    await expect(handle(page, 'Freunde')).toBeFocused();
    await page.reload(); // before the client has had time to send the change
    await expect
      .poll(() => orderOf(page))
      .toEqual(['Freunde', 'Merkliste', 'Picora', 'Letzte Kontakte', 'Mentorsystem']);
  });
});

test.describe('on a wide window', () => {
  test.use(desktop);

  for (const name of ['Kontakte', 'Channels']) {
    test(`the page "${name}" can be loaded again after a failure`, async ({ page, control, expectedErrors }) => {
      expectedErrors.push(/Failed to fetch client settings/);
      let isRefusing = true;
      // The quotes around the operation name keep longer names that contain it from matching.
      // Other requests, and all of them once `isRefusing` is false, fall through to the service.
      await page.route('**/graphql', route =>
        isRefusing && route.request().postData()?.includes('"GetClientSettings"')
          ? route.fulfill({ json: { errors: [{ message: 'closed' }] } })
          : route.fallback(),
      );
      await logIn(page);
      await openSettings(page, name);
      const retry = page.getByRole('button', { name: 'Erneut versuchen' });
      await expect(retry).toBeVisible();
      isRefusing = false;
      // Ordered before the click, because the delay is what keeps the progress bar on screen long
      // enough to be seen.
      await control.order('fault', { operation: 'GetClientSettings', delay: 1000, times: 2 });
      await retry.click();
      await expect(page.getByRole('progressbar')).toBeVisible();
      await expect(page.getByRole('button', { name: / verschieben$/ }).first()).toBeVisible();
    });
  }

  test('a list scrolls when a row is dragged to its edge', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Chat');
    await page.getByText('Funktion', { exact: true }).click();
    await page.getByRole('button', { name: 'Aktionen anpassen' }).click();
    await atRest(handle(page, 'Küssen'));
    const { x, y } = (await handle(page, 'Küssen').boundingBox())!;
    await page.mouse.move(x + 20, y + 30);
    await page.mouse.down();
    // The pointer stays near the lower edge with the button held, and the list has to scroll by
    // itself until its end comes into view. Releasing there puts the row last.
    await page.mouse.move(x + 20, 890, { steps: 10 });
    await expect(handle(page, 'highfive')).toBeInViewport();
    await page.mouse.up();
    await expect.poll(async () => (await orderOf(page)).slice(-2)).toEqual(['highfive', 'Küssen']);
  });

  test('a dragged row goes back with Escape and outside the list, and other changes wait for it', async ({
    page,
    control,
  }) => {
    await logIn(page);
    await openSettings(page, 'Kontakte');
    await atRest(handle(page, 'Freunde'));
    const order = await orderOf(page);
    const { x, y } = (await handle(page, 'Freunde').boundingBox())!;
    // Leaves the button pressed, so that each case can decide how the drag ends. One row counts as
    // 61 pixels: two rows are 122.
    const drag = async (rows: number) => {
      await page.mouse.move(x + 20, y + 30);
      await page.mouse.down();
      await page.mouse.move(x + 20, y + 30 + rows * 61, { steps: 8 });
    };

    await drag(2);
    await page.keyboard.press('Escape');
    // The release after Escape must not drop the row after all.
    await page.mouse.up();
    expect(await orderOf(page)).toEqual(order);

    // One row further than the list is long counts as outside. With five rows this is 366 pixels,
    // while the 305 of the next drag still reach the last place.
    await drag(order.length + 1);
    await page.mouse.up();
    expect(await orderOf(page)).toEqual(order);

    await drag(order.length);
    const tabs = ['WATCHLIST', 'PICORA', 'FRIENDS', 'LATEST', 'MENTEE'] as const;
    const contactListTabs = { tabs: tabs.map(tab => ({ tab, active: true })) };
    // The new order arrives while Freunde is being dragged. It must wait for the release and then
    // be combined with the drag: the service puts Freunde third, the drop moves it to the end, and
    // the other four keep the order sent.
    await control.act('Anna', UpdateClientSettingsDocument, { settings: { contactListTabs } });
    // That nothing happens can't be polled for, so the change gets a fixed time to arrive.
    await page.waitForTimeout(500);
    expect(await orderOf(page)).toEqual(order);
    await page.mouse.up();
    await expect
      .poll(() => orderOf(page))
      .toEqual(['Merkliste', 'Picora', 'Letzte Kontakte', 'Mentorsystem', 'Freunde']);
  });

  test('adult channels are listed only after a confirmation', async ({ page }) => {
    await logIn(page);
    await openSettings(page, 'Channels');
    // Without `exact`, the name would also match the switch for adult content in the search on the
    // same page.
    const adult = page.getByRole('switch', { name: 'Ü18', exact: true });
    await adult.click();
    await page.getByRole('dialog').getByRole('button', { name: 'Abbrechen' }).click();
    await expect(adult).not.toBeChecked();
    await adult.click();
    await page.getByRole('dialog').getByRole('button', { name: 'Anzeigen' }).click();
    await expect(adult).toBeChecked();
    await page.reload();
    await expect(adult).toBeChecked();
  });

  test('a late answer from before a change doesn’t turn a switch back', async ({ page, control, expectedErrors }) => {
    expectedErrors.push(/WebSocket/);
    await logIn(page);
    await openSettings(page, 'Channels');
    const adultSearch = page.getByRole('switch', { name: 'Ü18-Inhalte in der Suche anzeigen' });
    await expect(adultSearch).not.toBeChecked();

    const isChanged = new Deferred();
    const isAnswered = new Deferred();
    // Added after the switch has been seen, so the first load isn't held back. The route fetches
    // the answer at once, with the old value, and passes it on only when `isChanged` resolves.
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('GetNSFWSearchEntriesVisible')) return route.fallback();
      const response = await route.fetch();
      isAnswered.resolve();
      await isChanged.promise;
      return route.fulfill({ response }).catch(() => {}); // the client may have cancelled the request
    });
    // Reconnecting makes the client query the setting again, which sends the request that the
    // route holds.
    await control.order('sockets', { drop: true });
    await isAnswered.promise;
    // Waiting begins before the click, or a quick response could be missed. `postData` can be
    // null, hence the fallback to false.
    const saved = page.waitForResponse(
      response => response.request().postData()?.includes('UpdateNsfwSearchEntriesVisible') ?? false,
    );
    await adultSearch.click();
    await saved;
    isChanged.resolve();
    // Gives the outdated answer time to reach the client. Checking at once would pass even if it
    // turned the switch back a moment later.
    await page.waitForTimeout(500);
    await expect(adultSearch).toBeChecked();
  });
});
