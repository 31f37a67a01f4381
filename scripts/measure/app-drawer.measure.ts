/*
 * Measures how smoothly a channel's app drawer follows the pointer. After joining the channel and
 * reloading the client, it slows the CPU, watches the page at rest, and then watches it again
 * while the mouse button is held and the drawer is pulled. Both passes go through the same
 * `watch`, so their frames and layouts are comparable.
 */
import type { Page } from '@playwright/test';
import { JoinChannelByNameDocument } from '../../src/connection/operations/channel.generated.ts';
import type { Figure } from './measure.ts';
import { slowDown, watchFrames } from './speed.ts';
import type { Stage } from './stage.ts';

const seconds = 4;

export const title =
  "The drawer with a channel's three apps, pulled up and down by 150 px each second, CPU slowed fourfold; baseline: at rest";

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  await control.act('Anna', JoinChannelByNameDocument, { name: 'Quorvan', confirmed: true, pixelDensity: 1 });
  await page.reload();
  const bar = page.getByRole('button', { name: 'App vergrößern' });
  await bar.hover();
  await page.waitForTimeout(3000);
  await slowDown(page, 4);
  const rest = await watch(page, () => page.waitForTimeout(seconds * 1000));

  const { x, y } = (await bar.boundingBox())!;
  await page.mouse.move(x - 60, y + 16);
  await page.mouse.down();
  const pulled = await watch(page, async () => {
    const start = Date.now();
    for (let time = 0; time < seconds * 1000; time = Date.now() - start) {
      // The position follows the clock, so a slow step skips positions instead of stretching the
      // drag. One swing takes a second: at 250 ms the pointer is 150 px below its start, at 750 ms
      // 150 px above.
      await page.mouse.move(x - 60, y + 16 + 150 * Math.sin((time / 1000) * 2 * Math.PI));
    }
  });
  await page.mouse.up();
  return [
    { name: 'frames dropped per second', value: pulled.droppedPerSecond, baseline: rest.droppedPerSecond },
    { name: 'longest frame, ms', value: pulled.longestFrame, baseline: rest.longestFrame },
    { name: 'layouts per second', value: pulled.layouts / seconds, baseline: rest.layouts / seconds },
  ];
}

async function watch(page: Page, run: () => Promise<unknown>) {
  const before = await countLayouts(page);
  // Both must run at the same time and last equally long, or the frames would cover moments
  // without the activity.
  const [frames] = await Promise.all([watchFrames(page, seconds), run()]);
  // The browser's counter keeps rising, so only the difference belongs to this run.
  return { ...frames, layouts: (await countLayouts(page)) - before };
}

async function countLayouts(page: Page): Promise<number> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Performance.enable');
  const { metrics } = await cdp.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'LayoutCount')!.value;
}
