/*
 * Measures a crowded channel on a phone in two parts. First it floods the channel with messages
 * and compares the memory before and after a long stretch of them. Then it stops the crowd,
 * watches the silent channel as a baseline, and watches it again with ordinary traffic. The
 * crowd's rates persist between steps, so each part sets its own through `gather` first.
 */
import type { Page } from '@playwright/test';
import type { ControlClient } from '../../local-service/control-client.ts';
import type { Figure } from './measure.ts';
import { showPhotos } from './photos.ts';
import { measureWork, readMemory, slowDown, watchFrames } from './speed.ts';
import { phone, type Stage } from './stage.ts';

const seconds = 10;
const messagesPerSecond = 20;

export const title =
  'On a phone: a channel with 250 members and 1,000 lines, 20 messages and 3 moves a second, CPU slowed fourfold; baseline: the same channel without activity';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna', phone);
  await control.order('life', { bustle: false, answers: false });
  await showPhotos(page);
  await page.getByRole('textbox').last().fill('/go Flirt');
  await page.getByRole('button', { name: 'Senden', exact: true }).click();
  await page.locator('.ChatTitleBar', { hasText: 'Flirt' }).waitFor();
  await gather(control, 200, 0);
  // Counting starts at 0, so this waits for at least 966 messages.
  await page.locator('.ChannelMessage').nth(965).waitFor({ state: 'attached', timeout: 120_000 });
  await page.waitForTimeout(10_000); // until the member's first messages have been removed
  const memoryBefore = await readMemory(page);
  // At 200 messages a second, this makes the 20,000 that the figure's name promises. Changing the
  // rate or the time changes that number.
  await page.waitForTimeout(100_000);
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
      name: 'from a key press to the frame that shows it, ms',
      value: room.keyPress,
      limit: 33,
      baseline: silence.keyPress,
    },
    {
      name: 'memory after 20,000 more messages, MB',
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

/**
 * Measures work at normal speed, then frames and key presses with the slowed CPU. The speed is
 * restored at the end, because the next call measures work on the same page.
 */
async function watch(page: Page) {
  await page.waitForTimeout(3000);
  const work = await measureWork(page, () => page.waitForTimeout(seconds * 1000));
  await slowDown(page, 4);
  await page.waitForTimeout(1000);
  const frames = await watchFrames(page, seconds);
  const keyPress = await typeWatched(page);
  await slowDown(page, 1);
  return { ...frames, work, keyPress };
}

/** Returns the median time between a key press and the frame that shows the letter, in ms. */
async function typeWatched(page: Page): Promise<number> {
  await page.getByRole('textbox').last().click();
  const times = await page.evaluateHandle(() => {
    const noted: number[] = [];
    // The time stamp is that of the key press itself, so waiting in the event queue counts too.
    // The timer set in the frame callback fires after the callback, which leaves the browser room
    // to draw the frame first.
    const note = ({ timeStamp }: Event) =>
      requestAnimationFrame(() => setTimeout(() => noted.push(performance.now() - timeStamp)));
    // Listens in the capture phase, so that a handler further down can't stop the event before it
    // is noted.
    addEventListener('keydown', note, true);
    return noted;
  });
  await page.keyboard.type('Na, was ist denn hier los?', { delay: 120 });
  const sorted = await times.evaluate(noted => noted.toSorted((one, other) => one - other));
  // Empties the text field again, so that the next call starts with the same state.
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.press('Backspace');
  // With 26 times this takes index 13, the upper of the two middle ones. A single slow key press
  // hardly moves it.
  return sorted[Math.floor(sorted.length / 2)]!;
}
