import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { MessageBubble } from '#ui/chat/message-bubble.tsx';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { IconClose } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { BlurredBackground } from '#ui/media/blurred-background.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { MessageTime } from '../../content/message-footer.tsx';
import { MessageImageSize } from '../../pictures/message-image-size.ts';
import type { SendingImage } from '../../state/sending-images-state.ts';
import { useConversationContext } from '../conversation-context.ts';

const texts = defineTexts({
  discard: { id: 'messenger.conversation.discard-picture', de: 'Bild nicht senden', en: "Don't send the picture" },
});

interface SendingImageRowProps {
  sendingImage: SendingImage;
  hasArrow: boolean;
}

/** A picture that is being sent, slightly blurred. It can be removed after a failure. */
export function SendingImageRow({ sendingImage, hasArrow }: SendingImageRowProps) {
  const i18n = useService($I18n);
  const { isStackedLayout } = useConversationContext();
  const { outgoingMessage } = useTheme().colors.Messenger;
  return (
    <Box mr={isStackedLayout ? undefined : 'small'} data-test-id="sending-image">
      <MessageBubble align="right" color={outgoingMessage} hasArrow={hasArrow}>
        <FlexCol width={MessageImageSize.MESSAGE} maxWidth="full" gap="tiny">
          <Flex
            position="relative"
            height={MessageImageSize.MESSAGE}
            borderRadius="tiny"
            overflow="hidden"
            placeItems="center"
          >
            <BlurredBackground source={sendingImage.image} blurRadius={8} borderDistance={-20} />
            {sendingImage.canRetry ? (
              <Box position="absolute" top={8} right={8} borderRadius="circle" bg="black-transparent-440">
                <IconClose
                  size="large"
                  color="white"
                  ariaLabel={i18n.format(texts.discard)}
                  onPress={() => sendingImage.discard()}
                />
              </Box>
            ) : (
              <Box position="relative">
                <ActivityIndicator size="medium" />
              </Box>
            )}
          </Flex>
          <Flex justifyContent="flex-end">
            <MessageTime timestamp={sendingImage.timestamp} />
          </Flex>
        </FlexCol>
      </MessageBubble>
    </Box>
  );
}
