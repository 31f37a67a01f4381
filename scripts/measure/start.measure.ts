import type { Figure } from './measure.ts';
import { slowDown, slowLine } from './speed.ts';
import { phone, type Stage } from './stage.ts';

export const title =
  'The start on a phone with an empty cache, a line of 1.6 Mbit/s and the CPU slowed fourfold, ms; baseline: a bare page of the same service';

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, origin } = await stage.openSite(phone);
  await page.addInitScript(() => self === top && localStorage.setItem('hasOnceLoggedIn', 'true'));
  await slowDown(page, 4);
  await slowLine(page);
  const time = async (run: () => Promise<unknown>) => {
    const start = performance.now();
    await run();
    return performance.now() - start;
  };

  const baseline = await time(() => page.goto(`${origin}/agb`));
  const form = page.frameLocator('#landing-frame');
  const login = await time(async () => {
    await page.goto(origin, { waitUntil: 'commit' });
    await form.getByPlaceholder('Dein Nickname').fill('Anna');
  });
  await form.getByPlaceholder('Passwort', { exact: true }).fill('murvels');
  await page.waitForTimeout(3000); // a member needs longer for the two words
  const firstLine = await time(async () => {
    await form.getByRole('button', { name: 'Einloggen' }).click();
    await page.locator('.ChannelMessage').last().waitFor();
  });
  return [
    { name: 'until the login form takes a nick', value: login, limit: 2500, baseline },
    { name: 'from the press on "Einloggen" to the first line of chat', value: firstLine, limit: 6000, baseline },
  ];
}
