import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { appEvents } from '#connection/operations/apps.ts';

export type AppEvent = PrimaryDataOf<typeof appEvents>;
export type AppOpenEvent = Extract<AppEvent, { __typename: 'AppOpenEvent' }>;

/** The service's description of an app, received when it opens. */
export interface AppData extends Omit<AppOpenEvent, '__typename'> {
  /** The origin of the app's page. */
  readonly origin: string;
  /** True if the app belongs to the member instead of a channel. */
  readonly isGlobalApp: boolean;
}
