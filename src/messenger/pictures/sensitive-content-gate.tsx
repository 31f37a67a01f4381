/*
 * Puts a warning over a blurred picture and renders the picture itself only after the member asks
 * for it. The classification selects the warning text and a label, which names the analytics
 * events for showing the warning and for continuing. The confirmation goes through the messenger
 * image service, and its boolean answer decides whether the cover disappears.
 */
import { type ReactNode, useEffect, useState } from 'react';
import type { SensitiveContentClassification } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import warningPicture from '#ui/pictures/messenger/sensitive.svg';
import { Text } from '#ui/text/text.tsx';
import { imagesEvent } from '../conversation-events.ts';
import { $MessengerImageService } from '../service-ids.ts';
import { CoveredPicture } from './covered-picture.tsx';

const texts = defineTexts({
  title: { id: 'SENSITIVE_CONTENT_TITLE', de: 'Sensibler Inhalt', en: 'Sensitive content' },
  showImage: { id: 'SENSITIVE_CONTENT_IMAGE_BUTTON_TEXT', de: 'Bild anzeigen', en: 'Show image' },
  showSnap: { id: 'SENSITIVE_CONTENT_SNAP_BUTTON_TEXT', de: 'Augenblick anzeigen', en: 'Show snap' },
  eroticImage: {
    id: 'SENSITIVE_CONTENT_EROTIC_IMAGE_TEXT',
    de: 'Achtung! Dieses Bild könnte erotische Darstellungen enthalten.',
    en: 'Danger! This image could contain erotic.',
  },
  eroticSnap: {
    id: 'SENSITIVE_CONTENT_EROTIC_SNAP_TEXT',
    de: 'Achtung! Dieser Augenblick könnte erotische Darstellungen enthalten.',
    en: 'Danger! This snap could contain erotic.',
  },
  violentImage: {
    id: 'SENSITIVE_CONTENT_VIOLENCE_IMAGE_TEXT',
    de: 'Achtung! Dieses Bild könnte gewalttätige Darstellungen enthalten.',
    en: 'Danger! This image could contain violence.',
  },
  violentSnap: {
    id: 'SENSITIVE_CONTENT_VIOLENCE_SNAP_TEXT',
    de: 'Achtung! Dieser Augenblick könnte gewalttätige Darstellungen enthalten.',
    en: 'Danger! This snap could contain violence.',
  },
});

interface Warning {
  readonly text: MessageDescriptor;
  /** The name in analytics. Unknown kinds have none. */
  readonly label?: string;
}

/**
 * Typed as a set of strings, so that a lookup accepts any classification, not only these three.
 * For example, 'racy' on an image gives the label Images_ImageEroticWarning.
 */
const eroticClassifications: ReadonlySet<string> = new Set(['adult', 'medical', 'racy']);

/** Returns the general warning for kinds unknown to this client. */
function warningFor(classification: SensitiveContentClassification, isSnap: boolean): Warning {
  // Becomes part of the event name: violence on a snap gives the label Images_SnapViolenceWarning,
  // tracked as Images_SnapViolenceWarningShown and Images_SnapViolenceWarningContinue.
  const kind = isSnap ? 'Snap' : 'Image';
  if (classification === 'violence') {
    return { text: isSnap ? texts.violentSnap : texts.violentImage, label: `Images_${kind}ViolenceWarning` };
  }
  if (eroticClassifications.has(classification)) {
    return { text: isSnap ? texts.eroticSnap : texts.eroticImage, label: `Images_${kind}EroticWarning` };
  }
  return { text: texts.eroticSnap };
}

interface SensitiveContentGateProps {
  /** The id of the message. For a quoted picture, this is the message that quotes it. */
  messageId: string;
  /**
   * Needed by the service to reload the message in the store after a successful reveal.
   */
  conversationId: string;
  classification: SensitiveContentClassification;
  size: number;
  url?: string | null;
  isSnap?: boolean;
  /** The picture. */
  children: ReactNode;
}

/** Covers a picture with a warning until the member confirms that they want to see it. */
export function SensitiveContentGate(props: SensitiveContentGateProps) {
  const { messageId, conversationId, classification, size, url, isSnap = false, children } = props;
  const i18n = useService($I18n);
  const images = useService($MessengerImageService);
  // Lives only as long as the component. After a remount the cover is back, unless the parent
  // leaves the gate out, as the message body does for an accepted image.
  const [isRevealed, setRevealed] = useState(false);
  const { text, label } = warningFor(classification, isSnap);

  // Runs on mount and when the label changes, so other rerenders don't count again. It stands
  // before the early return because hooks must be called in the same order on every render.
  useEffect(() => {
    if (label) imagesEvent.track(`${label}Shown`);
  }, [label]);

  if (isRevealed) return children;
  // The cover stays during the request. If it fails, the service shows an error and returns false,
  // so the member can press the button again. The Continue event is tracked before the answer and
  // therefore counts failed attempts too.
  const show = async () => {
    if (label) imagesEvent.track(`${label}Continue`);
    setRevealed(await images.showSensitiveContent(messageId, conversationId));
  };
  return (
    <CoveredPicture size={size} url={url}>
      <FlexCol flex={1} justifyContent="center" alignItems="center" px="base">
        <Image src={warningPicture} width={72} height={40} resizeMode="contain" />
        <Spacer size="small" />
        <Text type="subtitle" bold>
          {i18n.format(texts.title)}
        </Text>
        <Spacer size="small" />
        <Text type="body2" state="secondary">
          {i18n.format(text)}
        </Text>
        <Spacer size="base" />
        <TextButton kind="outline" text={i18n.format(isSnap ? texts.showSnap : texts.showImage)} onClick={show} />
      </FlexCol>
    </CoveredPicture>
  );
}
