import { defineOperation } from '../client/graphql-operation.ts';
import {
  AdFreeAcquiredDocument,
  AuthAsTolvarUrlDocument,
  CreateDeviceTokenDocument,
  CurrentServerTimeDocument,
  EvergreenDataChangedDocument,
  GetFeatureFlagsDocument,
  IpDetectionUrlDocument,
  PhotoVerifyUrlDocument,
  RefreshSessionTokenDocument,
  SendSlashCommandDocument,
  UserIsAdFreeDocument,
} from './session.generated.ts';

export const createDeviceToken = defineOperation(CreateDeviceTokenDocument, ['login', 'createDeviceToken']);
export const refreshSessionToken = defineOperation(RefreshSessionTokenDocument, ['login', 'refreshSession']);
export const currentServerTime = defineOperation(CurrentServerTimeDocument, ['currentTime']);
export const evergreenDataChanged = defineOperation(EvergreenDataChangedDocument, ['userChanged']);
export const userIsAdFree = defineOperation(UserIsAdFreeDocument, ['user', 'currentUser']);
export const adFreeAcquired = defineOperation(AdFreeAcquiredDocument, ['isAdFreeChanged']);
export const sendSlashCommand = defineOperation(SendSlashCommandDocument, ['apps', 'sendSlashCommand']);
export const authAsTolvarUrl = defineOperation(AuthAsTolvarUrlDocument, ['user', 'photoAuthenticatedAsTolvarUrl']);
export const photoVerifyUrl = defineOperation(PhotoVerifyUrlDocument, ['user', 'photoVerifyUrl']);
export const ipDetectionUrl = defineOperation(IpDetectionUrlDocument, ['user', 'ipDetectionUrl']);
export const getFeatureFlags = defineOperation(GetFeatureFlagsDocument, ['featureFlags', 'enabledFlags']);
