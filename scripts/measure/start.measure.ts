import type { Figure } from './measure.ts';
import { slowDown, slowLine } from './speed.ts';
import { phone, type Stage } from './stage.ts';

export const title =
  'The start on a phone with an empty cache, a line of 1.6 Mbit/s and the CPU slowed fourfold, ms; baseline: a bare page of the same service';

declare global {
  interface Window {
    /** The time of the last press, and of the first chat message that was painted after it. */
    pressedAt?: number;
    firstLineAt?: number;
  }
}

/** Records the times inside the page, because a busy page answers the test too late. */
function noteTimes(): void {
  const page = top as Window;
  addEventListener('click', () => (page.pressedAt = Date.now()), true);
  if (self !== top) return;
  localStorage.setItem('hasOnceLoggedIn', 'true');
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('.ChannelMessage')) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => (page.firstLineAt = Date.now());
      port2.postMessage(undefined); // received after the frame has been painted
    });
  }).observe(document, { childList: true, subtree: true });
}

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, origin } = await stage.openSite(phone);
  await page.addInitScript(noteTimes);
  await slowDown(page, 4);
  await slowLine(page);
  const time = async (run: () => Promise<unknown>) => {
    const start = performance.now();
    await run();
    return performance.now() - start;
  };
  const readFirstLine = async () => {
    await page.waitForFunction(() => window.firstLineAt);
    return page.evaluate(() => ({ shown: window.firstLineAt!, pressed: window.pressedAt! }));
  };

  const baseline = await time(() => page.goto(`${origin}/agb`));
  const form = page.frameLocator('#landing-frame');
  const login = await time(async () => {
    await page.goto(origin, { waitUntil: 'commit' });
    await form.getByPlaceholder('Dein Nickname').fill('Anna');
  });
  await form.getByPlaceholder('Passwort', { exact: true }).fill('murvels');
  await page.waitForTimeout(3000); // a real member needs at least as long to type both words
  await form.getByRole('button', { name: 'Einloggen' }).click();
  const first = await readFirstLine();

  await page.waitForTimeout(3000); // until everything has been loaded
  const opened = Date.now();
  await page.goto(origin, { waitUntil: 'commit' });
  const again = await readFirstLine();
  return [
    { name: 'until the login form takes a nick', value: login, limit: 2500, baseline },
    {
      name: 'from the press on "Einloggen" to the first line of chat',
      value: first.shown - first.pressed,
      limit: 2000,
      baseline,
    },
    {
      name: 'known member, warm cache: from opening the page to the first line',
      value: again.shown - opened,
      limit: 1400,
      baseline,
    },
  ];
}
