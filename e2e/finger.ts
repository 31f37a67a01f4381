import type { Locator } from '@playwright/test';

/** Puts a finger on the middle of an element and moves it sideways, in steps as a phone reports them. */
export async function swipe(element: Locator, distance: number): Promise<void> {
  const { x, y, width, height } = (await element.boundingBox())!;
  const page = element.page();
  const cdp = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', travelled: number) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2 + travelled, y: y + height / 2 }],
    });
  const steps = 10;
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step++) await touch('touchMove', (distance * step) / steps);
  await touch('touchEnd', distance);
  await cdp.detach();
}
