import type { GraphQLSchema } from 'graphql';
import type { Community } from '../community/community.ts';
import type { Life } from '../life/life.ts';
import type { Documents } from './documents.ts';
import type { Faults } from './faults.ts';
import type { Journal } from './journal.ts';

/** The objects that all request handlers share. */
export interface Service {
  readonly schema: GraphQLSchema;
  readonly documents: Documents;
  readonly faults: Faults;
  readonly journal: Journal;
  /** A known disruption, which the login page shows. */
  notice: { readonly statusText?: string; readonly validUntil?: number };
  /** Replaced with every reset, so read it again each time. */
  readonly community: Community;
  readonly life: Life;
}
