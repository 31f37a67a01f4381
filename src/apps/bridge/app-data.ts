import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { appEvents } from '#connection/operations/apps.ts';

export type AppEvent = PrimaryDataOf<typeof appEvents>;
export type AppOpenEvent = Extract<AppEvent, { __typename: 'AppOpenEvent' }>;

/** What the service said about an app when it opened it. */
export interface AppData extends Omit<AppOpenEvent, '__typename'> {
  /** Where the app's page comes from. */
  readonly origin: string;
  /** Belongs to the member, not to a channel. */
  readonly isGlobalApp: boolean;
}
