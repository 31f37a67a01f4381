import type { Locator } from '@playwright/test';

/** Flicks sideways with a finger, from the middle of an element. The times are only told, nobody waits for them. */
export async function swipe(element: Locator, distance: number): Promise<void> {
  const { x, y, width, height } = (await element.boundingBox())!;
  const cdp = await element.page().context().newCDPSession(element.page());
  const start = Date.now() / 1000;
  const steps = 10;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step: number) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2 + (distance * step) / steps, y: y + height / 2 }],
      timestamp: start + step / 60,
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step++) await touch('touchMove', step);
  await touch('touchEnd', steps);
  await cdp.detach();
}
