/*
 * Counts how many presses on nicks open the right menu, first while messages pour into the channel
 * and then with the flow stopped. Finger and mouse take turns, each with a client of its own that
 * is closed at the end.
 */
import type { BrowserContextOptions } from '@playwright/test';
import type { Figure } from './measure.ts';
import { countHits } from './press-nicks.ts';
import { phone, type Stage } from './stage.ts';

const presses = 20;

export const title = 'Nicks pressed in a channel with 20 messages a second; baseline: the same without messages';

export const measure = async (stage: Stage): Promise<readonly Figure[]> => [
  await press(stage, 'finger', phone),
  await press(stage, 'mouse', { viewport: { width: 1400, height: 900 } }),
];

async function press(stage: Stage, by: 'finger' | 'mouse', options: BrowserContextOptions): Promise<Figure> {
  const { page, control } = await stage.openClient('Anna', options);
  await control.order('life', { bustle: false, answers: false });
  const gather = (messagesPerSecond: number) =>
    control.order('crowd', { channel: 'Lagerfeuer', members: 60, messagesPerSecond, movesPerSecond: 0 });
  await gather(20);
  // At 20 messages a second, about 60 arrive in this time.
  await page.waitForTimeout(3000);
  const value = await countHits(page, presses, by);
  await gather(0);
  const baseline = await countHits(page, presses, by);
  await page.context().close();
  // The limit equals the number of presses, so it is also the highest value possible.
  return {
    name: `busy channel: presses that open the right menu, of ${presses}, by ${by}`,
    value,
    limit: presses,
    baseline,
  };
}
