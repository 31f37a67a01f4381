import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { Observable } from '@apollo/client/utilities';
import type { FormattedExecutionResult, GraphQLFormattedError } from 'graphql';
import { CloseCode, createClient, type SubscribePayload } from 'graphql-ws/client';
import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { textOf } from './graphql-document.ts';
import { ReconnectionWaits } from './reconnection-waits.ts';

export interface SubscriptionClientState {
  readonly kind: 'connecting' | 'connected' | 'disconnected';
  /** Whether the connection was lost or couldn't be established. False during the first attempt. */
  readonly isLost?: boolean;
}

interface Sink {
  next(result: FormattedExecutionResult): void;
  error(errors: readonly GraphQLFormattedError[]): void;
  complete(): void;
}

/**
 * Time limit for opening a socket, in ms. Without a network, browsers would wait for minutes, even after the network is
 * back.
 */
const OPENING_MS = 20_000;

/** Time without a message after which the connection is checked, and time limit for the answer, in ms. */
const SILENCE_MS = 20_000;
const ANSWER_MS = 10_000;

/** Time limit for the answer if the member has just returned or the network has changed, in ms. */
const QUICK_ANSWER_MS = 3000;

/**
 * Keeps a socket without subscriptions open. The library closes it at once if no time is given, and accepts no longer
 * one.
 */
const NEVER_MS = 2_000_000_000;

/** The socket shared by all subscriptions. Reconnects automatically and restores the subscriptions. */
export class SubscriptionTransport {
  readonly dispose = Disposable.fn();
  @observableRef accessor state: SubscriptionClientState = { kind: 'disconnected' };

  private readonly disconnectedEmitter = new EventEmitter<[wasForbidden: boolean]>();
  /**
   * Emitted for every disconnection and failed attempt, before `state` changes. Says whether the token was rejected.
   */
  readonly onDisconnectedFirst = this.disconnectedEmitter.asEvent();

  private readonly waits = new ReconnectionWaits();
  private readonly running = new Set<() => void>();
  private socket: WebSocket | undefined;
  private knownToken: string | undefined;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;
  /** A separate timer, because the other one restarts with every ping. */
  private quickTimer: ReturnType<typeof setTimeout> | undefined;
  private failedTries = 0;

  private readonly client = createClient({
    url: async () => {
      await this.tokens.getOrRetrieveAuthToken().catch(() => {});
      // The library opens a socket as soon as it has the URL, even if the client has been disposed in the meantime.
      if (this.dispose.disposed) return new Promise<string>(() => {});
      this.giveUpAfter(OPENING_MS);
      return this.url;
    },
    connectionParams: async () => {
      this.knownToken = await this.tokens.getOrRetrieveAuthToken();
      return { authToken: this.knownToken };
    },
    lazyCloseTimeout: NEVER_MS,
    keepAlive: SILENCE_MS,
    retryAttempts: Number.POSITIVE_INFINITY,
    shouldRetry: () => true,
    retryWait: () => this.waitToReconnect(),
  });

  constructor(
    private readonly url: string,
    private readonly tokens: AuthTokenProvider,
  ) {
    const { client, dispose } = this;
    dispose.track(client.on('connecting', () => this.setState('connecting')));
    dispose.track(client.on('connected', socket => this.onConnected(socket as WebSocket)));
    dispose.track(client.on('closed', event => this.onClosed(event as CloseEvent)));
    dispose.track(client.on('ping', isReceived => isReceived || this.giveUpAfter(ANSWER_MS)));
    dispose.track(client.on('message', () => this.stopTimers()));
    dispose.track(client.on('pong', () => this.state.kind === 'connecting' && this.setState('connected')));
    const checkLine = () => this.checkLine();
    window.addEventListener('online', checkLine);
    dispose.track(() => window.removeEventListener('online', checkLine));
    dispose.track(() => this.end());
  }

