import type { NativeShell } from '../native/native-shell.ts';
import { $LocalStorage, $NativeShell } from '../service-ids.ts';
import type { LocalStorage } from '../storage/local-storage.ts';
import { FirebaseAnalytics } from './firebase-analytics.ts';
import { PushMessaging } from './push-messaging.ts';

export interface PerformanceTrace {
  stop(): Promise<void>;
}

/** The analytics and push services of the platform. */
export class Mv3Firebase {
  static readonly inject = [$NativeShell, $LocalStorage] as const;

  readonly analytics: FirebaseAnalytics;
  /** Resolves to undefined if the device can't receive push messages. */
  readonly messaging: Promise<PushMessaging | undefined>;

  /** Accepts performance traces, but doesn't record anything. */
  readonly perf = {
    startTrace: async (_name: string): Promise<PerformanceTrace> => ({ stop: async () => {} }),
  };

  constructor(shell: NativeShell, storage: LocalStorage) {
    this.analytics = new FirebaseAnalytics(shell.analytics);
    this.messaging = Promise.resolve(shell.push && new PushMessaging(shell.push, shell.platform, storage));
  }
}
