import type { ServiceOf } from '#core/container/service-id.ts';
import type { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import type { Message } from '../../cache/records.ts';
import type { FriendRecommendation } from '../../state/friend-recommendations-state.ts';
import type { SendingImage } from '../../state/sending-images-state.ts';
import type { SendingMessage } from '../../state/sending-message.ts';

/** Friend requests stand where they came in. */
type ConversationFriendRequest = ServiceOf<typeof $FriendRequestsService>['friendRequestsForConversation'][number];

/** Room above a row. It belongs to the row, so that a new message changes none but its own. */
export type RowGap = 'none' | 2 | 'tiny' | 'small' | 'base';

interface Item<TType extends string> {
  readonly type: TType;
  readonly uniqueKey: string;
  readonly gap: RowGap;
}

export interface TimeDividerItem extends Item<'timeDivider'> {
  readonly time: string;
}

export type UnreadDividerItem = Item<'unreadDivider'>;

/** A message, or one on its way: both are drawn by the same row, which stays when the service confirms the message. */
export interface MessageItem extends Item<'message'> {
  readonly message: Message | SendingMessage;
  readonly isOwn: boolean;
  /** The first of several that one member has written in a row. */
  readonly isFirstOfGroup: boolean;
}

export interface SendingImageItem extends Item<'sendingImage'> {
  readonly sendingImage: SendingImage;
  readonly hasArrow: boolean;
}

export interface RetryMessageItem extends Item<'retryMessage'> {
  retry(): void;
}

export interface FriendRecommendationItem extends Item<'friendRecommendation'> {
  readonly recommendation: FriendRecommendation;
  readonly isNewestMessage: boolean;
}

export interface ReceivedFriendRequestItem extends Item<'receivedFriendRequest'> {
  readonly request: ConversationFriendRequest;
}

export interface MentorSystemHintItem extends Item<'mentorSystemHint'> {
  readonly hasNoMessages: boolean;
}

/** What can stand in a conversation. */
export type HistoryItem =
  | TimeDividerItem
  | UnreadDividerItem
  | MessageItem
  | SendingImageItem
  | RetryMessageItem
  | FriendRecommendationItem
  | ReceivedFriendRequestItem
  | MentorSystemHintItem;

export const isSending = (message: Message | SendingMessage): message is SendingMessage => 'retry' in message;
