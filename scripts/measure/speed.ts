import type { Page } from '@playwright/test';

/** Time between two frames of a 60 Hz screen, in ms. */
const frameTime = 1000 / 60;

/** Slows the processor down by a factor, to simulate a phone. */
export async function slowDown(page: Page, times: number): Promise<void> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: times });
}

/** Simulates a mobile connection with 1.6 Mbit/s down, half of that up, and a latency of 150 ms. */
export async function slowLine(page: Page): Promise<void> {
  const cdp = await page.context().newCDPSession(page);
  const line = { latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
  await cdp.send('Network.emulateNetworkConditions', { offline: false, ...line });
}

export interface Smoothness {
  readonly droppedPerSecond: number;
  /** In ms. */
  readonly longestFrame: number;
}

/** Measures the frames for some seconds. */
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

/** Returns how long the page's main thread has worked during `run`, in ms. Not affected by other processes. */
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

/** Measures the frames while the pointer drags something back and forth once a second. */
export async function watchDrag(page: Page, seconds: number, pull: { x: number; y: number; by: [number, number] }) {
  const { x, y, by } = pull;
  const run = async () => {
    const start = Date.now();
    for (let time = 0; time < seconds * 1000; time = Date.now() - start) {
      const way = Math.sin((time / 1000) * 2 * Math.PI);
      await page.mouse.move(x + by[0] * way, y + by[1] * way);
    }
  };
  const before = await readMetric(page, 'LayoutCount');
  const [frames] = await Promise.all([watchFrames(page, seconds), run()]);
  return { ...frames, layoutsPerSecond: ((await readMetric(page, 'LayoutCount')) - before) / seconds };
}

/** Returns the size of the page's heap after a garbage collection, in MB. */
export async function readMemory(page: Page): Promise<number> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('HeapProfiler.collectGarbage');
  return (await readMetric(page, 'JSHeapUsedSize')) / 1_000_000;
}

async function readMetric(page: Page, wanted: string): Promise<number> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Performance.enable');
  const { metrics } = await cdp.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === wanted)!.value;
}
