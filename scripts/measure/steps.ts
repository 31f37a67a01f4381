import type { Page } from '@playwright/test';

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** What the thread worked itself, in microseconds, however busy the machine was. */
  readonly tdur?: number;
  readonly args: { readonly name?: string };
}

const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;

/**
 * The longest time, in ms, for which the page's main thread could do nothing else meanwhile. Don't look for elements in
 * `run`: that is work of the same thread.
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
