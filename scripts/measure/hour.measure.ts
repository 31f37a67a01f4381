/*
 * Looks for memory that stays behind when areas are opened again and again. A busy channel runs
 * throughout, while `openAll` goes through the areas in a fixed order. Memory is read after three
 * rounds and again after the other nine.
 */
import type { Page } from '@playwright/test';
import type { Figure } from './measure.ts';
import { readMemory } from './speed.ts';
import { entry, type Stage } from './stage.ts';

const names = ['Messenger', 'Kontakte', 'Picora', 'Besucher', 'Channels', 'Einstellungen'];
const rounds = 12;

export const title =
  'All areas opened twelve times in turn while a busy channel is open; baseline: after the first three times';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  await control.order('crowd', { channel: 'Lagerfeuer', members: 100, messagesPerSecond: 60, movesPerSecond: 3 });
  await page.waitForTimeout(15_000); // until the channel is full
  await openAll(page, 3);
  // The first rounds load code and data that may rightly stay, so they belong to the baseline.
  const baseline = await readMemory(page);
  await openAll(page, rounds - 3);
  const value = await readMemory(page);
  // Allows a tenth more than the baseline: 50 MB may become 55.
  return [{ name: 'memory, MB', value, limit: baseline * 1.1, baseline }];
}

async function openAll(page: Page, times: number): Promise<void> {
  for (let left = times; left > 0; left--) {
    for (const name of names) {
      await entry(page, name).click();
      await page.waitForTimeout(500);
      await page.keyboard.press('Escape');
    }
  }
}
