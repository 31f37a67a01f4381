import type { OperationVariables } from '@apollo/client';
import { useMutation } from '@apollo/client/react';
import { useCallback } from 'react';
import type { CallContext } from '../client/call-context.ts';
import type { NetworkError } from '../client/call-errors.ts';
import type { MutationOperation, VariableArguments } from '../client/graphql-operation.ts';
import { primaryDataOf } from '../client/mv3-client.ts';

interface MutationOutcome<TPrimary> {
  readonly data: TPrimary | undefined;
  readonly error: NetworkError | undefined;
}

type Mutate<TPrimary, TVariables> = (...args: VariableArguments<TVariables>) => Promise<MutationOutcome<TPrimary>>;

/** A simpler type for the library's function, which requires specific variables. */
type Send<TData, TVariables> = (options: { variables?: TVariables }) => Promise<{ data?: TData | null }>;

/** Returns a function that sends the mutation, and the state of the last call. The function never rejects. */
export function useGraphQlMutation<TPrimary, TData, TVariables extends OperationVariables>(
  operation: MutationOperation<TPrimary, TData, TVariables>,
  context?: CallContext,
): [mutate: Mutate<TPrimary, TVariables>, state: MutationOutcome<TPrimary> & { readonly loading: boolean }] {
  const [send, { data, error, loading }] = useMutation<TData, TVariables>(operation.document, { context });
  const mutate = useCallback(
    (...[variables]: VariableArguments<TVariables>) =>
      (send as Send<TData, TVariables>)({ variables }).then(
        ({ data }) => outcomeOf(operation, data),
        error => outcomeOf(operation, undefined, error),
      ),
    [send, operation],
  );
  return [mutate, { ...outcomeOf(operation, data as TData, error), loading }];
}

function outcomeOf<TPrimary, TData, TVariables>(
  operation: MutationOperation<TPrimary, TData, TVariables>,
  data: TData | null | undefined,
  error?: unknown,
): MutationOutcome<TPrimary> {
  return {
    data: data ? primaryDataOf(operation, data) : undefined,
    error: error ? { kind: 'NetworkError', error } : undefined,
  };
}
