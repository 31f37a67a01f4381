import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { savePicture } from '#core/native/save-picture.ts';
import { $I18n, $NativeShell, $ScreenService } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconGreenCheckMark } from '#ui/icons/green-check-mark-icon.tsx';
import { IconClose, IconDownload } from '#ui/icons/icons.ts';
import { Box, Flex } from '#ui/layout/box.tsx';
import { FramedImage } from '#ui/media/framed-image.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { imagesEvent } from '../../conversation-events.ts';
import { ImagePreviewBar } from './image-preview-bar.tsx';
import type { LightboxSource } from './lightbox-source.ts';

const texts = defineTexts({
  download: { id: 'conversation.lightbox.download', de: 'Bild speichern', en: 'Save picture' },
  downloaded: {
    id: 'conversation.lightbox.download.success.text',
    de: 'Bild erfolgreich heruntergeladen',
    en: 'Image downloaded successfully',
  },
  downloadedSubtext: {
    id: 'conversation.lightbox.download.success.subtext',
    de: 'Es befindet sich jetzt in deiner Gallerie',
    en: 'It is now available in your gallery',
  },
});

interface LightboxProps {
  source: LightboxSource;
  onClose: () => void;
}

/** Darker than other overlays, so that nothing distracts from the picture. */
const lightbox = { background: 'rgba(12, 10, 16, 0.94)' };
const eventNames = { image: 'Image', snap: 'Snap', upload: undefined };

/**
 * Shows a picture full-size above its conversation: a received one, a snap while it is held, or one that is about to be
 * sent.
 */
export const Lightbox = namedObserver<LightboxProps>('Lightbox', ({ source, onClose }) => {
  const { screenWidth } = useService($ScreenService);
  const download = useDownload();
  const closeLabel = useAriaLabel('close');
  const i18n = useService($I18n);
  useTracking(source.type);

  const close = () => {
    if (source.type === 'upload') source.onClose();
    onClose();
  };
  useEscape(close);

  const isNarrow = screenWidth === 'XS' || screenWidth === 'S';
  const imageUrl = source.type === 'snap' ? source.snap.decryptedSnap : source.imageUrl;
  const caption = source.type === 'snap' ? `${source.snap.remainingTime ?? 0} Sek` : undefined;
  return (
    <Box
      position="absolute"
      inset={0}
      zIndex={ZIndexLayer.BELOW_TITLE_BAR}
      bg="backgroundScrim"
      style={lightbox}
      shadow="Shadow4"
      onPress={close}
      data-test-id="lightbox"
    >
      <Flex position="absolute" top={48} bottom={68} insetX={isNarrow ? 0 : 'base'}>
        {imageUrl && <FramedImage source={imageUrl} sizingMode="fit" caption={caption} onClick={() => {}} />}
      </Flex>
      {source.type === 'upload' && (
        <ImagePreviewBar
          sendImage={duration => {
            source.sendImage(duration);
            onClose();
          }}
        />
      )}
      <Flex position="absolute" top={8} right={8} gap="small">
        {source.type === 'image' && (
          <IconDownload
            size="large"
            ariaLabel={i18n.format(texts.download)}
            onPress={() => {
              download(source.imageUrl);
              close();
            }}
          />
        )}
        <IconClose size="large" ariaLabel={closeLabel} onPress={close} />
      </Flex>
    </Box>
  );
});

function useTracking(type: LightboxSource['type']): void {
  useEffect(() => {
    const name = eventNames[type];
    if (!name) return;
    imagesEvent.track(`Images_${name}Opened`);
    return () => imagesEvent.track(`Images_${name}Closed`);
  }, [type]);
}

/**
 * Returns a function that saves a picture. Browsers indicate a download themselves, so only the apps show a snackbar.
 */
function useDownload(): (url: string) => Promise<void> {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const { platform } = useService($NativeShell);
  return async url => {
    try {
      await savePicture(url, `image_${formatDownloadTimestamp(new Date())}.jpg`);
      if (platform === 'web') return;
      snackbars.showSnackbar({
        type: 'imageDownloadSuccess',
        text: i18n.format(texts.downloaded),
        subtext: i18n.format(texts.downloadedSubtext),
        adornment: <IconGreenCheckMark size="large" />,
      });
    } catch (error) {
      console.error('The picture could not be saved', error);
      snackbars.showGenericError();
    }
  };
}

/** Formats a local time like "20240305_071502". */
function formatDownloadTimestamp(date: Date): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('');
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join('');
  return `${day}_${time}`;
}
