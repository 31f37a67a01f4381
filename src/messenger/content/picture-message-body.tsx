/*
 * Lays out a message that consists of a picture, with the image or snap on top and the footer
 * below. Both kinds get the same props from one object, including the decision whether the picture
 * may be shown.
 */
import { FlexCol } from '#ui/layout/box.tsx';
import type { Message } from '../cache/records.ts';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import { ImageMessageBody } from '../pictures/image-message-body.tsx';
import { MessageImageSize } from '../pictures/message-image-size.ts';
import { useCanShowPictures } from '../pictures/use-can-show-pictures.ts';
import type { SnapContent } from '../snaps/client-snap-state.ts';
import { SnapMessageBody } from '../snaps/snap-message-body.tsx';
import { MessageFooter } from './message-footer.tsx';

type ImageContent = Extract<Message['content'], { __typename: 'ConversationImageMessageContent' }>;

interface PictureMessageBodyProps {
  message: Pick<Message, 'id' | 'timestamp'> & { readonly content: ImageContent | SnapContent };
  sender: { readonly id: string; readonly nick: string } | undefined;
  conversationId: string;
  sentByActiveUser: boolean;
  /**
   * Also true if the caller forces pictures to be shown, so it can be true for a partner's message
   * while `sentByActiveUser` is false.
   */
  areOwnPictures: boolean;
  setLightboxSrc?: SetLightboxSource;
}

/** A picture, or a snap that can only be viewed for some seconds. */
export function PictureMessageBody(props: PictureMessageBodyProps) {
  const { message, sender, conversationId, sentByActiveUser, areOwnPictures, setLightboxSrc } = props;
  const { content } = message;
  // `useCanShowPictures` is called while this object is built, before the choice between snap and
  // image. That way it runs on every render, as React requires of hooks.
  const shared = {
    messageId: message.id,
    conversationId,
    sender,
    setLightboxSrc,
    canShowPictures: useCanShowPictures(sender?.id, areOwnPictures),
    size: MessageImageSize.MESSAGE,
  };
  return (
    <FlexCol width={MessageImageSize.MESSAGE} maxWidth="full" gap="tiny">
      {content.__typename === 'ConversationSnapMessageContent' ? (
        <SnapMessageBody {...shared} content={content} sentByActiveUser={sentByActiveUser} />
      ) : (
        <ImageMessageBody {...shared} content={content} />
      )}
      <MessageFooter message={message} />
    </FlexCol>
  );
}
