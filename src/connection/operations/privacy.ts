import { defineOperation } from '../client/graphql-operation.ts';
import {
  ChangeFriendsPrivacySettingsDocument,
  ChangeNicknameChangeOptionsDocument,
  ChangeNicknameHistoryCheckedDocument,
  GetAdultChannelsShownInLastVisitedDocument,
  GetNSFWSearchEntriesVisibleDocument,
  GetPicoraEnabledDocument,
  OpenAccountDeletionAppDocument,
  PrivacySettingsQueryDocument,
  PrivacySettingsSubscriptionDocument,
  SetPicoraEnabledDocument,
  UpdateAdultChannelsShownInLastVisitedDocument,
  UpdateNsfwSearchEntriesVisibleDocument,
} from './privacy.generated.ts';

export const openAccountDeletionApp = defineOperation(OpenAccountDeletionAppDocument, [
  'user',
  'openAccountDeletionApp',
]);
export const getPicoraEnabled = defineOperation(GetPicoraEnabledDocument, ['picora', 'enabled']);
export const setPicoraEnabled = defineOperation(SetPicoraEnabledDocument, ['picora', 'setPicoraEnabled']);
export const privacySettingsQuery = defineOperation(PrivacySettingsQueryDocument, ['user', 'privacySettings']);
export const privacySettingsSubscription = defineOperation(PrivacySettingsSubscriptionDocument, [
  'privacySettingsChanged',
]);
export const changeFriendsPrivacySettings = defineOperation(ChangeFriendsPrivacySettingsDocument, [
  'user',
  'changeFriendsPrivacyType',
]);
export const changeNicknameHistoryChecked = defineOperation(ChangeNicknameHistoryCheckedDocument, [
  'user',
  'changeNicknameHistoryChecked',
]);
export const changeNicknameChangeOptions = defineOperation(ChangeNicknameChangeOptionsDocument, [
  'user',
  'changeNicknameChangeOptions',
]);
export const getNSFWSearchEntriesVisible = defineOperation(GetNSFWSearchEntriesVisibleDocument, [
  'user',
  'nsfwSearchEntriesVisible',
]);
export const getAdultChannelsShownInLastVisited = defineOperation(GetAdultChannelsShownInLastVisitedDocument, [
  'user',
  'adultChannelsShownInLastVisited',
]);
export const updateNsfwSearchEntriesVisible = defineOperation(UpdateNsfwSearchEntriesVisibleDocument, [
  'user',
  'updateNsfwSearchEntriesVisible',
]);
export const updateAdultChannelsShownInLastVisited = defineOperation(UpdateAdultChannelsShownInLastVisitedDocument, [
  'user',
  'updateAdultChannelsShownInLastVisited',
]);
