import { defineOperation } from '../client/graphql-operation.ts';
import {
  BlockDocument,
  GetCurrentUserNickDocument,
  GetUserIdFromNickDocument,
  HasMurvelsPlusChangedDocument,
  IgnoreDocument,
  IgnoreStateChangedDocument,
  IsIgnoringChangedDocument,
  KeepOnlineV2Document,
  MultipleUserOnlineOrChannelUpdatedDocument,
  MultipleUserOnlineUpdatedDocument,
  PrivateIgnoreDocument,
  SetOfflineDocument,
  UnBlockDocument,
  UnIgnoreDocument,
  UnPrivateIgnoreDocument,
  UserIsOnlineDocument,
  UserIsOnlineInChannelDocument,
  UserMurvelDocument,
  UserMurvelUpdatedDocument,
} from './user-data.generated.ts';

export const getCurrentUserNick = defineOperation(GetCurrentUserNickDocument, ['user', 'currentUser']);
export const getUserIdFromNick = defineOperation(GetUserIdFromNickDocument, ['user', 'userFromNick']);
export const privateIgnore = defineOperation(PrivateIgnoreDocument, ['user', 'privateIgnore']);
export const ignore = defineOperation(IgnoreDocument, ['user', 'ignore']);
export const block = defineOperation(BlockDocument, ['user', 'block']);
export const unPrivateIgnore = defineOperation(UnPrivateIgnoreDocument, ['user', 'unPrivateIgnore']);
export const unIgnore = defineOperation(UnIgnoreDocument, ['user', 'unignore']);
export const unBlock = defineOperation(UnBlockDocument, ['user', 'unblock']);
export const ignoreStateChanged = defineOperation(IgnoreStateChangedDocument, ['ignoreStateChanged']);
export const isIgnoringChanged = defineOperation(IsIgnoringChangedDocument, ['isIgnoringChanged']);
export const hasMurvelsPlusChanged = defineOperation(HasMurvelsPlusChangedDocument, ['hasMurvelsPlusChanged']);
export const userIsOnlineInChannel = defineOperation(UserIsOnlineInChannelDocument, ['user', 'user']);
export const multipleUserOnlineOrChannelUpdated = defineOperation(MultipleUserOnlineOrChannelUpdatedDocument, [
  'multipleUserChanged',
]);
export const keepOnlineV2 = defineOperation(KeepOnlineV2Document, ['user', 'keepOnlineV2']);
export const userIsOnline = defineOperation(UserIsOnlineDocument, ['user', 'user']);
export const setOffline = defineOperation(SetOfflineDocument, ['user', 'setOffline']);
export const multipleUserOnlineUpdated = defineOperation(MultipleUserOnlineUpdatedDocument, ['multipleUserChanged']);
export const userMurvel = defineOperation(UserMurvelDocument, ['user', 'user']);
export const userMurvelUpdated = defineOperation(UserMurvelUpdatedDocument, ['userChanged']);
