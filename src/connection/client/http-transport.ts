import { ApolloLink } from '@apollo/client/link';
import { Observable } from '@apollo/client/utilities';
import { OperationTypeNode } from 'graphql';
import { delay } from '#core/foundation/delay.ts';
import type { AuthTokenProvider } from '../auth/auth-token-provider.ts';
import type { CallContext } from './call-context.ts';
import { OutOfReachError, UnansweredError } from './call-errors.ts';
import { textOf } from './graphql-document.ts';

const TIME_LIMIT_MS = 30_000;
/** Long enough to notice a lost connection. The repeated request then waits for the next one. */
const REPETITION_DELAY_MS = 1000;

/** The statuses with which a gateway reports that the service itself hasn't answered. */
const GATEWAY_STATUSES: readonly number[] = [502, 504];

/** Thrown for responses with a status of 400 or higher. */
export class HttpStatusError extends Error {
  // Declared as an own property, because inherited ones are missing when the error is converted to JSON.
  override readonly message: string;

  constructor(readonly statusError: number) {
    super();
    this.message = `Response not successful. Received status code: ${statusError}`;
  }
}

/** Sends queries and mutations. Each request gets the current token, and waits if there is none. */
export class HttpTransport {
  private readonly running = new Set<AbortController>();
  private isOver = false;

  constructor(
    private readonly url: string,
    private readonly tokens: AuthTokenProvider,
    private readonly started?: Promise<unknown>,
  ) {}

  readonly link = new ApolloLink(
    operation =>
      new Observable(observer => {
        const request = new AbortController();
        this.running.add(request);
        this.sendSafely(operation, request)
          .then(
            answer => {
              observer.next(answer);
              observer.complete();
            },
            error => observer.error(error),
          )
          .finally(() => this.running.delete(request));
        return () => request.abort();
      }),
  );

  dispose(): void {
    this.isOver = true;
    for (const request of this.running) request.abort();
  }

  /**
   * Repeats an interrupted request if that does no harm. Phones interrupt all requests when they change from Wi-Fi to
   * mobile data.
   */
  private async sendSafely(operation: ApolloLink.Operation, request: AbortController): Promise<ApolloLink.Result> {
    const { waitsForStart }: CallContext = operation.getContext();
    if (waitsForStart) await this.started;
    try {
      return await this.send(operation, request);
    } catch (error) {
      const isBrokenOff = error instanceof OutOfReachError && !request.signal.aborted;
      if (!isBrokenOff || !isRepeatable(operation)) throw error;
      await delay(REPETITION_DELAY_MS);
      return this.send(operation, request);
    }
  }

  private async send(operation: ApolloLink.Operation, request: AbortController): Promise<ApolloLink.Result> {
    const { operationName, variables, query } = operation;
    const { keepalive, timeLimit }: CallContext = operation.getContext();
    // Mutations that can't be repeated don't wait for a connection. Otherwise a gift or a vote might be sent minutes
    // after the press.
    let timer = isRepeatable(operation) ? undefined : startTimeLimit(request, () => new OutOfReachError('no line'));
    try {
      const token = await untilAborted(request.signal, this.tokens.getOrRetrieveAuthToken()).catch(failOutOfReach);
      if (this.isOver) throw new OutOfReachError('this client has ended');
      clearTimeout(timer);
      timer = startTimeLimit(request, () => new UnansweredError('no answer in time'), timeLimit);
      // Without a network, the request has certainly not been carried out.
      const Failure = globalThis.navigator?.onLine === false ? OutOfReachError : UnansweredError;
      const response = await fetch(this.url, {
        method: 'POST',
        headers: {
          accept: 'application/json',
          'content-type': 'application/json',
          ...(token && { authorization: `Bearer ${token}` }),
        },
        body: JSON.stringify({ operationName, variables, query: textOf(query) }),
        signal: request.signal,
        keepalive,
      }).catch(cause => failOutOfReach(cause, Failure));
      if (response.status >= 400) {
        const error = new HttpStatusError(response.status);
        throw GATEWAY_STATUSES.includes(response.status) ? new UnansweredError(error) : error;
      }
      // An interrupted response counts as a missing answer, invalid JSON as an error of the service.
      return JSON.parse(await response.text().catch(cause => failOutOfReach(cause, UnansweredError)));
    } finally {
      clearTimeout(timer);
    }
  }
}

function isRepeatable(operation: ApolloLink.Operation): boolean {
  const context: CallContext = operation.getContext();
  return operation.operationType === OperationTypeNode.QUERY || context.isRepeatable === true;
}

function failOutOfReach(cause: unknown, Kind = OutOfReachError): never {
  throw cause instanceof OutOfReachError ? cause : new Kind(cause);
}

function startTimeLimit(request: AbortController, makeReason: () => OutOfReachError, timeLimit = TIME_LIMIT_MS) {
  return setTimeout(() => request.abort(makeReason()), timeLimit);
}

function untilAborted<T>(signal: AbortSignal, promise: Promise<T>): Promise<T> {
  const aborted = new Promise<never>((_resolve, reject) =>
    signal.addEventListener('abort', () => reject(signal.reason), { once: true }),
  );
  return Promise.race([promise, aborted]);
}
