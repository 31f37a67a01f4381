import type { TypedDocumentNode } from '@graphql-typed-document-node/core';

export type OperationKind = 'Query' | 'Mutation' | 'Subscription';

/** A GraphQL document and the path of the relevant data in its answer, called the primary data. */
export interface GraphQlOperation<TKind extends OperationKind, TPrimary, TData, TVariables> {
  readonly document: TypedDocumentNode<TData, TVariables>;
  readonly primaryResultPath: readonly string[];
  /** Carry types. Never set at runtime. */
  readonly _kind?: TKind;
  readonly _primary?: TPrimary;
}

export type QueryOperation<TPrimary, TData, TVariables> = GraphQlOperation<'Query', TPrimary, TData, TVariables>;
export type MutationOperation<TPrimary, TData, TVariables> = GraphQlOperation<'Mutation', TPrimary, TData, TVariables>;
export type SubscriptionOperation<TPrimary, TData, TVariables> = GraphQlOperation<
  'Subscription',
  TPrimary,
  TData,
  TVariables
>;

export type PrimaryDataOf<TOperation> =
  TOperation extends GraphQlOperation<OperationKind, infer TPrimary, infer _TData, infer _TVariables>
    ? TPrimary
    : never;

/** The arguments of a request. Variables can be left out if none are required. */
export type VariableArguments<TVariables, TFurther extends unknown[] = []> =
  Record<string, never> extends TVariables
    ? [variables?: TVariables, ...further: TFurther]
    : [variables: TVariables, ...further: TFurther];

type MemberOf<T, TName extends string> = T extends unknown ? (TName extends keyof T ? T[TName] : never) : never;

/** The type at a path. `never` if the path doesn't exist. */
type AtPath<T, TPath extends readonly string[]> = TPath extends readonly [
  infer TName extends string,
  ...infer TRest extends readonly string[],
]
  ? null extends T
    ? never
    : AtPath<MemberOf<T, TName>, TRest>
  : T;

type RootData = { readonly __typename: OperationKind };

/** Defines an operation. The compiler reports a path that the answer doesn't have. */
// @__NO_SIDE_EFFECTS__
export function defineOperation<TData extends RootData, TVariables, const TPath extends readonly string[]>(
  document: TypedDocumentNode<TData, TVariables>,
  primaryResultPath: [AtPath<TData, TPath>] extends [never] ? never : TPath,
): GraphQlOperation<TData['__typename'], AtPath<TData, TPath>, TData, TVariables> {
  return { document, primaryResultPath };
}
