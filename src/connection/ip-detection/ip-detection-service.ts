import { Disposable } from '#core/foundation/disposable.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { ipDetectionUrl } from '../operations/session.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';

const NO_LIMIT = 0;

/** Lets the service detect the member's IP address, which may change with every reconnection. */
export class IpDetectionService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  constructor(private readonly connection: AuthenticatedClientService) {
    this.dispose.track(connection.onReconnected.sub(() => this.reportWhenIdle()));
    this.reportWhenIdle();
  }

  private reportWhenIdle(): void {
    runWhenIdle(() => {
      if (!this.dispose.disposed) this.report();
    }, NO_LIMIT);
  }

  private async report(): Promise<void> {
    const { currentMv3Client } = this.connection;
    const context = { waitsForStart: true };
    const result = await currentMv3Client.queryWithResultPromise(ipDetectionUrl, {}, 'network-only', context);
    if (!result.isOk() || !result.value || this.dispose.disposed) return;
    // Only the request matters. The response can't be read, because it comes from another origin.
    await fetch(result.value, { mode: 'no-cors' }).catch(() => {});
  }
}
