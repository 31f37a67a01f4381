import type { Page } from '@playwright/test';
import type { ControlClient } from '../../local-service/control-client.ts';
import type { Figure } from './measure.ts';
import { measureWork, readMemory, slowDown, watchFrames } from './speed.ts';
import type { Stage } from './stage.ts';

const seconds = 10;
const messagesPerSecond = 20;

export const title =
  'A channel with 250 members and 1,000 lines, 20 messages and 3 moves a second, CPU slowed fourfold; baseline: the same with nobody stirring';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  await keepPicturesStill(page);
  await page.getByRole('textbox').last().fill('/go Flirt');
  await page.keyboard.press('Enter');
  await page.locator('.ChatTitleBar', { hasText: 'Flirt' }).waitFor();
  await gather(control, 200, 0);
  await page.waitForFunction('document.querySelectorAll(".ChannelMessage").length > 965', undefined, {
    timeout: 120_000,
  });
  const memoryBefore = await readMemory(page);
  await page.waitForTimeout(10_000);
  const memoryAfter = await readMemory(page);

  await gather(control, 0, 0);
  const silence = await watch(page);
  await gather(control, messagesPerSecond, 3);
  const room = await watch(page);
  await gather(control, 0, 0);

  return [
    { name: 'frames dropped per second', value: room.droppedPerSecond, limit: 1, baseline: silence.droppedPerSecond },
    { name: 'longest frame, ms', value: room.longestFrame, limit: 100, baseline: silence.longestFrame },
    {
      name: 'work in a second, ms (not slowed)',
      value: room.work / seconds,
      limit: 150,
      baseline: silence.work / seconds,
    },
    {
      name: 'from a key press to its frame, at most, ms',
      value: room.slowestKey,
      limit: 50,
      baseline: silence.slowestKey,
    },
    {
      name: 'memory after ten more seconds of 200 messages, MB',
      value: memoryAfter,
      limit: memoryBefore * 1.05,
      baseline: memoryBefore,
    },
  ];
}

const gather = (control: ControlClient, messages: number, moves: number) =>
  control.order('crowd', {
    channel: 'Flirt',
    members: 250,
    messagesPerSecond: messages,
    movesPerSecond: moves,
  });

/** Pictures that move are painted anew all the time: they would be measured in place of the room. */
async function keepPicturesStill(page: Page): Promise<void> {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.route('**/*.svg*', async route => {
    const response = await route.fetch();
    const drawing = await response.text();
    await route.fulfill({ response, body: drawing.replace(/<animate\w*[^>]*\/>/g, '') });
  });
  await page.reload();
}

async function watch(page: Page) {
  await page.waitForTimeout(3000);
  const work = await measureWork(page, () => page.waitForTimeout(seconds * 1000));
  await slowDown(page, 4);
  await page.waitForTimeout(1000);
  const frames = await watchFrames(page, seconds);
  const slowestKey = await typeWatched(page);
  await slowDown(page, 1);
  return { ...frames, work, slowestKey };
}

/** The longest time between a key press and the frame that shows its letter. */
async function typeWatched(page: Page): Promise<number> {
  await page.getByRole('textbox').last().click();
  await page.evaluate(() => {
    const times: number[] = [];
    Object.assign(window, { keyTimes: times });
    const note = ({ timeStamp }: Event) =>
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp)));
    addEventListener('keydown', note, true);
  });
  await page.keyboard.type('Na, was ist denn hier los?', { delay: 120 });
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.press('Backspace');
  return page.evaluate('Math.max(...keyTimes)');
}
