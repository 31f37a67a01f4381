import type { Page } from '@playwright/test';

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** The processor time of the thread in microseconds. Not affected by other processes. */
  readonly tdur?: number;
  readonly args: { readonly name?: string };
}

const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;

/**
 * Returns the longest time for which the page's main thread was blocked during `run`, in ms. `run` must not search for
 * elements, because that would be counted as well.
 */
export async function measureLongestStep(page: Page, run: () => Promise<unknown>): Promise<number> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['-*', 'toplevel', 'disabled-by-default-devtools.timeline'] });
  await run();
  const trace: { traceEvents: readonly TraceEvent[] } = JSON.parse((await browser.stopTracing()).toString());
  const mainThreads = new Set(
    trace.traceEvents.filter(({ args }) => args.name === 'CrRendererMain').map(event => threadOf(event)),
  );
  const steps = trace.traceEvents.filter(event => event.name.endsWith('RunTask') && mainThreads.has(threadOf(event)));
  return Math.max(0, ...steps.map(({ tdur = 0 }) => tdur)) / 1000;
}
