/*
 * The user in the answer of getUserForQuickWhois, with null and undefined ruled out.
 */
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getUserForQuickWhois } from '#connection/operations/profile.ts';

export type QuickCardUser = NonNullable<PrimaryDataOf<typeof getUserForQuickWhois>['user']['user']>;
