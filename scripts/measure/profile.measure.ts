/*
 * Opens profiles with typed commands and measures the time from Enter until the picture's element
 * is in the document, then does the same on a nearly empty page for the baseline. A clock is
 * installed in the page before the keys are pressed and read afterwards. The longest step is taken
 * in an earlier pass at full speed, the times in a later one with a slowed CPU.
 */
import type { Page } from '@playwright/test';
import type { Figure } from './measure.ts';
import { slowDown } from './speed.ts';
import type { Stage } from './stage.ts';
import { measureLongestStep } from './steps.ts';

const nicks = ['Lotte', 'Elbkind', 'Mirabelle', 'Jonas', 'Mina']; // all of them have a picture

export const title = 'Opening a profile; baseline: adding the same picture to an empty page';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  // Receives the focus again after each profile.
  await page.getByRole('textbox', { name: 'Schreib was Nettes' }).click();
  const open = async (nick: string) => {
    // Has to come before the typing, or the clock would miss the press of Enter.
    const readTime = await timeToPicture(page);
    await page.keyboard.type(`/w ${nick}`);
    await page.keyboard.press('Enter');
    const time = await readTime();
    await page.waitForTimeout(1000);
    await page.keyboard.press('Escape');
    // A profile still in the document would satisfy the next clock at once and give a time near
    // zero.
    await page.locator('.Mur-ViewLayer').waitFor({ state: 'detached' });
    await page.waitForTimeout(500);
    return time;
  };

  await open(nicks[0]!); // loads the code that all profiles need
  const longestStep = await measureLongestStep(page, async () => {
    for (const nick of nicks) await open(nick);
  });
  await slowDown(page, 4);
  const times: number[] = [];
  for (const nick of nicks) times.push(await open(nick));

  const plain = await stage.openPlainPage();
  // A key press inserts the structure that the clock looks for, so one selector serves both pages.
  await plain.setContent(
    `<body onkeydown="document.body.innerHTML = '<div class=Mur-ViewLayer><img src=/profile-pictures/></div>'">`,
  );
  await slowDown(plain, 4);
  const readPlainTime = await timeToPicture(plain);
  await plain.locator('body').press('Enter');
  const baseline = await readPlainTime();
  return [
    {
      name: 'longest time until the picture is shown, ms (CPU slowed fourfold)',
      value: Math.max(...times),
      limit: 200,
      baseline,
    },
    { name: 'longest step of the main thread, ms', value: longestStep, limit: 1000 / 60, baseline: 0 },
  ];
}

/** Returns a function that resolves to the time between the next press of Enter and the picture, in ms. */
async function timeToPicture(page: Page): Promise<() => Promise<number>> {
  const watch = await page.evaluateHandle(() => {
    const picture = async () => {
      // The event's own time stamp has the same origin as `performance.now()`, so a delay before
      // the key is handled counts too: pressed at 5000 and found at 5120 gives 120 ms.
      const start = await new Promise<number>(resolve => {
        addEventListener('keydown', ({ key, timeStamp }) => key === 'Enter' && resolve(timeStamp), true);
      });
      while (!document.querySelector('.Mur-ViewLayer img[src*="/profile-pictures/"]')) {
        await new Promise(requestAnimationFrame);
      }
      return performance.now() - start;
    };
    // Wrapped in an object, because a bare promise would be awaited here, before anyone could
    // press Enter.
    return { time: picture() };
  });
  return () => watch.evaluate(({ time }) => time);
}
