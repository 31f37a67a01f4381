import type { NativeShell } from '../native/native-shell.ts';
import { $LocalStorage, $NativeShell } from '../service-ids.ts';
import type { LocalStorage } from '../storage/local-storage.ts';
import { FirebaseAnalytics } from './firebase-analytics.ts';
import { PushMessaging } from './push-messaging.ts';

export interface PerformanceTrace {
  stop(): Promise<void>;
}

/** The analytics and push services behind the shell. */
export class Mv3Firebase {
  static readonly inject = [$NativeShell, $LocalStorage] as const;

  readonly analytics: FirebaseAnalytics;
  /** Resolves with nothing where push messages can't reach the device. */
  readonly messaging: Promise<PushMessaging | undefined>;

  /** Marks what is worth measuring. Nothing is recorded. */
  readonly perf = {
    startTrace: async (_name: string): Promise<PerformanceTrace> => ({ stop: async () => {} }),
  };

  constructor(shell: NativeShell, storage: LocalStorage) {
    this.analytics = new FirebaseAnalytics(shell.analytics);
    this.messaging = Promise.resolve(shell.push && new PushMessaging(shell.push, shell.platform, storage));
  }
}
