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

const notice = 'The first line is painted.';

/** Records the times inside the page, because a busy page answers the test too late. */
function noteTimes(firstLineNotice: string): void {
  const page = top as Window;
  addEventListener('click', () => (page.pressedAt = Date.now()), true);
  if (self !== top) return;
  localStorage.setItem('hasOnceLoggedIn', 'true');
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('.ChannelMessage')) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => {
        page.firstLineAt = Date.now();
        console.debug(firstLineNotice);
      };
      port2.postMessage(undefined); // received after the frame has been painted
    });
  }).observe(document, { childList: true, subtree: true });
}

export async function measure(stage: Stage): Promise<readonly Figure[]> {
  const { page, origin } = await stage.openSite(phone);
  await page.addInitScript(noteTimes, notice);
  await slowDown(page, 4);
  await slowLine(page);
  const time = async (run: () => Promise<unknown>) => {
    const start = performance.now();
    await run();
    return performance.now() - start;
  };
  // Waits for a notice instead of asking the page: the browser would first have to compile the test's own code, in the
  // middle of the start.
  const readFirstLine = async (start: () => Promise<unknown>) => {
    await Promise.all([page.waitForEvent('console', message => message.text() === notice), start()]);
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
  const first = await readFirstLine(() => form.getByRole('button', { name: 'Einloggen' }).click());

  const openAgain = async () => {
    await page.waitForTimeout(3000); // until everything has been loaded
    const opened = Date.now();
    const { shown } = await readFirstLine(() => page.goto(origin, { waitUntil: 'commit' }));
    return shown - opened;
  };
  const second = await openAgain();
  const third = await openAgain();
  return [
    { name: 'until the login form takes a nick', value: login, limit: 2500, baseline },
    {
      name: 'from the press on "Einloggen" to the first line of chat',
      value: first.shown - first.pressed,
      limit: 2000,
      baseline,
    },
    // Chromium compiles the client once more on the second visit, and stores the result for all later ones.
    { name: 'from opening the page to the first line, second visit', value: second, limit: 1400, baseline },
    { name: 'the same, later visits', value: third, limit: 1400, baseline },
  ];
}
