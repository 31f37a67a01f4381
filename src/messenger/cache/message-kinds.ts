import type { Message } from './records.ts';

type Content = Message['content'];
type Kind = Content['__typename'];

/** The kinds of messages that members write. Sending one marks the conversation as read. */
const writtenKinds: ReadonlySet<Kind> = new Set([
  'ConversationTextMessageContent',
  'ConversationForwardedMessageContent',
  'ConversationImageMessageContent',
  'ConversationQuotedMessageContent',
  'ConversationSnapMessageContent',
]);

const photoCommentKinds: ReadonlySet<Kind> = new Set([
  'ConversationDeletedPhotoCommentMessageContent',
  'ConversationHiddenPhotoCommentMessageContent',
  'ConversationVisiblePhotoCommentMessageContent',
]);

export const isWritten = ({ content }: Pick<Message, 'content'>): boolean => writtenKinds.has(content.__typename);

export const isPhotoComment = ({ content }: Pick<Message, 'content'>): boolean =>
  photoCommentKinds.has(content.__typename);

export const isSnap = ({ content }: Pick<Message, 'content'>): boolean =>
  content.__typename === 'ConversationSnapMessageContent';

export const isPicture = (message: Pick<Message, 'content'>): boolean =>
  isSnap(message) || message.content.__typename === 'ConversationImageMessageContent';

/** Returns true for a picture whose warning the member hasn't confirmed yet, also if it is quoted or forwarded. */
export function hasUnacceptedPicture(content: Pick<Content, '__typename'>): boolean {
  const { nestedMessage, imageAccepted } = content as Partial<Record<'nestedMessage', { content: Content }>> &
    Partial<Record<'imageAccepted', boolean>>;
  return nestedMessage ? hasUnacceptedPicture(nestedMessage.content) : imageAccepted === false;
}

/**
 * Returns true if a new message increases the unread count. Of the member's own messages, only notices do, such as the
 * one about a transfer of Murvels.
 */
export function countsAsUnread(message: Message, currentUserId: string | undefined): boolean {
  return message.sender.id !== currentUserId || !(isWritten(message) || isPhotoComment(message));
}
