import type { GraphQLSchema } from 'graphql';
import type { Community } from '../community/community.ts';
import type { Life } from '../life/life.ts';
import type { Documents } from './documents.ts';
import type { Faults } from './faults.ts';
import type { Journal } from './journal.ts';

/** What the doors of the service share. */
export interface Service {
  readonly schema: GraphQLSchema;
  readonly documents: Documents;
  readonly faults: Faults;
  readonly journal: Journal;
  /** A known disturbance, which the login page tells of. */
  notice: { readonly statusText?: string; readonly validUntil?: number };
  /** Another one after every reset: ask for it when it is needed. */
  readonly community: Community;
  readonly life: Life;
}
