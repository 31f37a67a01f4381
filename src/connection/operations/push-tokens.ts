import { defineOperation } from '../client/graphql-operation.ts';
import { RegisterFirebaseIdDocument, RemoveFirebaseIdDocument } from './push-tokens.generated.ts';

export const registerFirebaseId = defineOperation(RegisterFirebaseIdDocument, [
  'pushnotification',
  'registerFirebaseInstanceId',
  '__typename',
]);
export const removeFirebaseId = defineOperation(RemoveFirebaseIdDocument, [
  'pushnotification',
  'removeFirebaseInstanceId',
  '__typename',
]);
