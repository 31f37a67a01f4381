import type { Message } from './records.ts';

type Content = Message['content'];
type Kind = Content['__typename'];

/** Whoever writes has read what stood there. */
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

/** A picture that the member has been warned of, also one that is quoted or forwarded. */
export function hasUnacceptedPicture(content: Pick<Content, '__typename'>): boolean {
  const { nestedMessage, imageAccepted } = content as Partial<Record<'nestedMessage', { content: Content }>> &
    Partial<Record<'imageAccepted', boolean>>;
  return nestedMessage ? hasUnacceptedPicture(nestedMessage.content) : imageAccepted === false;
}

/**
 * Whether a new message adds to the number of unread ones. A comment on a photo is no news for whoever made it; a notice,
 * such as a Murvel sent, is.
 */
export function countsAsUnread(message: Message, currentUserId: string | undefined): boolean {
  return message.sender.id !== currentUserId || !(isWritten(message) || isPhotoComment(message));
}
