import { defineOperation } from '../client/graphql-operation.ts';
import {
  ChannelEventsDocument,
  ChannelGroupsByPrefixDocument,
  GetCachedUserDataDocument,
  GetChannelForCurrentSessionDocument,
  GetChannelNameDocument,
  GetProfilePictureByUserIdDocument,
  GetUserForMacroBoxDocument,
  GetUserIsAppBotDocument,
  InitialChannelAutocompleteDocument,
  InitialJoinDocument,
  JoinChannelByGroupIdDocument,
  JoinChannelByIdDocument,
  JoinChannelByNameDocument,
  LeaveChannelDocument,
  SendMessageDocument,
  SystemEventsDocument,
} from './channel.generated.ts';

export const channelGroupsByPrefix = defineOperation(ChannelGroupsByPrefixDocument, ['channel', 'channelGroups']);
export const initialChannelAutocomplete = defineOperation(InitialChannelAutocompleteDocument, [
  'channel',
  'initialAutoCompletionChannelGroups',
]);
export const sendMessage = defineOperation(SendMessageDocument, ['channel', 'sendMessage']);
export const getUserForMacroBox = defineOperation(GetUserForMacroBoxDocument, ['user', 'user']);
export const getCachedUserData = defineOperation(GetCachedUserDataDocument, ['user', 'user']);
export const channelEvents = defineOperation(ChannelEventsDocument, ['channelEvent']);
export const getChannelName = defineOperation(GetChannelNameDocument, ['channel', 'channel']);
export const getChannelForCurrentSession = defineOperation(GetChannelForCurrentSessionDocument, [
  'channel',
  'channelForCurrentSession',
]);
export const joinChannelById = defineOperation(JoinChannelByIdDocument, ['channel', 'joinById']);
export const initialJoin = defineOperation(InitialJoinDocument, ['channel', 'initialJoin']);
export const joinChannelByGroupId = defineOperation(JoinChannelByGroupIdDocument, ['channel', 'joinByGroupId']);
export const joinChannelByName = defineOperation(JoinChannelByNameDocument, ['channel', 'joinByName']);
export const leaveChannel = defineOperation(LeaveChannelDocument, ['channel', 'leave']);
export const getProfilePictureByUserId = defineOperation(GetProfilePictureByUserIdDocument, ['user', 'user']);
export const getUserIsAppBot = defineOperation(GetUserIsAppBotDocument, ['user', 'user']);
export const systemEvents = defineOperation(SystemEventsDocument, ['systemEvent']);
