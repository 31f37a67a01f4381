import { defineOperation } from '../client/graphql-operation.ts';
import {
  ActivateMentorSystemDocument,
  GetMentorStatusDocument,
  MentorEventsDocument,
  UpdateMentorPauseStateDocument,
} from './mentor.generated.ts';

export const mentorEvents = defineOperation(MentorEventsDocument, ['mentorEvent']);
export const getMentorStatus = defineOperation(GetMentorStatusDocument, ['mentor', 'mentorStatus']);
export const activateMentorSystem = defineOperation(ActivateMentorSystemDocument, ['mentor', 'activateMentorSystem']);
export const updateMentorPauseState = defineOperation(UpdateMentorPauseStateDocument, [
  'mentor',
  'changeMentorPauseState',
]);
