import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import type { Message } from '../cache/records.ts';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import { ImageMessageBody } from '../pictures/image-message-body.tsx';
import { MessageImageSize } from '../pictures/message-image-size.ts';
import { useCanShowPictures } from '../pictures/use-can-show-pictures.ts';
import { MessageFooter } from './message-footer.tsx';
import { type LinkLooks, OriginalMessage } from './original-message.tsx';
import { NestedMessageHeader, Quote, QuotedText } from './quote.tsx';

type NestingContent = Extract<
  Message['content'],
  { __typename: 'ConversationQuotedMessageContent' | 'ConversationForwardedMessageContent' }
>;

interface NestedMessageBodyProps extends LinkLooks {
  message: Pick<Message, 'id' | 'timestamp'> & { readonly content: NestingContent };
  sender: { readonly id: string; readonly nick: string } | undefined;
  /** The partner, if the message is an own one. */
  receiverId: string;
  conversationId: string;
  sentByActiveUser: boolean;
  /** Shows pictures without the member's permission for their sender. */
  forceShowImages?: boolean;
  setLightboxSrc?: SetLightboxSource;
}

const imageWidth = MessageImageSize.MESSAGE_QUOTED + 18;

/** A message that contains another one: an answer with its quote, or a forwarded message. */
export function NestedMessageBody(props: NestedMessageBodyProps) {
  const { message, sender, receiverId, conversationId, sentByActiveUser, forceShowImages, setLightboxSrc, ...looks } =
    props;
  const { nestedMessage } = message.content;
  /** Whether the member has quoted or forwarded a message by somebody else. */
  const isByOther = sentByActiveUser && nestedMessage?.sender.id !== sender?.id;
  // An own answer leaves out a picture that is hidden in the partner's message.
  const quotesPartner = isByOther && message.content.__typename === 'ConversationQuotedMessageContent';
  // In the partner's messages, the permission applies to the partner, also if somebody else has sent the picture first.
  const pictureSender = isByOther ? nestedMessage?.sender : sender;
  const canShowPictures = useCanShowPictures(
    quotesPartner ? receiverId : pictureSender?.id,
    Boolean(forceShowImages) || (sentByActiveUser && !isByOther),
  );
  if (!nestedMessage) return null;

  const { content } = nestedMessage;
  const isImage = content.__typename === 'ConversationImageMessageContent' && (canShowPictures || !quotesPartner);
  const quotedText = 'formattedText' in content ? content.formattedText : undefined;
  const answer = 'formattedText' in message.content ? FormattedText.read(message.content.formattedText) : undefined;
  return (
    <FlexCol px="tiny" gap="tiny" maxWidth={isImage ? imageWidth : undefined}>
      <NestedMessageHeader message={nestedMessage} isForwarded={!answer} />
      <Quote>
        {isImage && (
          <ImageMessageBody
            {...{ content, conversationId, canShowPictures, setLightboxSrc }}
            sender={pictureSender}
            messageId={message.id}
            size={MessageImageSize.MESSAGE_QUOTED}
          />
        )}
        {isImage && quotedText && <Spacer size="small" />}
        {quotedText && <QuotedText formattedText={quotedText} />}
      </Quote>
      {answer && <OriginalMessage text={answer} {...looks} />}
      <MessageFooter message={message} />
    </FlexCol>
  );
}
