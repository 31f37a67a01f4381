import type { Message } from './records.ts';

type Kind = Message['content']['__typename'];

/** Whoever writes has read what stood there. */
const writtenKinds: ReadonlySet<Kind> = new Set([
  'ConversationTextMessageContent',
  'ConversationForwardedMessageContent',
  'ConversationImageMessageContent',
  'ConversationQuotedMessageContent',
  'ConversationSnapMessageContent',
]);

/** A comment on a photo is no news for whoever made it. A notice, such as a Murvel sent, is. */
const commentKinds: ReadonlySet<Kind> = new Set([
  'ConversationDeletedPhotoCommentMessageContent',
  'ConversationHiddenPhotoCommentMessageContent',
  'ConversationVisiblePhotoCommentMessageContent',
]);

export const isWritten = ({ content }: Message): boolean => writtenKinds.has(content.__typename);

/** Whether a new message adds to the number of unread ones. */
export function countsAsUnread(message: Message, currentUserId: string | undefined): boolean {
  if (message.sender.id !== currentUserId) return true;
  return !isWritten(message) && !commentKinds.has(message.content.__typename);
}
