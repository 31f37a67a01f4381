/*
 * Measures two drags in the same client, first a channel's drawer vertically and then a card
 * sideways. For each, `watch` moves the pointer along the same path twice, without and with the
 * button pressed, so that the difference is the cost of dragging and not of pointer events.
 */
import type { Page } from '@playwright/test';
import type { Figure } from './measure.ts';
import { slowDown, watchDrag } from './speed.ts';
import { entry, type Stage } from './stage.ts';

const seconds = 4;

export const title =
  "A channel's drawer with three apps, and a card of Picora, dragged back and forth, CPU slowed fourfold; baseline: the pointer moves without dragging";

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  await page.getByRole('textbox').last().fill('/go Quorvan');
  await page.keyboard.press('Enter');
  const bar = (await page.getByRole('button', { name: 'App vergrößern' }).boundingBox())!;
  // Pauses the ticker, which would distort the measurement. The apps themselves have no animations.
  await page.evaluate(() => {
    for (const animation of document.getAnimations()) animation.pause();
  });
  // The starting point and the distance go together: `by` holds the horizontal and the vertical
  // reach in pixels.
  const drawer = await watch('drawer', page, { x: bar.x - 60, y: bar.y + 16, by: [0, 150] });

  await entry(page, 'Picora').click();
  const { x, y, width, height } = (await page.locator('.PicoraCard').last().boundingBox())!;
  const card = await watch('card', page, { x: x + width / 2, y: y + height / 2, by: [60, 0] });
  return [...drawer, ...card];
}

async function watch(name: string, page: Page, pull: Parameters<typeof watchDrag>[2]): Promise<readonly Figure[]> {
  await page.waitForTimeout(3000);
  await slowDown(page, 4);
  const alone = await watchDrag(page, seconds, pull);
  // The first pass may leave the pointer elsewhere, so it returns to the starting point before the
  // button goes down. Otherwise the drag could take hold of something else.
  await page.mouse.move(pull.x, pull.y);
  await page.mouse.down();
  const pulled = await watchDrag(page, seconds, pull);
  // Going back before the release ends the drag without any distance covered.
  await page.mouse.move(pull.x, pull.y);
  await page.mouse.up();
  // Both drags share a page, so the next one has to start from normal speed.
  await slowDown(page, 1);
  return [
    {
      name: `${name}: frames dropped per second`,
      value: pulled.droppedPerSecond,
      limit: 1,
      baseline: alone.droppedPerSecond,
    },
    { name: `${name}: longest frame, ms`, value: pulled.longestFrame, limit: 50, baseline: alone.longestFrame },
    {
      name: `${name}: layouts per second`,
      value: pulled.layoutsPerSecond,
      limit: 1,
      baseline: alone.layoutsPerSecond,
    },
  ];
}
