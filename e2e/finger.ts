import type { Locator, Page } from '@playwright/test';
import { atRest } from './walk.ts';

/**
 * Puts a finger on the screen until `lift` is called. Moves take no real time: the browser is told that they happened at
 * 60 steps per second.
 */
export async function putFinger(page: Page, x: number, y: number) {
  const cdp = await page.context().newCDPSession(page);
  const position = { x, y };
  let timestamp = Date.now() / 1000;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [position], timestamp });

  await touch('touchStart');
  return {
    async move(dx: number, dy: number) {
      const steps = 10;
      for (let step = 0; step < steps; step++) {
        timestamp += 1 / 60;
        position.x += dx / steps;
        position.y += dy / steps;
        await touch('touchMove');
      }
    },
    async lift() {
      await touch('touchEnd');
      await cdp.detach();
    },
  };
}

/** Swipes sideways from the middle of an element, after it has stopped moving. */
export async function swipe(element: Locator, distance: number): Promise<void> {
  await atRest(element);
  const { x, y, width, height } = (await element.boundingBox())!;
  const finger = await putFinger(element.page(), x + width / 2, y + height / 2);
  await finger.move(distance, 0);
  await finger.lift();
}
