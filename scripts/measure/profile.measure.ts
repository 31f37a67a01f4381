import type { Figure } from './measure.ts';
import { slowDown } from './speed.ts';
import type { Stage } from './stage.ts';
import { measureLongestStep } from './steps.ts';

const nicks = ['Lotte', 'Basti', 'Elbkind', 'Mirabelle', 'Ben'];

export const title =
  'Profiles opened and closed, CPU slowed fourfold; baseline: the same picture put into an empty page by a press';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, control } = await stage.openClient('Anna');
  await control.order('life', { bustle: false, answers: false });
  const field = page.getByRole('textbox', { name: 'Schreib was Nettes' });
  const layer = page.locator('.Mur-ViewLayer');
  const open = async (nick: string) => {
    await field.fill(`/w ${nick}`);
    const start = performance.now();
    await page.keyboard.press('Enter');
    await layer.locator('img[src*="/profile-pictures/"]').first().waitFor();
    const time = performance.now() - start;
    await page.keyboard.press('Escape');
    await layer.waitFor({ state: 'detached' });
    return time;
  };

  await open(nicks[0]!); // fetches what all profiles are drawn with
  await slowDown(page, 4);
  const times: number[] = [];
  const longestStep = await measureLongestStep(page, async () => {
    for (const nick of nicks) times.push(await open(nick));
  });
  const plain = await stage.openPlainPage();
  await plain.setContent('<button onclick="document.body.append(new Image())">Lotte</button>');
  await slowDown(plain, 4);
  const start = performance.now();
  await plain.getByText('Lotte').click();
  await plain.locator('img').waitFor({ state: 'attached' });
  const baseline = performance.now() - start;
  return [
    { name: 'from the press to the picture, at most, ms', value: Math.max(...times), limit: 400, baseline },
    { name: 'longest step of the main thread, ms (not slowed)', value: longestStep, limit: 50, baseline: 0 },
  ];
}
