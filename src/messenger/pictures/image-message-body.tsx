/*
 * Decides what stands in the place of a picture message. The checks run in a fixed order: first
 * whether pictures from the sender are allowed, then whether the picture has an address, and last
 * whether its content still needs a warning. Permission thus comes before the warning, and a
 * member who hasn't allowed a known sender sees only that notice.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import type { Message } from '../cache/records.ts';
import type { SetLightboxSource } from '../conversation/lightbox/lightbox-source.ts';
import { ImagePermission } from './image-permission.tsx';
import { SensitiveContentGate } from './sensitive-content-gate.tsx';
import { useLoadedPicture } from './sent-pictures.ts';

const texts = defineTexts({
  picture: { id: 'messenger.picture', de: 'Bild von {nick}', en: 'Picture by {nick}' },
});

type ImageContent = Extract<Message['content'], { __typename: 'ConversationImageMessageContent' }>;

interface ImageMessageBodyProps {
  /**
   * Only these three fields are needed, so a caller can pass them without a whole message content.
   */
  content: Pick<ImageContent, 'image' | 'imageAccepted' | 'sensitiveContentClassification'>;
  messageId: string;
  conversationId: string;
  /** The member whose pictures need to be allowed. */
  sender: { readonly id: string; readonly nick: string } | undefined;
  canShowPictures: boolean;
  size: number;
  setLightboxSrc?: SetLightboxSource;
}

/** A picture, or the notice that covers it. */
export function ImageMessageBody(props: ImageMessageBodyProps) {
  const { content, messageId, conversationId, sender, canShowPictures, size, setLightboxSrc } = props;
  const i18n = useService($I18n);
  const url = content.image?.url;
  // Stays above the early return, since React needs the same hooks to be called on every render.
  const loadedUrl = useLoadedPicture(messageId, url);
  if (!canShowPictures && sender) return <ImagePermission user={sender} size={size} url={url} />;

  // Without an address or a known sender, an empty box of the same height keeps the space. The
  // lightbox gets the message's own address, not the one from useLoadedPicture, and without
  // setLightboxSrc a press has no callback.
  const picture =
    url && sender ? (
      <Box
        height={size}
        maxWidth={size}
        overflow="hidden"
        borderRadius="tiny"
        {...getPressableProps({
          pointerCallback: setLightboxSrc && (() => setLightboxSrc({ type: 'image', imageUrl: url })),
        })}
      >
        <Image src={loadedUrl} alt={i18n.format(texts.picture, { nick: sender.nick })} size="full" loading="lazy" />
      </Box>
    ) : (
      <Box height={size} maxWidth={size} borderRadius="tiny" bg="black-transparent-220" />
    );
  // With no sender, the picture is the empty box from above, so there is nothing to cover.
  if (content.imageAccepted || !sender) return picture;
  return (
    <SensitiveContentGate
      messageId={messageId}
      conversationId={conversationId}
      classification={content.sensitiveContentClassification}
      size={size}
      url={url}
    >
      {picture}
    </SensitiveContentGate>
  );
}
