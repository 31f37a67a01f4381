import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { ApolloLink } from '@apollo/client/link';
import { Observable, print } from '@apollo/client/utilities';
import type { FormattedExecutionResult, GraphQLFormattedError } from 'graphql';
import { CloseCode, createClient, type SubscribePayload } from 'graphql-ws/client';
import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import { ReconnectionWaits } from './reconnection-waits.ts';

export interface SubscriptionClientState {
  readonly kind: 'connecting' | 'connected' | 'disconnected';
}

interface Sink {
  next(result: FormattedExecutionResult): void;
  error(errors: readonly GraphQLFormattedError[]): void;
  complete(): void;
}

/** How long a socket may take to open. In a tunnel browsers would wait for minutes, and go on waiting behind it. */
const OPENING_MS = 20_000;

/** How long a socket may stay silent before it is asked, and how long it may take to answer. */
const SILENCE_MS = 20_000;
const ANSWER_MS = 10_000;

/** How long a socket may take to answer when the member has just come back to the client or out of a tunnel. */
const QUICK_ANSWER_MS = 3000;

/** The library closes an unused socket at once unless it is told a time, and takes no longer one than this. */
const NEVER_MS = 2_000_000_000;

/** The one socket that all subscriptions share. It comes back by itself, and every subscription with it. */
export class SubscriptionTransport {
  readonly dispose = Disposable.fn();
  @observableRef accessor state: SubscriptionClientState = { kind: 'disconnected' };

  private readonly disconnectedEmitter = new EventEmitter<[wasForbidden: boolean]>();
  /** Tells every disconnection before the state shows it, failed tries included, and whether the token was at fault. */
  readonly onDisconnectedFirst = this.disconnectedEmitter.asEvent();

  private readonly waits = new ReconnectionWaits();
  private readonly running = new Set<() => void>();
  private socket: WebSocket | undefined;
  private knownToken: string | undefined;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;
  /** Runs beside the other one, which begins anew with every ping. */
  private quickTimer: ReturnType<typeof setTimeout> | undefined;
  private failedTries = 0;

  private readonly client = createClient({
    url: async () => {
      await this.tokens.getOrRetrieveAuthToken().catch(() => {});
      // The library opens a socket as soon as it has the address, even if the client was disposed meanwhile.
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
    const checkLine = () => this.checkLine();
    window.addEventListener('online', checkLine);
    dispose.track(() => window.removeEventListener('online', checkLine));
    dispose.track(() => this.end());
  }

  readonly link = new ApolloLink(
    ({ query, variables, operationName }) =>
      new Observable(observer =>
        this.subscribe(
          { query: print(query), variables, operationName },
          {
            next: result => observer.next(result),
            error: errors => observer.error(new CombinedGraphQLErrors({ errors })),
            complete: () => observer.complete(),
          },
        ),
      ),
  );

  /** Tells an open socket about a new token. A closed one hears of it when it connects. */
  updateToken(token: string): void {
    const { socket } = this;
    if (this.state.kind !== 'connected' || !socket || socket.readyState !== socket.OPEN) return;
    this.knownToken = token;
    socket.send(JSON.stringify({ type: 'update_token', payload: { token } }));
  }

  /**
   * Called when the line may have died or come back unnoticed. A socket that doesn't answer soon is replaced, and one
   * that is waited for is tried at once.
   */
  checkLine(): void {
    this.waits.end();
    const { socket, quickTimer } = this;
    if (this.state.kind !== 'connected' || !socket || socket.readyState !== socket.OPEN || quickTimer) return;
    socket.send(JSON.stringify({ type: 'ping' }));
    this.quickTimer = setTimeout(() => this.reconnect(), QUICK_ANSWER_MS);
  }

  /** Drops the socket and connects again with the token of that moment. */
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
          // After some close codes the library gives a subscription up, so it is started again here.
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
    this.setState('connected');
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

  /** Replaces the socket unless it says something in time. After a sleep or a tunnel it may look open and be dead. */
  private giveUpAfter(silence: number): void {
    clearTimeout(this.silenceTimer);
    this.silenceTimer = setTimeout(() => this.reconnect(), silence);
  }

  private stopTimers(): void {
    clearTimeout(this.silenceTimer);
    clearTimeout(this.quickTimer);
    this.quickTimer = undefined;
  }

  /** The first try after a loss is made at once. */
  private waitToReconnect(): Promise<void> {
    return this.waits.wait(Math.max(0, this.failedTries - 1));
  }

  private setState(kind: SubscriptionClientState['kind']): void {
    runNamedAction(`Subscription socket is ${kind}`, () => {
      this.state = { kind };
    });
  }

  private end(): void {
    this.stopTimers();
    this.waits.end();
    for (const stop of this.running) stop();
    // The library starts its timer for unused sockets after the last subscription has ended.
    queueMicrotask(() => {
      Promise.resolve(this.client.dispose()).catch(() => {});
      this.client.terminate();
    });
  }
}
