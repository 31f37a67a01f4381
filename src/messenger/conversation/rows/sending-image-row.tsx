import { MessageBubble } from '#ui/chat/message-bubble.tsx';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { MessageTime } from '../../content/message-footer.tsx';
import { CoveredPicture } from '../../pictures/covered-picture.tsx';
import { MessageImageSize } from '../../pictures/message-image-size.ts';
import type { SendingImage } from '../../state/sending-images-state.ts';
import { useConversationContext } from '../conversation-context.ts';

interface SendingImageRowProps {
  sendingImage: SendingImage;
  hasArrow: boolean;
}

/** A picture on its way, as large as it will be. */
export function SendingImageRow({ sendingImage, hasArrow }: SendingImageRowProps) {
  const { isStackedLayout } = useConversationContext();
  const { outgoingMessage } = useTheme().colors.Messenger;
  return (
    <Box mr={isStackedLayout ? undefined : 'small'} data-test-id="sending-image">
      <MessageBubble align="right" color={outgoingMessage} hasArrow={hasArrow}>
        <FlexCol width={MessageImageSize.MESSAGE} maxWidth="full" gap="tiny">
          <CoveredPicture size={MessageImageSize.MESSAGE} url={sendingImage.image}>
            <Flex flex={1} placeItems="center">
              {!sendingImage.canRetry && <ActivityIndicator size="medium" />}
            </Flex>
          </CoveredPicture>
          <Flex justifyContent="flex-end">
            <MessageTime timestamp={sendingImage.timestamp} />
          </Flex>
        </FlexCol>
      </MessageBubble>
    </Box>
  );
}
