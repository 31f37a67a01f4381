import { defineOperation } from '../client/graphql-operation.ts';
import {
  GetPicoraUserDocument,
  MarkAllPicoraMatchesAsSeenDocument,
  matchesDocument,
  picoraEventsDocument,
  picoraStatusDocument,
  picoraVoteDocument,
  removeMatchDocument,
} from './picora.generated.ts';

export const matches = defineOperation(matchesDocument, ['picora', 'matches']);
export const removeMatch = defineOperation(removeMatchDocument, ['picora', 'removeMatchedUser']);
export const markAllPicoraMatchesAsSeen = defineOperation(MarkAllPicoraMatchesAsSeenDocument, [
  'picora',
  'markAllPicoraContactsAsSeen',
]);
export const picoraEvents = defineOperation(picoraEventsDocument, ['picoraEvent']);
export const picoraStatus = defineOperation(picoraStatusDocument, ['picora', 'status']);
export const picoraVote = defineOperation(picoraVoteDocument, ['picora', 'vote']);
export const getPicoraUser = defineOperation(GetPicoraUserDocument, ['picora', 'picoraUser']);
