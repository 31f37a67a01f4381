import { getMv3Container } from '../container/app-container.ts';
import { $Mv3Firebase } from '../service-ids.ts';
import type { PerformanceTrace } from './mv3-firebase.ts';

/** Returns a trace that measures one duration at a time. A second start discards the first one. */
export function createPerformanceTrace(category: string, name: string) {
  let running: Promise<PerformanceTrace> | undefined;
  return {
    async start(): Promise<void> {
      running = getMv3Container().getService($Mv3Firebase).perf.startTrace(`${category}_${name}`);
      await running;
    },
    async stop(): Promise<void> {
      const trace = running;
      running = undefined;
      await (await trace)?.stop();
    },
  };
}
