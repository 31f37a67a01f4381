import { defineOperation } from '../client/graphql-operation.ts';
import {
  ClientSettingsSubscriptionDocument,
  ContactFilterSettingsSubscriptionDocument,
  DisableFriendNotificationDocument,
  DisableSensitiveContentWarningDocument,
  DisableTanSystemDocument,
  DisableWatchlistNotificationDocument,
  EnableFriendNotificationDocument,
  EnableSensitiveContentWarningDocument,
  EnableTanSystemDocument,
  EnableWatchlistNotificationDocument,
  GetClientSettingsDocument,
  GetContactFilterSettingsDocument,
  GetNotificationSettingsDocument,
  GetTanSystemStatusDocument,
  NotificationSettingsSubscriptionDocument,
  TanSystemSubscriptionDocument,
  UpdateClientSettingsDocument,
  UpdateContactFilterSettingsDocument,
  UpdateFriendNotificationEnabledStatusDocument,
  UpdateTanSystemStatusDocument,
  UpdateWatchlistNotificationEnabledStatusDocument,
  VerifiedDataSubscriptionDocument,
} from './settings.generated.ts';

export const getClientSettings = defineOperation(GetClientSettingsDocument, ['clientSettings', 'settings']);
export const updateClientSettings = defineOperation(UpdateClientSettingsDocument, ['clientSettings', 'updateSettings']);
export const clientSettingsSubscription = defineOperation(ClientSettingsSubscriptionDocument, ['clientSettingsEvent']);
export const getContactFilterSettings = defineOperation(GetContactFilterSettingsDocument, [
  'messenger',
  'contactFilterSettings',
]);
export const contactFilterSettingsSubscription = defineOperation(ContactFilterSettingsSubscriptionDocument, [
  'contactFilterSettingsEvent',
]);
export const updateContactFilterSettings = defineOperation(UpdateContactFilterSettingsDocument, [
  'messenger',
  'editContactFilterSettings',
]);
export const getNotificationSettings = defineOperation(GetNotificationSettingsDocument, ['notificationSettings']);
export const notificationSettingsSubscription = defineOperation(NotificationSettingsSubscriptionDocument, [
  'notificationSettingsEvent',
]);
export const enableFriendNotification = defineOperation(EnableFriendNotificationDocument, [
  'notificationSettings',
  'enableFriendNotification',
]);
export const disableFriendNotification = defineOperation(DisableFriendNotificationDocument, [
  'notificationSettings',
  'disableFriendNotification',
]);
export const updateFriendNotificationEnabledStatus = defineOperation(UpdateFriendNotificationEnabledStatusDocument, [
  'notificationSettings',
  'updateFriendNotificationEnabledStatus',
]);
export const enableWatchlistNotification = defineOperation(EnableWatchlistNotificationDocument, [
  'notificationSettings',
  'enableWatchlistNotification',
]);
export const disableWatchlistNotification = defineOperation(DisableWatchlistNotificationDocument, [
  'notificationSettings',
  'disableWatchlistNotification',
]);
export const updateWatchlistNotificationEnabledStatus = defineOperation(
  UpdateWatchlistNotificationEnabledStatusDocument,
  ['notificationSettings', 'updateWatchlistNotificationEnabledStatus'],
);
export const enableSensitiveContentWarning = defineOperation(EnableSensitiveContentWarningDocument, [
  'notificationSettings',
  'enableSensitiveContentWarning',
]);
export const disableSensitiveContentWarning = defineOperation(DisableSensitiveContentWarningDocument, [
  'notificationSettings',
  'disableSensitiveContentWarning',
]);
export const getTanSystemStatus = defineOperation(GetTanSystemStatusDocument, ['tan', 'status']);
export const tanSystemSubscription = defineOperation(TanSystemSubscriptionDocument, ['tanStatusChanged']);
export const verifiedDataSubscription = defineOperation(VerifiedDataSubscriptionDocument, ['userChanged']);
export const enableTanSystem = defineOperation(EnableTanSystemDocument, ['tan', 'enableTan']);
export const disableTanSystem = defineOperation(DisableTanSystemDocument, ['tan', 'disableTan']);
export const updateTanSystemStatus = defineOperation(UpdateTanSystemStatusDocument, ['tan', 'updateTanEnabledStatus']);
