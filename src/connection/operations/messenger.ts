import { defineOperation } from '../client/graphql-operation.ts';
import {
  AllowImagesDocument,
  ArchiveConversationDocument,
  BlockImagesDocument,
  CanSendImagesChangedDocument,
  CanSendImagesDocument,
  ConversationStarterSuggestionsDocument,
  ConversationWithParticipantsDocument,
  CreateImageUploadUrlDocument,
  DeleteConversationDocument,
  ForwardMessageDocument,
  FriendRecommendationSubscriptionDocument,
  GetConversationDocument,
  GetConversationWithoutMessagesDocument,
  GetPhotoUrlDocument,
  MessengerMarkConversationAsUnreadDocument,
  MessengerMarkConversationsAsReadDocument,
  MessengerOverviewDocument,
  MessengerSendMessageDocument,
  MessengerSubscriptionDocument,
  NicknameChangeReactionSmileysDocument,
  QuoteMessageDocument,
  ReactionSmileysDocument,
  RestoreConversationDocument,
  SendConversationStarterSmileyDocument,
  SendNicknameChangeSmileyReactionDocument,
  SendSmileyReactionDocument,
  SendStopTypingDocument,
  SendTypingDocument,
  ShowSensitiveContentDocument,
  StarMessengerMessageDocument,
  StarredMessagesDocument,
  UnStarMessengerMessageDocument,
} from './messenger.generated.ts';

export const starredMessages = defineOperation(StarredMessagesDocument, ['messenger', 'starredConversationMessages']);
export const messengerOverview = defineOperation(MessengerOverviewDocument, ['messenger', 'conversations']);
export const getConversation = defineOperation(GetConversationDocument, ['messenger', 'conversation']);
export const getConversationWithoutMessages = defineOperation(GetConversationWithoutMessagesDocument, [
  'messenger',
  'conversation',
]);
export const archiveConversation = defineOperation(ArchiveConversationDocument, ['messenger', 'archiveConversation']);
export const deleteConversation = defineOperation(DeleteConversationDocument, ['messenger', 'deleteConversation']);
export const restoreConversation = defineOperation(RestoreConversationDocument, ['messenger', 'restoreConversation']);
export const messengerSendMessage = defineOperation(MessengerSendMessageDocument, ['messenger', 'sendMessage']);
export const forwardMessage = defineOperation(ForwardMessageDocument, ['messenger', 'forwardMessage']);
export const starMessengerMessage = defineOperation(StarMessengerMessageDocument, ['messenger', 'starMessage']);
export const unStarMessengerMessage = defineOperation(UnStarMessengerMessageDocument, ['messenger', 'unstarMessage']);
export const sendTyping = defineOperation(SendTypingDocument, ['messenger', 'notifyTyping']);
export const sendStopTyping = defineOperation(SendStopTypingDocument, ['messenger', 'notifyStopTyping']);
export const conversationWithParticipants = defineOperation(ConversationWithParticipantsDocument, [
  'messenger',
  'conversationWithParticipants',
]);
export const quoteMessage = defineOperation(QuoteMessageDocument, ['messenger', 'quoteMessage']);
export const createImageUploadUrl = defineOperation(CreateImageUploadUrlDocument, [
  'messenger',
  'createImageUploadUrl',
]);
export const showSensitiveContent = defineOperation(ShowSensitiveContentDocument, [
  'messenger',
  'viewedSensitiveContent',
]);
export const getPhotoUrl = defineOperation(GetPhotoUrlDocument, ['user', 'photoUrl']);
export const conversationStarterSuggestions = defineOperation(ConversationStarterSuggestionsDocument, [
  'messenger',
  'conversationStarterSuggestions',
]);
export const sendConversationStarterSmiley = defineOperation(SendConversationStarterSmileyDocument, [
  'messenger',
  'sendConversationStarterSmiley',
]);
export const friendRecommendationSubscription = defineOperation(FriendRecommendationSubscriptionDocument, [
  'friendRecommendationInConversationEvent',
  'conversationId',
]);
export const nicknameChangeReactionSmileys = defineOperation(NicknameChangeReactionSmileysDocument, [
  'messenger',
  'nicknameChangeReactions',
]);
export const sendNicknameChangeSmileyReaction = defineOperation(SendNicknameChangeSmileyReactionDocument, [
  'messenger',
  'sendNicknameChangeReactionSmiley',
]);
export const reactionSmileys = defineOperation(ReactionSmileysDocument, ['smileybox', 'reactionSmileys']);
export const sendSmileyReaction = defineOperation(SendSmileyReactionDocument, ['messenger', 'sendSmileyReaction']);
export const messengerSubscription = defineOperation(MessengerSubscriptionDocument, ['messengerEvent']);
export const canSendImagesChanged = defineOperation(CanSendImagesChangedDocument, ['canSendImagesChanged']);
export const messengerMarkConversationsAsRead = defineOperation(MessengerMarkConversationsAsReadDocument, [
  'messenger',
  'readConversations',
]);
export const messengerMarkConversationAsUnread = defineOperation(MessengerMarkConversationAsUnreadDocument, [
  'messenger',
  'markConversationUnread',
]);
export const allowImages = defineOperation(AllowImagesDocument, ['user', 'allowImages']);
export const blockImages = defineOperation(BlockImagesDocument, ['user', 'blockImages']);
export const canSendImages = defineOperation(CanSendImagesDocument, ['user', 'user']);
