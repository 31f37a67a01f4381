/*
 * Shows a notice over a blurred picture and asks whether the member wants to receive pictures from
 * the sender. A click on the button is tracked and handed to the messenger image service, which
 * sends the request and reports the outcome in a snackbar. The notice holds no state of its own,
 * so it stays until its parent stops rendering it.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import requestPicture from '#ui/pictures/messenger/picture-request.svg';
import { Text } from '#ui/text/text.tsx';
import { imagesEvent } from '../conversation-events.ts';
import { $MessengerImageService } from '../service-ids.ts';
import { CoveredPicture } from './covered-picture.tsx';

const texts = defineTexts({
  image: { id: 'IMAGE_PERMISSION_PREVIEW_TITLE', de: '{name} sendet dir ein Bild', en: '{name} sends you a picture' },
  snap: {
    id: 'SNAP_PERMISSION_PREVIEW_TITLE',
    de: '{name} sendet dir einen Augenblick',
    en: '{name} sends you a snap',
  },
  question: {
    id: 'IMAGE_PERMISSION_PREVIEW_SUBTITLE',
    de: 'Möchtest du ab sofort Bilder von {name} empfangen?',
    en: 'Would you like to receive pictures from {name}?',
  },
  allow: { id: 'IMAGE_PERMISSION_BUTTON', de: 'Bilder empfangen', en: 'Receive pictures' },
});

interface ImagePermissionProps {
  user: { readonly id: string; readonly nick: string };
  /**
   * Passed on as the largest width and the smallest height, so long text can make the notice
   * taller than wide.
   */
  size: number;
  url?: string | null;
  /**
   * Changes only the title. The question and the button speak of pictures in both cases.
   */
  snap?: boolean;
}

/** Covers a picture until the member allows pictures from its sender. */
export function ImagePermission({ user, size, url, snap }: ImagePermissionProps) {
  const i18n = useService($I18n);
  const images = useService($MessengerImageService);
  const name = user.nick;
  // The event counts the click, not the outcome: it is sent before the request and also when that
  // fails. The promise isn't awaited, because the service shows the error itself.
  const allow = () => {
    imagesEvent.track('Images_PermissenGranted');
    images.allowImages(user);
  };
  return (
    <CoveredPicture size={size} url={url}>
      <FlexCol flex={1} justifyContent="flex-end" alignItems="center" p={30}>
        <Image src={requestPicture} width={72} height={40} resizeMode="contain" />
        <Spacer size="small" />
        <Text type="subtitle" bold>
          {i18n.format(snap ? texts.snap : texts.image, { name })}
        </Text>
        <Spacer size="small" />
        <Text type="body2" state="secondary" bold>
          {i18n.format(texts.question, { name })}
        </Text>
        <Spacer size="base" />
        <TextButton kind="outline" text={i18n.format(texts.allow)} onClick={allow} />
      </FlexCol>
    </CoveredPicture>
  );
}
