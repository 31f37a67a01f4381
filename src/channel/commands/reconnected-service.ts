import { $AppService } from '#apps/service-ids.ts';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';

const WAIT_MS = 1000;
/**
 * Minimum time between two new sessions, in ms. Several apps often lose their connections together, and one new session
 * repairs all of them.
 */
const MIN_SESSION_AGE_MS = 2000;

/** Reconnects apps that have lost their own connection to the service. */
export class ReconnectedService {
  static readonly inject = [$AuthenticatedClientService, $ActiveChannelService, $AuthService, $AppService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    connection: AuthenticatedClientService,
    private readonly active: ActiveChannelService,
    private readonly auth: AuthService,
    apps: ServiceOf<typeof $AppService>,
  ) {
    apps.onDirectConnectionLost = (kind, appKey, channelName) => {
      if (kind === 'global') this.runLater(() => apps.reopenGlobalApp(appKey));
      else if (connection.connectionState !== 'Offline') this.runLater(() => this.renewSession(channelName));
    };
    this.dispose.track(() => {
      apps.onDirectConnectionLost = undefined;
    });
  }

  private runLater(act: () => void): void {
    this.dispose.track(disposableTimeout(WAIT_MS, act));
  }

  private renewSession(channelName: string | undefined): void {
    const { activeChannel, state } = this.active;
    if (channelName && channelName !== activeChannel?.name) return;
    if (state.kind === 'disconnected-by-server') return;
    if (Date.now() - this.auth.lastForceRefreshSession > MIN_SESSION_AGE_MS) this.auth.forceRefreshSession();
  }
}
