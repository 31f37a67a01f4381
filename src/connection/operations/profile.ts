import { defineOperation } from '../client/graphql-operation.ts';
import {
  activateProfileVisitorsFeatureDocument,
  EditChildrenEntryDocument,
  EditCountryEntryDocument,
  EditDateEntryDocument,
  EditFreeTextEntryDocument,
  EditProfileEntriesDocument,
  EditRelationshipStatusEntryDocument,
  EditSexualOrientationEntryDocument,
  EditSmokerEntryDocument,
  EditStringListEntryDocument,
  GetUserForProfileDocument,
  GetUserForQuickWhoisDocument,
  MarkProfileSeenAfterFriendshipStartedDocument,
  NotifyProfileVisitedDocument,
  profileVisitorsDocument,
  profileVisitorsEventsDocument,
  SendFriendRequestDocument,
  UserEmailChangedDocument,
  UserFriendStateChangedDocument,
} from './profile.generated.ts';

export const getUserForProfile = defineOperation(GetUserForProfileDocument, []);
export const getUserForQuickWhois = defineOperation(GetUserForQuickWhoisDocument, []);
export const notifyProfileVisited = defineOperation(NotifyProfileVisitedDocument, ['user', 'notifyProfileVisited']);
export const editProfileEntries = defineOperation(EditProfileEntriesDocument, []);
export const editFreeTextEntry = defineOperation(EditFreeTextEntryDocument, [
  'user',
  'editProfileEntryFreeText',
  'errorResult',
]);
export const editStringListEntry = defineOperation(EditStringListEntryDocument, ['user', 'editProfileEntryStringList']);
export const editDateEntry = defineOperation(EditDateEntryDocument, ['user', 'editProfileEntryDate']);
export const editChildrenEntry = defineOperation(EditChildrenEntryDocument, ['user', 'editProfileEntryChildren']);
export const editSmokerEntry = defineOperation(EditSmokerEntryDocument, ['user', 'editProfileEntrySmoker']);
export const editCountryEntry = defineOperation(EditCountryEntryDocument, ['user', 'editProfileEntryCountry']);
export const editRelationshipStatusEntry = defineOperation(EditRelationshipStatusEntryDocument, [
  'user',
  'editProfileEntryRelationshipStatus',
]);
export const editSexualOrientationEntry = defineOperation(EditSexualOrientationEntryDocument, [
  'user',
  'editProfileEntrySexualOrientation',
]);
export const userFriendStateChanged = defineOperation(UserFriendStateChangedDocument, ['userChanged']);
export const userEmailChanged = defineOperation(UserEmailChangedDocument, ['userChanged']);
export const markProfileSeenAfterFriendshipStarted = defineOperation(MarkProfileSeenAfterFriendshipStartedDocument, [
  'user',
  'markProfileSeenAfterFriendshipStarted',
]);
export const sendFriendRequest = defineOperation(SendFriendRequestDocument, ['contacts', 'sendFriendRequest']);
export const profileVisitorsEvents = defineOperation(profileVisitorsEventsDocument, ['profileVisitorsEvent']);
export const profileVisitors = defineOperation(profileVisitorsDocument, ['user', 'profileVisitors']);
export const activateProfileVisitorsFeature = defineOperation(activateProfileVisitorsFeatureDocument, [
  'user',
  'activateProfileVisitorsFeature',
]);
