import { defineOperation } from '../client/graphql-operation.ts';
import {
  AppEventsDocument,
  RevertSilenceAppDocument,
  SendAppControlPlaneEventDocument,
  SendAppDataEventDocument,
  SilenceAppDocument,
} from './apps.generated.ts';

export const appEvents = defineOperation(AppEventsDocument, ['appEvent']);
export const sendAppDataEvent = defineOperation(SendAppDataEventDocument, ['apps', 'sendAppDataEvent', 'unused']);
export const sendAppControlPlaneEvent = defineOperation(SendAppControlPlaneEventDocument, [
  'apps',
  'sendAppEvent',
  'unused',
]);
export const silenceApp = defineOperation(SilenceAppDocument, ['apps', 'sendSilenceCommand']);
export const revertSilenceApp = defineOperation(RevertSilenceAppDocument, ['apps', 'sendRevertSilenceCommand']);
