import type { GraphQLFormattedError } from 'graphql';

/** The service wasn't reached, or didn't answer as a service does. */
export interface NetworkError {
  readonly kind: 'NetworkError';
  readonly error: unknown;
}

/** The service couldn't answer the question, or the cache not all of it. */
export interface GraphQlErrors {
  readonly kind: 'GraphQlErrors';
  readonly errors: readonly GraphQLFormattedError[];
}

/** The service understood and refuses. */
export interface DomainError<TError> {
  readonly kind: 'DomainError';
  readonly error: TError;
}

export type CallError = NetworkError | GraphQlErrors;

/** The service hasn't answered: there was no line, it took too long, or the login has ended. */
export class OutOfReachError extends Error {
  constructor(cause: unknown) {
    super(`The service was not reached: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
    this.name = 'OutOfReachError';
  }
}

/** A change was sent and not answered in time: whether it was carried out isn't known. */
export class UnansweredError extends OutOfReachError {}

/** Logs a failed call. A service out of reach is no fault of the client's, so it isn't logged as an error. */
export function logCallError(what: string, error: CallError | DomainError<unknown>): void {
  const isOutOfReach = error.kind === 'NetworkError' && error.error instanceof OutOfReachError;
  if (isOutOfReach) console.debug(what, error);
  else console.error(what, error);
}

/** The reasons that an answer may name in its field `error`. */
type DomainErrorOf<TPrimary> = TPrimary extends { readonly error: infer TError } ? NonNullable<TError> : never;

/** Everything that can go wrong with an operation, its own refusals included. */
export type ErrorOf<TPrimary> = [DomainErrorOf<TPrimary>] extends [never]
  ? CallError
  : CallError | DomainError<DomainErrorOf<TPrimary>>;
