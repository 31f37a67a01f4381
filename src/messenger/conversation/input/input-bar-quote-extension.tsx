/*
 * Shows a preview of the message being answered, with its header, text and, if allowed, its
 * picture. A forwarded message is unwrapped first: header, colour and content come from the inner
 * one, whereas the picture permission can depend on the outer sender. Closing runs through
 * QuoteSlideContainer: the button or a pull starts the slide, and clearQuote follows when the
 * animation has finished.
 */
import { useEffect } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconClose } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { Message } from '../../cache/records.ts';
import { NestedMessageHeader, QuotedText } from '../../content/quote.tsx';
import { inputBarEvent } from '../../conversation-events.ts';
import { MessageImageSize } from '../../pictures/message-image-size.ts';
import { useCanShowPictures } from '../../pictures/use-can-show-pictures.ts';
import { QuoteSlideContainer } from './quote-slide-container.tsx';

interface InputBarQuoteExtensionProps {
  quotedMessage: Message;
  indent: boolean;
  clearQuote: () => void;
  onHeightChange: (height: number) => void;
}

/** Returns the message to show. For a forwarded message, that is the one inside it. */
const getShownMessage = (message: Message) =>
  message.content.__typename === 'ConversationForwardedMessageContent' ? message.content.nestedMessage : message;

/** Shows the quoted message above the input. */
export function InputBarQuoteExtension(props: InputBarQuoteExtensionProps) {
  const { quotedMessage, indent, clearQuote, onHeightChange } = props;
  const { currentUser } = useService($UserService);
  const { outgoingMessage, incomingMessage } = useTheme().colors.Messenger;
  // Tracked on mount. The input keys this component by message id, so quoting another message
  // counts again.
  useEffect(() => inputBarEvent.track('Inputbar_QuoteShown'), []);

  const message = getShownMessage(quotedMessage);
  const { content, sender } = message;
  // The permission applies to the member from whom the picture was received, also if somebody else has sent it first.
  const pictureSenderId = quotedMessage.sender.id === currentUser?.id ? sender.id : quotedMessage.sender.id;
  // Say member 1 is logged in. Quoting a message from 5 that forwards a picture of 7 checks 5;
  // quoting member 1's own forward of it checks 7. For a picture that member 1 sent directly, the
  // second argument is true.
  const canShowPictures = useCanShowPictures(pictureSenderId, pictureSenderId === currentUser?.id);
  const picture =
    canShowPictures && content.__typename === 'ConversationImageMessageContent' ? content.image : undefined;
  const closeLabel = useAriaLabel('close');
  // The button calls slideOut, not clearQuote, which would remove the preview without its
  // animation. Of the bottom padding of 22, the margin of -10 lets the input cover 10, leaving 12
  // visible.
  return (
    <QuoteSlideContainer onDone={clearQuote} onHeightChange={onHeightChange}>
      {slideOut => (
        <FlexCol
          position="relative"
          bg={sender.id === currentUser?.id ? outgoingMessage : incomingMessage}
          borderRadius="small"
          shadow="Shadow2"
          mx={indent ? 'base' : undefined}
          px={10}
          pt="small"
          pb={22}
          mb={-10}
          data-test-id="quote-preview"
        >
          <Box pr="xlarge">
            <NestedMessageHeader message={message} />
          </Box>
          <Flex mt="small" gap="small" maxHeight={MessageImageSize.QUOTE_PREVIEW} overflow="auto">
            {picture && <Image src={picture.url} size={MessageImageSize.QUOTE_PREVIEW} borderRadius="tiny" />}
            {'formattedText' in content && <QuotedText formattedText={content.formattedText} />}
          </Flex>
          <Box position="absolute" top={4} right={4}>
            <IconClose size="large" onPress={slideOut} ariaLabel={closeLabel} />
          </Box>
        </FlexCol>
      )}
    </QuoteSlideContainer>
  );
}
