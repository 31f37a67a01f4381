/*
 * Shows a fixed picture and a translated message with a retry button, and a close button if there
 * is a handler for it. It keeps no state: both buttons only call the parent, which decides when
 * the notice goes away.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import errorPicture from '#ui/pictures/error.svg';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  text: {
    id: 'failure-notice.text',
    de: 'Das lässt sich gerade nicht anzeigen.',
    en: "This can't be shown right now.",
  },
  retry: { id: 'failure-notice.retry', de: 'Erneut versuchen', en: 'Try again' },
  close: { id: 'failure-notice.close', de: 'Schließen', en: 'Close' },
});

interface FailureNoticeProps {
  /**
   * The notice stays as it is after a press, so the parent has to render something else once it
   * tries again.
   */
  onRetry: () => void;
  /** Adds a close button, for places that the member can't leave in another way. */
  onClose?: () => void;
}

/** Shown in place of content that couldn't be loaded, with a retry button. */
export function FailureNotice({ onRetry, onClose }: FailureNoticeProps) {
  const i18n = useService($I18n);
  // `minHeight={0}` lets the notice shrink below the height of its content inside a flex column.
  // The alert role makes screen readers announce it when it appears.
  return (
    <FlexCol flex={1} minHeight={0} width="full" bg="contentBg" p="large" placeItems="center" ariaRole="alert">
      <Image src={errorPicture} width={36} height={32} resizeMode="contain" />
      <Text textAlign="center" my="base">
        {i18n.format(texts.text)}
      </Text>
      <Flex gap="small">
        {onClose && <TextButton kind="ghost" text={i18n.format(texts.close)} onClick={onClose} />}
        <TextButton text={i18n.format(texts.retry)} onClick={onRetry} />
      </Flex>
    </FlexCol>
  );
}
