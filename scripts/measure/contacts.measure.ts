/*
 * Measures scrolling through a long list of friends on a phone. It has the service create the
 * friends, opens the contacts, and slows the CPU before watching the list twice, first at rest and
 * then while the wheel turns.
 */
import type { Figure } from './measure.ts';
import { showPhotos } from './photos.ts';
import { slowDown, watchFrames } from './speed.ts';
import { phone, type Stage } from './stage.ts';

const seconds = 6;

export const title = '600 friends on a phone, CPU slowed fourfold; baseline: the list at rest';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna', phone);
  await control.order('life', { bustle: false, answers: false });
  await control.order('friends', { nick: 'Anna', count: 600 });
  await showPhotos(page);
  await page.goto(new URL('/contacts', page.url()).href);
  await page.getByText('Freunde', { exact: true }).first().click();
  await page.waitForTimeout(3000);

  await slowDown(page, 4);
  const rest = await watchFrames(page, seconds);
  // Wheel events go to whatever lies under the pointer, so it has to be over the list first.
  await page.mouse.move(200, 500);
  const scroll = async () => {
    // Sixty steps of 60 px, 100 ms apart, scroll by up to 3,600 px and fill the six seconds being
    // watched.
    for (let left = seconds * 10; left > 0; left--) {
      await page.mouse.wheel(0, 60);
      await page.waitForTimeout(100);
    }
  };
  const [scrolling] = await Promise.all([watchFrames(page, seconds), scroll()]);
  return [
    {
      name: 'scrolling: frames dropped per second',
      value: scrolling.droppedPerSecond,
      limit: 1,
      baseline: rest.droppedPerSecond,
    },
    { name: 'scrolling: longest frame, ms', value: scrolling.longestFrame, limit: 50, baseline: rest.longestFrame },
  ];
}
