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

/** The reasons that an answer may name in its field `error`. */
type DomainErrorOf<TPrimary> = TPrimary extends { readonly error: infer TError } ? NonNullable<TError> : never;

/** Everything that can go wrong with an operation, its own refusals included. */
export type ErrorOf<TPrimary> = [DomainErrorOf<TPrimary>] extends [never]
  ? CallError
  : CallError | DomainError<DomainErrorOf<TPrimary>>;
