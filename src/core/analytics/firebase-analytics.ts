import { runWhenIdle } from '../foundation/timers.ts';
import type { AnalyticsParams, AnalyticsPort } from '../native/native-shell.ts';

const LONGEST_WAIT_MS = 2000;

/** Sends analytics events in batches when the page is idle. */
export class FirebaseAnalytics {
  private batch: { readonly name: string; readonly params: AnalyticsParams }[] = [];

  constructor(private readonly port: AnalyticsPort) {}

  setAnalyticsCollectionEnabled(enabled: boolean): void {
    attempt(() => this.port.setEnabled(enabled));
  }

  setUserId(id: string | null | undefined): void {
    if (id) attempt(() => this.port.setUserId(id));
  }

  /** Sets properties of the member. Null removes a property. */
  setUserProperties(properties: Readonly<Record<string, string | null>>): void {
    for (const [key, value] of Object.entries(properties)) attempt(() => this.port.setUserProperty(key, value));
  }

  logEvent(name: string, params: AnalyticsParams): void {
    this.batch.push({ name, params });
    if (this.batch.length === 1) runWhenIdle(() => this.sendBatch(), LONGEST_WAIT_MS);
  }

  logLogin = (params: AnalyticsParams) => this.logEvent('login', params);
  logSignUp = (params: AnalyticsParams) => this.logEvent('sign_up', params);
  logPurchase = (params: AnalyticsParams) => this.logEvent('purchase', params);
  logEarnVirtualCurrency = (params: AnalyticsParams) => this.logEvent('earn_virtual_currency', params);
  logSelectContent = (params: AnalyticsParams) => this.logEvent('select_content', params);

  private sendBatch(): void {
    const events = this.batch;
    this.batch = [];
    for (const { name, params } of events) attempt(() => this.port.logEvent(name, params));
  }
}

/** Ignores errors, so that an event that can't be sent doesn't prevent the following ones. */
async function attempt(call: () => Promise<void>): Promise<void> {
  try {
    await call();
  } catch {}
}
