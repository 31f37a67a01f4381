import type { Page } from '@playwright/test';

/** How long a finger or a mouse button is pressed, in ms. */
const pressTime = 90;

declare global {
  interface Window {
    /** The nick on which the last press began. */
    pressedNick?: string;
  }
}

/**
 * Presses nicks in a channel's chat, wherever they are at that moment, until `count` presses have hit one. Returns how
 * many of them opened the right member's menu.
 */
export async function countHits(page: Page, count: number, by: 'finger' | 'mouse'): Promise<number> {
  await page.evaluate(() => {
    const note = ({ target }: Event) => {
      window.pressedNick = (target as Element).closest('.ClickableUser')?.textContent ?? undefined;
    };
    addEventListener('pointerdown', note, true);
  });
  const press = by === 'finger' ? await createFinger(page) : createMouse(page);
  let met = 0;
  let hits = 0;
  while (met < count) {
    const place = await findNick(page);
    if (place) await press(place);
    const nick = place && (await page.evaluate(() => window.pressedNick));
    if (nick) {
      met++;
      if (await hasOpenedMenu(page, nick)) hits++;
    }
    await closeMenus(page);
  }
  return hits;
}

interface Place {
  readonly x: number;
  readonly y: number;
}

/** Returns the position of a nick that isn't covered. */
const findNick = (page: Page): Promise<Place | undefined> =>
  page.evaluate(() => {
    const places = [...document.querySelectorAll('.ChannelMessage .ClickableUser')].flatMap(nick => {
      const { x, y, width, height } = nick.getBoundingClientRect();
      const place = { x: x + width / 2, y: y + height / 2 };
      return nick.contains(document.elementFromPoint(place.x, place.y)) ? [place] : [];
    });
    return places[Math.floor(Math.random() * places.length)];
  });

async function createFinger(page: Page) {
  const cdp = await page.context().newCDPSession(page);
  return async (place: Place) => {
    await cdp.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place] });
    await page.waitForTimeout(pressTime);
    await cdp.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
}

const createMouse =
  ({ mouse }: Page) =>
  async ({ x, y }: Place) => {
    await mouse.move(x, y);
    await mouse.down();
    await new Promise(resolve => setTimeout(resolve, pressTime));
    await mouse.up();
  };

const menuOf = (page: Page) => page.getByRole('dialog').filter({ hasText: /mach was mit/i });

/** Whether the menu of the right member has opened. */
async function hasOpenedMenu(page: Page, nick: string): Promise<boolean> {
  const menu = menuOf(page);
  await menu.waitFor({ timeout: 3000 }).catch(() => undefined);
  const texts = await menu.allInnerTexts();
  return texts.some(text => text.toLowerCase().includes(`mach was mit ${nick.toLowerCase()}\n`));
}

async function closeMenus(page: Page) {
  while ((await menuOf(page).count()) > 0) {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(400);
  }
}
