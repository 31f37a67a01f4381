import type { Page } from '@playwright/test';

/** The time between two frames of a screen, in ms. */
const frameTime = 1000 / 60;

/** As a phone is: `times` slower than this machine. */
export async function slowDown(page: Page, times: number): Promise<void> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: times });
}

export interface Smoothness {
  readonly droppedPerSecond: number;
  /** In ms. */
  readonly longestFrame: number;
}

/** Watches the frames for some seconds. */
export async function watchFrames(page: Page, seconds: number): Promise<Smoothness> {
  const times = await page.evaluate(async milliseconds => {
    const frames: number[] = [];
    const end = performance.now() + milliseconds;
    while (performance.now() < end) frames.push(await new Promise<number>(requestAnimationFrame));
    return frames;
  }, seconds * 1000);
  const frames = times.slice(1).map((time, index) => time - times[index]!);
  const dropped = frames.reduce((sum, frame) => sum + Math.max(0, Math.round(frame / frameTime) - 1), 0);
  return { droppedPerSecond: dropped / seconds, longestFrame: Math.max(...frames) };
}

/** What the page's main thread works meanwhile, in ms, whatever else the machine does. */
export async function measureWork(page: Page, run: () => Promise<unknown>): Promise<number> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Performance.enable', { timeDomain: 'threadTicks' });
  const readWork = async () => {
    const { metrics } = await cdp.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
  const before = await readWork();
  await run();
  return (await readWork()) - before;
}
