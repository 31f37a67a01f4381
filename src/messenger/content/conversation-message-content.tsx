/*
 * Picks the component that draws a message by the `__typename` of its content, and hands it the
 * props it needs. Text, quoted and forwarded messages get the link style, while photo comments get
 * the ids for their actions. The component holds no state and calls no hooks, so the switch can
 * return directly from its cases.
 */
import type { Message } from '../cache/records.ts';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import type { ConversationMessageContentProps } from '../service-ids.ts';
import { NestedMessageBody } from './nested-message-body.tsx';
import type { LinkLooks } from './original-message.tsx';
import { PhotoCommentMessageBody } from './photo-comment/photo-comment-message-body.tsx';
import { PictureMessageBody } from './picture-message-body.tsx';
import { TextMessageBody } from './text-message-body.tsx';

interface ContentProps extends Omit<ConversationMessageContentProps, 'message'>, LinkLooks {
  message: Pick<Message, 'id' | 'timestamp' | 'content'>;
  /** Opens pictures. Without it they can't be opened. */
  setLightboxSrc?: SetLightboxSource;
  /** Shows pictures without the member's permission for their sender. */
  forceShowImages?: boolean;
  addPadding?: boolean;
}

const accent = () => 'accent' as const;
/** For the member's own messages. Their bubble is too dark for the accent colour. */
const lightPurple = () => 'purple-200' as const;

/** The content of a message. Renders nothing for the service's notices, which are shown as cards. */
export function ConversationMessageContent(props: ContentProps) {
  const { message, conversationId, sentByActiveUser, receiverId, setLightboxSrc, forceShowImages, ...others } = props;
  const { id, timestamp, content } = message;
  // `others` is spread last, so a `getHighlightedLinkColor` from the caller replaces the default
  // chosen here. Passing the prop explicitly as undefined replaces it too.
  const text = { getHighlightedLinkColor: sentByActiveUser ? lightPurple : accent, ...others };
  const { sender, getHighlightedLinkColor, forceBoldLinks } = text;
  // Folds both reasons to show a picture into one flag. Nested messages get the two values
  // separately, because there `sentByActiveUser` alone doesn't settle whose picture it is.
  const areOwnPictures = sentByActiveUser || Boolean(forceShowImages);
  switch (content.__typename) {
    case 'ConversationTextMessageContent':
      return <TextMessageBody {...text} message={{ timestamp, content }} />;
    case 'ConversationQuotedMessageContent':
    case 'ConversationForwardedMessageContent':
      return (
        <NestedMessageBody
          {...{ sender, receiverId, conversationId, sentByActiveUser, forceShowImages, setLightboxSrc }}
          {...{ getHighlightedLinkColor, forceBoldLinks }}
          message={{ id, timestamp, content }}
        />
      );
    case 'ConversationImageMessageContent':
    case 'ConversationSnapMessageContent':
      return (
        <PictureMessageBody
          {...{ sender, conversationId, sentByActiveUser, areOwnPictures, setLightboxSrc }}
          message={{ id, timestamp, content }}
        />
      );
    // A comment is sent to the member whose photo it is about, so the receiver of the message is
    // passed on as the photo's owner.
    case 'ConversationDeletedPhotoCommentMessageContent':
    case 'ConversationHiddenPhotoCommentMessageContent':
    case 'ConversationVisiblePhotoCommentMessageContent':
      return (
        <PhotoCommentMessageBody
          {...{ content, conversationId, sender, sentByActiveUser }}
          messageId={id}
          ownerId={receiverId}
        />
      );
    default:
      return null;
  }
}
