import { $Mv3Firebase } from '../service-ids.ts';
import type { Mv3Firebase, PerformanceTrace } from './mv3-firebase.ts';

/** Lets features report how they are used. */
export class FirebaseAnalyticsService {
  static readonly inject = [$Mv3Firebase] as const;

  private readonly traces = new Map<string, Promise<PerformanceTrace>>();

  constructor(private readonly firebase: Mv3Firebase) {}

  logEvent(contentType: string, itemId: string): void {
    this.firebase.analytics.logSelectContent({ content_type: contentType, item_id: itemId });
  }

  logHappyMoment(itemId: string): void {
    this.firebase.analytics.logEvent('happy_moment', { item_id: itemId });
  }

  async startTrace({ id }: { readonly id: string }): Promise<void> {
    const trace = this.firebase.perf.startTrace(id);
    this.traces.set(id, trace);
    await trace;
  }

  async stopTrace({ id }: { readonly id: string }): Promise<void> {
    const trace = this.traces.get(id);
    this.traces.delete(id);
    await (await trace)?.stop();
  }
}
