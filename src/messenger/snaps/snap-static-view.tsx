/*
 * Draws the box that stands in for a snap: a picture with a text for a sent, unreachable or
 * expired one, and an empty tinted box while loading. The caller picks the type, and can pass a
 * handler that adds a retry link below the text.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Image } from '#ui/media/image.tsx';
import sentPicture from '#ui/pictures/messenger/snap-sent.svg';
import unavailablePicture from '#ui/pictures/messenger/snap-unavailable.svg';
import { Text } from '#ui/text/text.tsx';

/**
 * Being out of reach and being over have separate texts, because the first can be temporary and
 * the second is final for the member.
 */
const texts = defineTexts({
  sent: { id: 'SNAP_SENT_MESSAGE', de: 'Dein Augenblick wurde versendet.', en: 'Your snap was sent.' },
  outOfReach: {
    id: 'snap.out-of-reach',
    de: 'Der Augenblick konnte nicht geladen werden.',
    en: "The snap couldn't be loaded.",
  },
  retry: { id: 'snap.retry', de: 'Erneut versuchen', en: 'Try again' },
  unavailable: { id: 'SNAP_UNAVAILABLE', de: 'Dieser Augenblick ist leider vorbei.', en: 'This snap is over.' },
});

/**
 * The keys also define the allowed types of the component, so a new entry here can be used as a
 * type at once. Both failures share a picture and differ in their text.
 */
const views = {
  sent: { picture: sentPicture, width: 45, height: 33, text: texts.sent },
  outOfReach: { picture: unavailablePicture, width: 26, height: 19, text: texts.outOfReach },
  unavailable: { picture: unavailablePicture, width: 26, height: 19, text: texts.unavailable },
};

interface SnapStaticViewProps {
  size: number;
  /**
   * Loading is added by hand, since it has neither picture nor text.
   */
  type: keyof typeof views | 'loading';
  /** Set if the request can be repeated. */
  onRetry?: () => void;
}

/** Replaces a snap that can't be viewed. */
export function SnapStaticView({ size, type, onRetry }: SnapStaticViewProps) {
  const i18n = useService($I18n);
  // Stays undefined while loading, which leaves out the whole content, including a retry link. The
  // box keeps its size, so it doesn't jump when a notice follows.
  const view = type === 'loading' ? undefined : views[type];
  return (
    <FlexCol
      height={size}
      width={size}
      maxWidth="full"
      borderRadius="tiny"
      // only a translucent tint, so that the text colour still suits the bubble
      style={{ background: 'var(--colors-black-transparent-220)' }}
      placeItems="center"
      py={64}
      px={50}
    >
      {view && (
        <>
          <FlexCol size={48} placeItems="center">
            <Image src={view.picture} width={view.width} height={view.height} resizeMode="contain" />
          </FlexCol>
          <Spacer size="small" />
          <Text bold textAlign="center">
            {i18n.format(view.text)}
          </Text>
          {onRetry && (
            <Text state="highlighted" bold onPress={onRetry}>
              {i18n.format(texts.retry)}
            </Text>
          )}
        </>
      )}
    </FlexCol>
  );
}
