import { observable, observableRef } from 'mobx';
import { runNamedAction, waitForCondition } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableInterval, disposableTimeout } from '#core/foundation/timers.ts';
import { waitUntilOnline } from '#core/native/wait-until-online.ts';
import type { Mv3ApolloClientFactory } from '../client/client-factory.ts';
import type { Mv3Client } from '../client/mv3-client.ts';
import type { ClientInfoStore } from '../client-info/client-info-store.ts';
import type { Endpoint } from '../endpoints/endpoint.ts';
import { type AuthFailure, isTemporary } from './auth-failure.ts';
import { AuthTokenProvider } from './auth-token-provider.ts';
import { refreshSessionToken, type SessionTokenInfo } from './refresh-session-token.ts';

type AuthSessionState =
  | {
      readonly kind: 'requestingSessionToken';
      /** The previous token. Undefined if it can no longer be used. */
      readonly lastSessionTokenInfo: SessionTokenInfo | undefined;
      readonly initial: boolean;
      /** True if the last attempt failed. Another one follows. */
      readonly isOutOfReach?: boolean;
    }
  | { readonly kind: 'loggedIn'; readonly sessionTokenInfo: SessionTokenInfo }
  | { readonly kind: 'error'; readonly error: AuthFailure };

const CHECK_INTERVAL_MS = 30_000;
const RENEWAL_MARGIN_MS = 300_000;
/** While a new token is requested, the old one is only used if it is valid for longer than this. */
const FAIL_MARGIN_MS = 2 * CHECK_INTERVAL_MS;
const FORCED_RETRY_DELAY_MS = 1000;

/**
 * Assumed lifetime of a token that seems to have expired on arrival, in ms. This happens if the device's clock is ahead
 * of the service's.
 */
const LIFE_BY_WRONG_CLOCK_MS = 600_000;

/** The session of a login. Requests new session tokens for as long as the service accepts the device token. */
export class AuthSession implements AuthTokenProvider {
  readonly dispose = Disposable.fn();
  @observableRef accessor state: AuthSessionState = {
    kind: 'requestingSessionToken',
    lastSessionTokenInfo: undefined,
    initial: true,
  };
  @observable private accessor isOver = false;

  private readonly client: Mv3Client;
  private forcedRetry = Disposable.empty;

  constructor(
    readonly deviceToken: string,
    readonly endpoint: Endpoint,
    clientFactory: Mv3ApolloClientFactory,
    private readonly clientInfo: ClientInfoStore,
    /** True for a stored login. It doesn't end when the service can't be reached. */
    private readonly hasWorkedBefore: boolean,
  ) {
    this.client = clientFactory.createClient({
      endpoint,
      authTokenProvider: AuthTokenProvider.constant(deviceToken),
      withSubscriptionClient: false,
    });
    this.dispose.track(this.client);
    this.dispose.track(disposableInterval(CHECK_INTERVAL_MS, () => this.renewWhenDue()));
    this.dispose.track(() => {
      this.forcedRetry.dispose();
      runNamedAction('End auth session', () => {
        this.isOver = true;
      });
    });
    this.request();
  }

  get currentAuthToken(): string | undefined {
    const { state } = this;
    if (state.kind === 'loggedIn') return state.sessionTokenInfo.token;
    return state.kind === 'requestingSessionToken' ? state.lastSessionTokenInfo?.token : undefined;
  }

  getOrRetrieveAuthToken(): Promise<string> {
    this.renewWhenDue();
    const read = () => ({ token: this.currentAuthToken, hasFailed: this.isOver || this.state.kind === 'error' });
    return waitForCondition({ name: 'Waiting for being logged in' }, read, {
      resolveTest: ({ token }) => token,
      rejectTest: ({ hasFailed }) => hasFailed && new Error('Authentication Error'),
    });
  }

  /** Discards the current token and requests a new one. */
  forceRefreshSession(): void {
    if (this.state.kind === 'loggedIn') this.renewByForce();
  }

  private renewWhenDue(): void {
    const { state } = this;
    if (state.kind !== 'loggedIn' || !expiresWithin(state.sessionTokenInfo, RENEWAL_MARGIN_MS)) return;
    const old = state.sessionTokenInfo;
    if (expiresWithin(old, 0)) {
      // The device was in standby when the token should have been renewed, and its network may still be unavailable.
      this.renewByForce();
      return;
    }
    const usable = expiresWithin(old, FAIL_MARGIN_MS) ? undefined : old;
    this.setState({ kind: 'requestingSessionToken', lastSessionTokenInfo: usable, initial: false });
    this.request(old, usable);
  }

  private async request(old?: SessionTokenInfo, usable?: SessionTokenInfo): Promise<void> {
    const failure = await this.tryToRenew(old);
    if (!failure) return;
    if (usable && isTemporary(failure)) this.setState({ kind: 'loggedIn', sessionTokenInfo: usable });
    else if (old || this.hasWorkedBefore) await this.keepTrying(failure);
    else this.setState({ kind: 'error', error: failure });
  }

  private async renewByForce(): Promise<void> {
    this.setState({ kind: 'requestingSessionToken', lastSessionTokenInfo: undefined, initial: false });
    await this.keepTrying(await this.tryToRenew());
  }

  /** Repeats the request until the service can be reached, however long that takes. */
  private async keepTrying(firstFailure: AuthFailure | undefined): Promise<void> {
    let failure = firstFailure;
    while (isTemporary(failure)) {
      if (this.state.kind === 'requestingSessionToken') this.setState({ ...this.state, isOutOfReach: true });
      await new Promise<void>(resolve => {
        this.forcedRetry = disposableTimeout(FORCED_RETRY_DELAY_MS, resolve);
      });
      await waitUntilOnline(this.endpoint.urls.defaultOrigin);
      failure = await this.tryToRenew();
    }
    if (failure) this.setState({ kind: 'error', error: failure });
  }

  /**
   * Requests a new token and returns the error, if any. Undefined if it has succeeded, or if the session has ended in
   * the meantime.
   */
  private async tryToRenew(old?: SessionTokenInfo): Promise<AuthFailure | undefined> {
    const sessionInfo = await this.clientInfo.createSessionInfo();
    if (this.dispose.disposed) return undefined;
    const result = await refreshSessionToken(this.client, sessionInfo, old?.token);
    if (this.dispose.disposed) return undefined;
    if (result.isError()) return result.value;
    this.setState({ kind: 'loggedIn', sessionTokenInfo: correctedByClock(result.unwrap()) });
    return undefined;
  }

  private setState(state: AuthSessionState): void {
    runNamedAction(`Set auth session state to ${state.kind}`, () => {
      this.state = state;
    });
  }
}

function expiresWithin({ expiry }: SessionTokenInfo, margin: number): boolean {
  return Date.now() + margin >= expiry.getTime();
}

function correctedByClock(info: SessionTokenInfo): SessionTokenInfo {
  return expiresWithin(info, FAIL_MARGIN_MS)
    ? { ...info, expiry: new Date(Date.now() + LIFE_BY_WRONG_CLOCK_MS) }
    : info;
}
