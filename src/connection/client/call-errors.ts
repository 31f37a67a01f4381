import type { GraphQLFormattedError } from 'graphql';

/** The service couldn't be reached or sent an invalid response. */
export interface NetworkError {
  readonly kind: 'NetworkError';
  readonly error: unknown;
}

/** The service returned errors, or the cache doesn't contain all requested data. */
export interface GraphQlErrors {
  readonly kind: 'GraphQlErrors';
  readonly errors: readonly GraphQLFormattedError[];
}

/** The service has refused the request for a reason defined in the contract. */
export interface DomainError<TError> {
  readonly kind: 'DomainError';
  readonly error: TError;
}

export type CallError = NetworkError | GraphQlErrors;

/** Thrown if there is no answer: without a connection, after a timeout, or because the member has logged out. */
export class OutOfReachError extends Error {
  constructor(cause: unknown) {
    super(`The service was not reached: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
    this.name = 'OutOfReachError';
  }
}

/** Thrown if a mutation was sent but not fully answered. It isn't known whether it was carried out. */
export class UnansweredError extends OutOfReachError {}

/** Whether a mutation may have been carried out although there is no answer. */
export const isUnanswered = (error: CallError | DomainError<unknown> | undefined): boolean =>
  error?.kind === 'NetworkError' && error.error instanceof UnansweredError;

/** Logs a failed request. If the service couldn't be reached, it isn't logged as an error. */
export function logCallError(what: string, error: CallError | DomainError<unknown>): void {
  const isOutOfReach = error.kind === 'NetworkError' && error.error instanceof OutOfReachError;
  if (isOutOfReach) console.debug(what, error);
  else console.error(what, error);
}

/** The type of the field `error` in an answer. */
type DomainErrorOf<TPrimary> = TPrimary extends { readonly error: infer TError } ? NonNullable<TError> : never;

/** All errors that an operation can return, including its own refusals. */
export type ErrorOf<TPrimary> = [DomainErrorOf<TPrimary>] extends [never]
  ? CallError
  : CallError | DomainError<DomainErrorOf<TPrimary>>;
