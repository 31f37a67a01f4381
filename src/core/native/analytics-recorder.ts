import type { AnalyticsPort } from './native-shell.ts';

const KEPT_CALLS = 200;

/** Stands in where no analytics service is reached: keeps the latest calls, and prints them while developing. */
export class AnalyticsRecorder implements AnalyticsPort {
  readonly calls: (readonly unknown[])[] = [];

  setEnabled = (enabled: boolean) => this.record('setEnabled', enabled);
  setUserId = (id: string) => this.record('setUserId', id);
  setUserProperty = (key: string, value: string | null) => this.record('setUserProperty', key, value);
  logEvent: AnalyticsPort['logEvent'] = (name, params) => this.record('logEvent', name, params);

  private async record(...call: unknown[]): Promise<void> {
    this.calls.push(call);
    if (this.calls.length > KEPT_CALLS) this.calls.shift();
    if (import.meta.env.MODE === 'development') console.debug('analytics', ...call);
  }
}
