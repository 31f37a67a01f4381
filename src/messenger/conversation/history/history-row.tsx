/*
 * Draws a single conversation row from its item. The item's type picks the component, and messages
 * are divided further into bubbles and cards. The row is memoized on the item object, so it relies
 * on unchanged items being passed as the same object.
 */
import { memo } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { LineDividerWithText } from '#ui/classic/line-divider-with-text.tsx';
import { Box } from '#ui/layout/box.tsx';
import { isPhotoComment, isWritten } from '../../cache/message-kinds.ts';
import {
  FriendRecommendationCard,
  MentorSystemHint,
  ReceivedFriendRequestCard,
  SystemMessageCard,
} from '../late-asides.ts';
import { ChatBubbleRow } from '../rows/chat-bubble-row.tsx';
import { RetryRow } from '../rows/retry-row.tsx';
import { SendingImageRow } from '../rows/sending-image-row.tsx';
import { type HistoryItem, isSending, type MessageItem } from './history-items.ts';

const texts = defineTexts({
  newMessages: { id: 'NEW_MESSAGES_MESSAGE', de: 'NEUE NACHRICHTEN', en: 'NEW MESSAGES' },
});

/**
 * A component of its own because it uses a hook, which must not be called in just one branch of
 * the switch below.
 */
function HistoryUnreadDivider() {
  const i18n = useService($I18n);
  return (
    <LineDividerWithText
      text={i18n.format(texts.newMessages).toUpperCase()}
      colorPreset="accent"
      lineStyle="dashed"
      testId="new-message-divider"
    />
  );
}

/**
 * There is no default case: a type that is added to HistoryItem needs a case here, or its row has
 * a gap but no content.
 */
function drawItem(item: HistoryItem) {
  switch (item.type) {
    case 'message':
      return <MessageRow item={item} />;
    case 'sendingImage':
      return <SendingImageRow sendingImage={item.sendingImage} hasArrow={item.hasArrow} />;
    case 'retryMessage':
      return <RetryRow retry={item.retry} />;
    case 'timeDivider':
      return <LineDividerWithText text={item.time} lineStyle="none" />;
    case 'unreadDivider':
      return <HistoryUnreadDivider />;
    case 'friendRecommendation':
      return <FriendRecommendationCard recommendation={item.recommendation} isNewestMessage={item.isNewestMessage} />;
    case 'receivedFriendRequest':
      return <ReceivedFriendRequestCard request={item.request} />;
    case 'mentorSystemHint':
      return <MentorSystemHint hasNoMessages={item.hasNoMessages} />;
  }
}

/** One row of a conversation, with the space above it. */
export const HistoryRow = memo(function HistoryRow({ item }: { item: HistoryItem }) {
  return <Box pt={item.gap}>{drawItem(item)}</Box>;
});

/** Renders messages written by members in a bubble, and notices from the service as a card. */
function MessageRow({ item }: { item: MessageItem }) {
  const { message, isOwn } = item;
  // The check for sending messages comes first, because the other two look at the kind of a stored
  // message. A message that is still being sent is therefore drawn as a bubble whatever it
  // contains.
  if (isSending(message) || isWritten(message) || isPhotoComment(message)) return <ChatBubbleRow item={item} />;
  return <SystemMessageCard message={message} isOwn={isOwn} />;
}
