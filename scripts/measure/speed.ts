import type { Page } from '@playwright/test';

/** The time between two frames of a screen, in ms. */
const frameTime = 1000 / 60;

/** As a phone is: `times` slower than this machine. */
export async function slowDown(page: Page, times: number): Promise<void> {
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: times });
}

/** As a tram has it: 1.6 Mbit/s down, half of it up, and 150 ms to the service and back. */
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

/** Moves the pointer to and fro, once a second. */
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

/** What lives on the page's heap, in MB. */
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
