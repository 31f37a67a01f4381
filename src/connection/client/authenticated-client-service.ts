import type { ApolloClient } from '@apollo/client';
import { compareShallow, computed } from 'mobx';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { watchTruthy, watchValue } from '#core/container/reactions.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $FirebaseAnalyticsService, $NativeShell } from '#core/service-ids.ts';
import type { AuthService } from '../auth/auth-service.ts';
import { $AuthService, $Mv3ApolloClientFactory } from '../service-ids.ts';
import type { AuthenticatedMv3Client, Mv3ApolloClientFactory } from './client-factory.ts';
import { FirstScreen } from './first-screen.ts';

type ConnectionState = 'Offline' | 'Connecting' | 'Authorized';

const connectionStates = { disconnected: 'Offline', connecting: 'Connecting', connected: 'Authorized' } as const;

/** Time after which the first connection counts as late, in ms. */
const LONGEST_SILENCE_MS = 3000;

/**
 * How long a browser tab may be hidden before its connection is checked, in ms. Phone apps may lose their connection at
 * once, so they always check it.
 */
const HARMLESS_ABSENCE_MS = 20_000;

/**
 * "late" means that the first connection took too long or needed several attempts, so events may have been missed.
 * After a lost connection ("reconnecting"), the session needs a new token first. "reconnecting-forced" means that the
 * client itself has reconnected to use a new token.
 */
type Phase = 'initializing' | 'late' | 'connected' | 'reconnecting' | 'reconnecting-forced';

/**
 * The connection of the logged-in member to the service. Reconnects automatically, and reports when events may have
 * been missed.
 */
export class AuthenticatedClientService {
  static readonly inject = [
    $Mv3ApolloClientFactory,
    $AuthService,
    $FirebaseAnalyticsService,
    $Environment,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();
  readonly currentMv3Client: AuthenticatedMv3Client;
  readonly firstScreen = this.dispose.track(new FirstScreen());

  private readonly readyForEventsDeferred = new Deferred<void>();
  /** Resolves when the client can receive events, or after 3 s. Queries sent earlier may miss a change. */
  readonly readyForEvents = this.readyForEventsDeferred.promise;

  /** Resolves when the first screen is visible and the client can receive events, or after 3 s. */
  readonly started = Promise.all([this.firstScreen.shown, this.readyForEvents]);

  private readonly reconnectedEmitter = new EventEmitter();
  readonly onReconnected = this.reconnectedEmitter.asEvent();

  private phase: Phase = 'initializing';
  private leftAt = 0;

  constructor(
    clientFactory: Mv3ApolloClientFactory,
    private readonly auth: AuthService,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly environment: Environment,
    private readonly shell: NativeShell,
  ) {
    const { state } = this;
    if (!state) throw new Error('Authenticated client is only available after login');
    this.currentMv3Client = clientFactory.createClient({
      endpoint: state.endpoint,
      authTokenProvider: state.sessionTokenProvider,
      withSubscriptionClient: true,
      started: this.started,
    });

    const { currentMv3Client, dispose } = this;
    dispose.track(
      watchTruthy(
        { name: 'reconnect websocket on session refresh' },
        () => Boolean(this.state?.sessionTokenProvider.currentAuthToken),
        () => this.reconnectWithNewToken(),
      ),
    );
    dispose.track(currentMv3Client.onDisconnectedFirst.sub(wasForbidden => this.onDisconnected(wasForbidden)));
    dispose.track(
      watchTruthy(
        { name: 'Notice that the subscription socket is connected' },
        () => this.connectionState === 'Authorized',
        () => this.onConnected(),
      ),
    );
    dispose.track(
      watchValue(
        { name: 'Check the line when the member comes back' },
        () => environment.hasFocus,
        hasFocus => this.handleFocus(hasFocus),
      ),
    );
    dispose.track(currentMv3Client);
    dispose.track(disposableTimeout(LONGEST_SILENCE_MS, () => this.stopWaiting()));
  }

  get currentClient(): ApolloClient {
    return this.currentMv3Client.client;
  }

  @computed get connectionState(): ConnectionState {
    return connectionStates[this.currentMv3Client.subscriptionClientState.kind];
  }

  /** Stays the same object when the session is renewed. */
  @computed({ equals: compareShallow }) get state() {
    const { state } = this.auth;
    if (state.kind !== 'loggedIn') return undefined;
    return { sessionTokenProvider: state.sessionTokenProvider, endpoint: state.endpoint };
  }

  private stopWaiting(): void {
    if (this.phase === 'initializing') this.phase = 'late';
    this.readyForEventsDeferred.resolve();
  }

  private handleFocus(hasFocus: boolean): void {
    if (!hasFocus) this.leftAt = Date.now();
    else if (this.shell.platform !== 'web' || Date.now() - this.leftAt > HARMLESS_ABSENCE_MS) {
      this.currentMv3Client.checkLine();
    }
  }

  private reconnectWithNewToken(): void {
    if (this.phase !== 'connected') return;
    if (this.environment.hasFocus) this.phase = 'reconnecting-forced';
    this.currentMv3Client.reconnect();
  }

  private onDisconnected(wasForbidden: boolean): void {
    const wasConnected = this.phase === 'connected';
    if (wasConnected) this.analytics.logEvent('Client_Connection', 'ConnectionLost_ConnectionLost');
    // A socket that was rejected needs a new token.
    if (wasConnected || wasForbidden) this.auth.forceRefreshSession();
    if (wasConnected) this.phase = 'reconnecting';
    else if (this.phase === 'initializing') this.phase = 'late';
  }

  private onConnected(): void {
    const { phase } = this;
    this.phase = 'connected';
    if (phase === 'reconnecting') this.analytics.logEvent('Client_Connection', 'ConnectionLost_Reconnected');
    this.readyForEventsDeferred.resolve();
    if (phase !== 'initializing') this.reconnectedEmitter.emit();
  }
}
