import type { ServiceOf } from '#core/container/service-id.ts';
import type { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import type { Message } from '../../cache/records.ts';
import type { FriendRecommendation } from '../../state/friend-recommendations-state.ts';
import type { SendingImage } from '../../state/sending-images-state.ts';
import type { SendingMessage } from '../../state/sending-message.ts';

/** Friend requests are shown at the time when they arrived. */
type ConversationFriendRequest = ServiceOf<typeof $FriendRequestsService>['friendRequestsForConversation'][number];

/** The space above a row. It is part of the row, so that a new message doesn't change the other rows. */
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

/**
 * A message that was sent or is being sent. Both use the same row, which remains when the service confirms the message.
 */
export interface MessageItem extends Item<'message'> {
  readonly message: Message | SendingMessage;
  readonly isOwn: boolean;
  /** True for the first of several consecutive messages from the same member. */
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

/** All kinds of rows in a conversation. */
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
