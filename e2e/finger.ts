import type { Locator } from '@playwright/test';

/**
 * Puts a finger on the middle of an element, moves it sideways and lets it rest before it lifts: after a quick flick the
 * browser takes the next tap for one that stops the scrolling. The times are only told, nobody waits for them.
 */
export async function swipe(element: Locator, distance: number): Promise<void> {
  const { x, y, width, height } = (await element.boundingBox())!;
  const cdp = await element.page().context().newCDPSession(element.page());
  const start = Date.now() / 1000;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', travelled: number, seconds: number) =>
    cdp.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2 + travelled, y: y + height / 2 }],
      timestamp: start + seconds,
    });
  const steps = 10;
  await touch('touchStart', 0, 0);
  for (let step = 1; step <= steps; step++) await touch('touchMove', (distance * step) / steps, step / 60);
  await touch('touchEnd', distance, 0.5);
  await cdp.detach();
}
