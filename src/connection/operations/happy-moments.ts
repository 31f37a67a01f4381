import { defineOperation } from '../client/graphql-operation.ts';
import { happyMomentEventsDocument } from './happy-moments.generated.ts';

export const happyMomentEvents = defineOperation(happyMomentEventsDocument, ['happyMomentEvent']);