  readonly link = new ApolloLink(
    ({ query, variables, operationName }) =>
      new Observable(observer =>
        this.subscribe(
          { query: textOf(query), variables, operationName },
          {
            next: result => observer.next(result),
            error: errors => observer.error(new CombinedGraphQLErrors({ errors })),
            complete: () => observer.complete(),
          },
        ),
      ),
  );

  /** Sends a new token over an open socket. A closed one gets it when it connects. */
  updateToken(token: string): void {
    const { socket } = this;
    if (!socket || socket.readyState !== socket.OPEN) return;
    this.knownToken = token;
    socket.send(JSON.stringify({ type: 'update_token', payload: { token } }));
  }

  /**
   * Called when the connection may have been lost or restored unnoticed. Replaces a socket that doesn't answer soon,
   * and starts a pending attempt to reconnect at once.
   */
  checkLine(): void {
    this.waits.end();
    const { socket, quickTimer } = this;
    if (this.state.kind !== 'connected' || !socket || socket.readyState !== socket.OPEN || quickTimer) return;
    socket.send(JSON.stringify({ type: 'ping' }));
    this.quickTimer = setTimeout(() => this.reconnect(), QUICK_ANSWER_MS);
  }

  /** Closes the socket and connects again with the current token. */
  reconnect(): void {
    this.client.terminate();
  }

  private subscribe(payload: SubscribePayload, sink: Sink): () => void {
    let stop = () => {};
    const end = () => {
      this.running.delete(end);
      stop();
    };
    const start = () => {
      stop = this.client.subscribe(payload, {
        next: result => sink.next(result as FormattedExecutionResult),
        complete: () => {
          this.running.delete(end);
          sink.complete();
        },
        error: async reason => {
          if (Array.isArray(reason)) {
            this.running.delete(end);
            sink.error(reason);
            return;
          }
          // The library ends subscriptions after some close codes, so they are started again here.
          await this.waitToReconnect();
          if (this.running.has(end)) start();
        },
      });
    };
    this.running.add(end);
    start();
    return end;
  }

  private onConnected(socket: WebSocket): void {
    this.socket = socket;
    this.failedTries = 0;
    // The library sends its subscriptions now. The answer to a later message proves that the service has them, so nothing
    // that happens from then on is missed.
    setTimeout(() => socket.readyState === socket.OPEN && socket.send(JSON.stringify({ type: 'ping' })));
    const { currentAuthToken } = this.tokens;
    if (currentAuthToken && currentAuthToken !== this.knownToken) this.updateToken(currentAuthToken);
  }

  private onClosed({ code, reason, wasClean }: CloseEvent): void {
    this.stopTimers();
    this.failedTries++;
    if (this.state.kind === 'connecting' && wasClean && reason) console.error('subscription client error:', reason);
    this.disconnectedEmitter.emit(code === CloseCode.Forbidden);
    this.setState('disconnected');
  }

  /**
   * Replaces the socket if no message arrives in time. After standby or a lost network, a dead socket may still look
   * open.
   */
  private giveUpAfter(silence: number): void {
    clearTimeout(this.silenceTimer);
    this.silenceTimer = setTimeout(() => this.reconnect(), silence);
  }

  private stopTimers(): void {
    clearTimeout(this.silenceTimer);
    clearTimeout(this.quickTimer);
    this.quickTimer = undefined;
  }

  /** The first attempt after a disconnection is made without a delay. */
  private waitToReconnect(): Promise<void> {
    return this.waits.wait(Math.max(0, this.failedTries - 1));
  }

  private setState(kind: SubscriptionClientState['kind']): void {
    runNamedAction(`Subscription socket is ${kind}`, () => {
      this.state = { kind, isLost: this.failedTries > 0 };
    });
  }

  private end(): void {
    this.stopTimers();
    this.waits.end();
    for (const stop of this.running) stop();
    // The library only starts its timer for unused sockets after the last subscription has ended.
    queueMicrotask(() => {
      Promise.resolve(this.client.dispose()).catch(() => {});
      this.client.terminate();
    });
  }
}
