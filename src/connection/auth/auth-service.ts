/*
 * Manages a member's login through an internal state, from which the public `state` is computed. A
 * password is first exchanged for a device token, whereas a stored or given token starts an
 * `AuthSession` directly. From then on, the state of that session decides whether the member is
 * logging in or logged in. A session ends through a logout, through its own error, which a
 * reaction watches for, or through a logout in another window. Logins are only accepted in the
 * state `loggedOut`.
 */
import { computed, observableRef } from 'mobx';
import { runNamedAction, waitForCondition, watchTruthy } from '#core/container/reactions.ts';
import { AssertionError, failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { attempt } from '#core/foundation/attempt.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { Mv3ApolloClientFactory } from '../client/client-factory.ts';
import type { ClientInfoStore } from '../client-info/client-info-store.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import { $ClientInfoStore, $DeviceTokenStore, $Mv3ApolloClientFactory } from '../service-ids.ts';
import type { AuthFailure } from './auth-failure.ts';
import { AuthSession } from './auth-session.ts';
import type { AuthState, LoggedInState, LoggedOutState } from './auth-state.ts';
import { createDeviceToken } from './create-device-token.ts';
import type { DeviceTokenStore } from './device-token-store.ts';

interface LogoutOptions {
  /** Keeps the login page from offering a login with one press. */
  readonly disableConvenienceLogin?: boolean;
  /** The member's new nick, if it has just been changed. */
  readonly newNick?: string;
}

interface BeforeLogout {
  readonly logoutOptions: LogoutOptions;
  /** Delays the logout until the promise has settled. */
  waitOnPromise(promise: Promise<unknown>): void;
}

/**
 * The kind `session` covers everything from the first request for a session token to the end of
 * the login. Progress and errors aren't copied here but read from the session itself.
 */
type InternalState =
  | { readonly kind: 'initializing' }
  | { readonly kind: 'fetchingDeviceToken'; readonly endpoint: Endpoint }
  // Not observable, because the flag doesn't affect the public state.
  | { readonly kind: 'session'; readonly session: AuthSession; loggingOut?: boolean }
  | LoggedOutState;

/** Longest time that a logout waits for features to finish, in ms. */
const LONGEST_LOGOUT_MS = 4000;

/** Logs members in and out, and keeps the state of the login. */
export class AuthService {
  static readonly inject = [$Mv3ApolloClientFactory, $DeviceTokenStore, $ClientInfoStore] as const;

  readonly dispose = Disposable.fn();

  private readonly beforeVoluntaryLogoutEmitter = new EventEmitter<[BeforeLogout]>();
  readonly onBeforeVoluntaryLogout = this.beforeVoluntaryLogoutEmitter.asEvent();

  /** Time of the last request for a new session. 0 if there was none. */
  lastForceRefreshSession = 0;

  @observableRef private accessor internalState: InternalState = { kind: 'initializing' };

  constructor(
    private readonly clientFactory: Mv3ApolloClientFactory,
    private readonly deviceTokens: DeviceTokenStore,
    private readonly clientInfo: ClientInfoStore,
  ) {
    // Ends the session when it reports an error. Afterwards the internal state is no `session` any
    // more, so `sessionFailure` is undefined again and the next session can trigger the reaction
    // anew.
    this.dispose.track(
      watchTruthy(
        { name: 'Logout when session is in error state' },
        () => this.sessionFailure,
        failure => this.endSession(failure),
      ),
    );
    this.dispose.track(deviceTokens.onRemovedElsewhere.sub(deviceToken => this.endSameLogin(deviceToken)));
    // Not awaited. The state stays `initializing` until the store has answered, and both login
    // methods reject during that time.
    this.restoreLogin();
  }

  @computed get state(): AuthState {
    const { internalState: internal } = this;
    switch (internal.kind) {
      case 'initializing':
      case 'loggedOut':
        return internal;
      case 'fetchingDeviceToken':
        return { kind: 'loggingIn', reason: 'obtainingDeviceToken', endpoint: internal.endpoint };
      case 'session':
        return stateOfSession(internal.session);
      default:
        return failUnexpectedCase(internal);
    }
  }

  /** True if the service couldn't be reached yet with the stored login. The client keeps trying. */
  @computed get isOutOfReach(): boolean {
    const { internalState: internal } = this;
    if (internal.kind !== 'session') return false;
    const { state } = internal.session;
    return state.kind === 'requestingSessionToken' && state.isOutOfReach === true;
  }

  /**
   * Gets a device token for the password and then continues like `loginWithDeviceToken`. If
   * `createDeviceToken` returns an error, this is passed on in a `loggedOut` state instead of
   * being thrown. The state changes before the first `await`, so a second call in the meantime is
   * rejected.
   */
  async login(endpoint: Endpoint, username: string, password: string): Promise<LoggedInState | LoggedOutState> {
    this.expectLoggedOut();
    this.setState({ kind: 'fetchingDeviceToken', endpoint });
    const deviceToken = await createDeviceToken(this.clientFactory, endpoint, { username, password });
    if (deviceToken.isOk()) return this.startSession(endpoint, deviceToken.value);
    const loggedOut: LoggedOutState = { kind: 'loggedOut', error: deviceToken.unwrapError() };
    this.setState(loggedOut);
    return loggedOut;
  }

  async loginWithDeviceToken(endpoint: Endpoint, deviceToken: string): Promise<LoggedInState | LoggedOutState> {
    this.expectLoggedOut();
    return this.startSession(endpoint, deviceToken);
  }

  async logout(logoutOptions: LogoutOptions = {}): Promise<void> {
    const { internalState: internal } = this;
    if (internal.kind !== 'session') {
      throw new AssertionError(`Can only logout when being logged in (kind was ${internal.kind})`);
    }
    if (internal.loggingOut) return;
    // Set before the subscribers are told. From here on, `sessionFailure` and `endSameLogin` leave
    // the session alone, so that it is still there for `endSession` below.
    internal.loggingOut = true;

    // Subscribers have to hand over their promises while the event is emitted. The list is read
    // once when the wait begins, so a later promise doesn't delay the logout.
    const promises: Promise<unknown>[] = [];
    attempt(() =>
      this.beforeVoluntaryLogoutEmitter.emit({ logoutOptions, waitOnPromise: promise => promises.push(promise) }),
    );
    await settled(promises, LONGEST_LOGOUT_MS);

    const { kind } = this.internalState;
    if (kind !== 'session') {
      throw new AssertionError(
        `Unexpectedly logged out. The Before-Voluntary-Logout-Event may not alter the auth session! (kind was ${kind})`,
      );
    }
    this.endSession();
  }

  clearError(): void {
    this.expectLoggedOut();
    this.setState({ kind: 'loggedOut' });
  }

  forceRefreshSession(): void {
    // Recorded even if there is no session to renew.
    this.lastForceRefreshSession = Date.now();
    if (this.internalState.kind === 'session') this.internalState.session.forceRefreshSession();
  }

  expectLoggedInState(): LoggedInState {
    const { state } = this;
    if (state.kind !== 'loggedIn') throw new AssertionError('Not logged in');
    return state;
  }

  /** The error that ended the session. Ignored during a logout. */
  private get sessionFailure(): AuthFailure | undefined {
    const { internalState: internal } = this;
    // Without the test of `loggingOut`, an error during a logout would make the reaction end the
    // session, and `logout` would throw after its wait because it no longer finds one.
    if (internal.kind !== 'session' || internal.loggingOut) return undefined;
    return internal.session.state.kind === 'error' ? internal.session.state.error : undefined;
  }

  private async restoreLogin(): Promise<void> {
    const info = await this.deviceTokens.getDeviceTokenInfo();
    // `true` marks a login that has worked before. Its session keeps trying when the service can't
    // be reached, whereas a new login would fail.
    if (info) this.startSession(info.endpoint, info.deviceToken, true);
    else this.setState({ kind: 'loggedOut' });
  }

  private async startSession(
    endpoint: Endpoint,
    deviceToken: string,
    isStored = false,
  ): Promise<LoggedInState | LoggedOutState> {
    const session = new AuthSession(deviceToken, endpoint, this.clientFactory, this.clientInfo, isStored);
    this.setState({ kind: 'session', session });
    // A failed session is first seen as `loggingOut`, which doesn't end the wait. The promise
    // resolves once the reaction has changed the state to `loggedOut`, so the caller gets the
    // error with it.
    const state = await waitForCondition({ name: 'Wait for successful login or error' }, () => this.state, {
      resolveTest: state => (state.kind === 'loggedIn' || state.kind === 'loggedOut') && state,
    });
    // Waits for the session, so that a new token that is refused isn't stored. For a restored
    // login, this passes the token that was just read.
    if (state.kind === 'loggedIn') this.deviceTokens.setDeviceToken(deviceToken);
    return state;
  }

  private endSession(failure?: AuthFailure): void {
    const { internalState: internal } = this;
    if (internal.kind !== 'session') {
      throw new AssertionError(`Can only logout internally when being logged in (kind was ${internal.kind})`);
    }
    internal.session.dispose();
    this.setState({ kind: 'loggedOut', error: failure });
    // `internal` still refers to the old session after `setState`, so its token is available here.
    this.deviceTokens.clearDeviceToken(internal.session.deviceToken);
  }

  /**
   * Called after a logout in another window. Keeps the stored token, because it may already belong to the next login.
   */
  private endSameLogin(deviceToken: string): void {
    const { internalState: internal } = this;
    // For example, a session with the token `a` ends when `a` is removed, but not when `b` is. A
    // logout that is already running here finishes by itself.
    if (internal.kind !== 'session' || internal.loggingOut || internal.session.deviceToken !== deviceToken) return;
    internal.session.dispose();
    this.setState({ kind: 'loggedOut' });
  }

  private expectLoggedOut(): void {
    if (this.internalState.kind !== 'loggedOut') throw new AssertionError('Unexpected state');
  }

  private setState(state: InternalState): void {
    runNamedAction(`Update auth service state to "${state.kind}"`, () => {
      this.internalState = state;
    });
  }
}

function stateOfSession(session: AuthSession): AuthState {
  const { state, endpoint, deviceToken } = session;
  // Lasts until the reaction has ended the session or, if a logout is running, until that is done.
  if (state.kind === 'error') return { kind: 'loggingOut' };
  // Only the initial request counts as logging in. While a later one is running, the member stays
  // logged in, so renewing a token doesn't show in the public state.
  if (state.kind === 'requestingSessionToken' && state.initial) {
    return { kind: 'loggingIn', reason: 'obtainingSessionToken', endpoint };
  }
  return { kind: 'loggedIn', sessionTokenProvider: session, endpoint, deviceToken };
}

/** Resolves when all promises have settled, or after `longest` ms. */
function settled(promises: readonly Promise<unknown>[], longest: number): Promise<void> {
  return new Promise(resolve => {
    const timer = setTimeout(resolve, longest);
    // `allSettled` doesn't reject, so a failed promise counts as finished. With an empty list it
    // resolves without waiting for the timer, which is then cleared to leave nothing behind.
    Promise.allSettled(promises).then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}
