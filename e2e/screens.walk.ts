/*
 * Walks through the gallery's router, carousel, tabs and keyboard pages in a browser and checks
 * focus, layout, dragging and swiping as a user would meet them. Each test opens its own gallery
 * page first and keeps no state for the next one. The wide-window tests work with mouse and keys,
 * the phone tests with taps and swipes. Positions are read from bounding boxes, whose `!` makes a
 * test fail when the element isn't visible.
 */
import { swipe } from './finger.ts';
import { expect, openGallery, test } from './gallery.ts';
import { desktop, phone } from './walk.ts';

const back = { name: 'Zurück zur vorherigen Ansicht.' };

test('opening a screen moves the focus to it, and going back returns the focus', async ({ page }) => {
  await openGallery(page, 'router');
  const alma = page.getByRole('button', { name: 'Alma', exact: true }).first();
  // `press` focuses the button before it sends the key, so there is a known element for the focus
  // to return to.
  await alma.press('Enter');
  await expect(page.getByRole('region', { name: 'Alma' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', back)).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(alma).toBeFocused();
});

test.describe('on a wide window', () => {
  test.use(desktop);

  test('further screens open beside the first one', async ({ page }) => {
    await openGallery(page, 'router');
    const view = page.locator('[data-test-id=split]');
    const overview = view.getByRole('region', { name: 'Kontakte' });
    await view.getByRole('button', { name: 'Alma', exact: true }).click();
    await view.getByRole('button', { name: 'Freundin: Bruno' }).click();
    const bruno = view.getByRole('region', { name: 'Bruno' });
    const [left, right] = [await overview.boundingBox(), await bruno.boundingBox()];
    expect(right!.x).toBeGreaterThanOrEqual(left!.x + left!.width);

    // The screens are closed from the last to the first: Bruno has to be gone before Alma's own
    // back button is used and the side area becomes empty.
    await bruno.getByRole('button', back).click();
    await expect(bruno).toHaveCount(0);
    await view.getByRole('region', { name: 'Alma' }).getByRole('button', back).click();
    await expect(page.getByText('The side area is empty.')).toBeVisible();
    await expect(overview).toBeVisible();
  });

  test('arrow keys continue with the first photo after the last one, and a short drag keeps the photo', async ({
    page,
  }) => {
    await openGallery(page, 'carousel');
    const photos = page.locator('[data-test-id=photos]');
    const shown = page.locator('#photo-index');
    await page.getByRole('button', { name: 'Nächstes Foto' }).press('ArrowRight');
    await expect(shown).toHaveText('Foto 4, 0 Likes');
    await page.keyboard.press('ArrowRight');
    await expect(shown).toHaveText('Foto 1, 0 Likes');

    const { x, y, width } = (await photos.boundingBox())!;
    // Drags from the horizontal middle to the left for a positive distance. The five steps give
    // the page intermediate moves instead of one jump.
    const drag = async (distance: number) => {
      await page.mouse.move(x + width / 2, y + 60);
      await page.mouse.down();
      await page.mouse.move(x + width / 2 - distance, y + 60, { steps: 5 });
      await page.mouse.up();
    };
    await drag(60);
    // The like also proves that the drag by 60 pixels changed nothing: the text must still name
    // photo 1. The later drag by 300 reaches photo 2, and the count stays at 1.
    await page.getByText('Gefällt mir').filter({ visible: true }).nth(1).click();
    await expect(shown).toHaveText('Foto 1, 1 Likes');
    await drag(300);
    await expect(shown).toHaveText('Foto 2, 1 Likes');
  });
});

test.describe('on a phone', () => {
  test.use(phone);

  test('panels can be changed by their tabs and by a swipe', async ({ page }) => {
    await openGallery(page, 'tabs');
    const [display, functions] = [page.getByText('Darstellung 1').first(), page.getByText('Funktion 1').first()];
    await page.getByRole('button', { name: 'Funktion' }).first().tap();
    await expect(functions).toBeInViewport({ ratio: 1 });
    await expect(display).not.toBeInViewport();
    // A positive distance leads back to the previous panel, a negative one, as below, on to the
    // next.
    await swipe(functions, 150);
    await expect(display).toBeInViewport({ ratio: 1 });
    await expect(page.getByRole('button', { name: 'Darstellung' }).first()).toHaveAttribute('aria-current', 'true');

    await swipe(page.getByText('Bild: Freunde').first(), -150);
    await expect(page.getByText('Bild: Beobachtet')).toBeInViewport();
    await expect(page.getByText('Hier wechselt die Ansicht.')).toBeInViewport();
  });

  test('a swipe that starts on an arrow changes the photo', async ({ page }) => {
    await openGallery(page, 'carousel');
    const shown = page.locator('#photo-index');
    const before = await shown.textContent();
    // The swipe has to go one photo back, because one tap on the arrow then restores the first
    // text. If the arrow also reacted to the swipe as to a tap, both steps would cancel out.
    await swipe(page.getByRole('button', { name: 'Nächstes Foto' }), 200);
    await expect(shown).not.toHaveText(before!);
    await page.getByRole('button', { name: 'Nächstes Foto' }).tap();
    await expect(shown).toHaveText(before!);
  });

  test('the on-screen keyboard covers no field that has the focus, and moves no title', async ({ page }) => {
    await openGallery(page, 'keyboard');
    const keyboard = page.locator('[data-test-id=keyboard]');
    for (const name of ['move', 'shrink']) {
      const field = page.getByRole('textbox', { name });
      const resting = (await field.boundingBox())!.y;
      const title = page.getByText(`Above "${name}"`);
      const titleBox = await title.boundingBox();
      await field.focus();
      const edge = (await keyboard.boundingBox())!.y;
      // Polls because the layout may still be moving. The upper 30 pixels of the field must end
      // above the keyboard.
      await expect.poll(async () => (await field.boundingBox())!.y + 30).toBeLessThan(edge);
      await expect.poll(() => title.boundingBox()).toEqual(titleBox);
      // Without the blur, the next field would be measured while the page is still shifted, and
      // its resting place would be wrong.
      await field.blur();
      await expect.poll(async () => (await field.boundingBox())!.y).toBe(resting);
    }
  });
});
