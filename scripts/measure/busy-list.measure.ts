/*
 * Compares the client's live list with a bare list that the browser fills without a library. Both
 * pages go through the same `watch`, one after the other, and each is closed before the next
 * opens, so that they don't compete for the CPU.
 */
import type { Page } from '@playwright/test';
import type { Figure } from './measure.ts';
import { measureWork, slowDown, watchFrames } from './speed.ts';
import type { Stage } from './stage.ts';

const seconds = 10;
/**
 * Must fit the 50 ms interval of the plain page, because the work is divided by this number for
 * both lists.
 */
const rowsPerSecond = 20;

export const title = 'A full list of 1,000 rows, 20 new ones a second, CPU slowed fourfold; baseline: bare elements';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const list = await stage.openGallery('live-list');
  await list.getByRole('button', { name: 'Füllen' }).click();
  const here = await watch(list);

  const plain = await stage.openPlainPage();
  // The function runs inside the page, so it can't use variables or imports of this module.
  await plain.evaluate(addRowsEndlessly);
  const baseline = await watch(plain);

  return [
    { name: 'frames dropped per second', value: here.droppedPerSecond, limit: 1, baseline: baseline.droppedPerSecond },
    { name: 'longest frame, ms', value: here.longestFrame, limit: 50, baseline: baseline.longestFrame },
    { name: 'work for one row, ms (not slowed)', value: here.workPerRow, limit: 5, baseline: baseline.workPerRow },
  ];
}

async function watch(page: Page) {
  await page.waitForTimeout(5000); // until all rows are rendered
  // Work is measured before the CPU is slowed, as its figure is meant for normal speed.
  const work = await measureWork(page, () => page.waitForTimeout(seconds * 1000));
  await slowDown(page, 4);
  await page.waitForTimeout(1000);
  const frames = await watchFrames(page, seconds);
  await page.close();
  // For example, 400 ms of work in 10 seconds with 20 rows each make 2 ms per row.
  return { ...frames, workPerRow: work / seconds / rowsPerSecond };
}

/** Adds the same rows without a library, as a baseline for the browser's own work. */
function addRowsEndlessly() {
  document.body.innerHTML = '<div style="width: 480px; height: 480px; overflow: auto; font: 16px/20px sans-serif">';
  const list = document.body.firstElementChild!;
  const sentence = 'Wer kommt heute Abend mit ans Feuer? ';
  let count = 0;
  const add = () => {
    const row = document.createElement('div');
    // Kept for the timer below, because `count` has moved on by the time it runs.
    const number = count++;
    row.textContent = `${number}: ${sentence}`;
    list.append(row);
    list.scrollTop = list.scrollHeight;
    // Rows grow after they were added, by up to four sentences, so the list has to lay them out
    // and scroll to its end again. Row 7 gets two more.
    setTimeout(() => {
      row.textContent += sentence.repeat(number % 5);
      list.scrollTop = list.scrollHeight;
    }, 120);
    // From the 1,001st row on, each new one pushes out the oldest, which keeps the list at 1,000.
    if (count > 1000) list.firstElementChild!.remove();
  };
  while (count < 1000) add();
  setInterval(add, 50);
}
