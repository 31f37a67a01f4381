/*
 * Reports the member as online on start, after every minute and when the app changes between
 * foreground and background. It reports the member as offline before a voluntary logout and, on
 * the web, when the page is about to close. The pings also reveal an expired session, which is
 * then renewed through the auth service. After the disposal, no further ping is scheduled.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import type { AuthService } from '../auth/auth-service.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { logCallError } from '../client/call-errors.ts';
import type { ClientInfoStore } from '../client-info/client-info-store.ts';
import { keepOnlineV2, setOffline } from '../operations/user-data.ts';
import { $AuthenticatedClientService, $AuthService, $ClientInfoStore } from '../service-ids.ts';

const PING_INTERVAL_MS = 60_000;

/** Keeps the member visible as online for others. */
export class OnlineStatusService {
  static readonly inject = [$AuthenticatedClientService, $AuthService, $ClientInfoStore, $NativeShell] as const;

  readonly dispose = Disposable.fn();
  private nextPing = Disposable.empty;
  /**
   * True while the page is being closed. It then also goes to the background, which must not set the member online
   * again.
   */
  private isLeaving = false;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly auth: AuthService,
    private readonly clientInfo: ClientInfoStore,
    shell: NativeShell,
  ) {
    this.dispose.track(
      shell.app.onActiveChange.sub(isActive => {
        // Going to the background also pings, since the client state sent along may have changed.
        // It is skipped while leaving, but a return to the foreground always counts.
        if (isActive || !this.isLeaving) this.ping();
      }),
    );
    // Hands over the promise, so that the logout can wait until the request has been answered.
    this.dispose.track(auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) => waitOnPromise(this.goOffline())));
    if (shell.platform === 'web') {
      const leave = () => {
        this.isLeaving = true;
        this.goOffline();
      };
      window.addEventListener('beforeunload', leave);
      this.dispose.track(() => window.removeEventListener('beforeunload', leave));
    }
    // Wrapped in a function because `nextPing` is replaced after every ping. Tracking its current
    // value would dispose of the first one.
    this.dispose.track(() => this.nextPing.dispose());
    this.keepOnline();
  }

  private async keepOnline(): Promise<void> {
    await this.ping();
    // The wait starts when the ping has finished, so a slow answer delays the next ping instead of
    // overlapping with it. Without the check, a disposal during the ping would leave a timer
    // running.
    if (!this.dispose.disposed) this.nextPing = disposableTimeout(PING_INTERVAL_MS, () => this.keepOnline());
  }

  private async ping(): Promise<void> {
    // Reset before the first await. If the page stays open after all, the next regular ping
    // therefore sets the member online again.
    this.isLeaving = false;
    const clientState = await this.clientInfo.getClientState();
    if (this.dispose.disposed) return;
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(keepOnlineV2, { clientState });
    // A failed request is dropped silently, as the next ping follows anyway. After a disposal, the
    // answer must not renew a session that may have ended.
    if (this.dispose.disposed || result.isError()) return;
    if (result.unwrap()?.__typename === 'KeepOnlineError') this.auth.forceRefreshSession();
  }

  private async goOffline(): Promise<void> {
    // In fetch, `keepalive` lets a request outlive its page, which matters when this is called
    // while the page closes.
    const result = await this.connection.currentMv3Client.mutate(setOffline, {}, { keepalive: true });
    if (result.isError()) logCallError('Could not tell that the member is offline', result.value);
  }
}
