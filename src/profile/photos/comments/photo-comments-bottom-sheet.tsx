import { useLayoutEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { IconClose } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { Text } from '#ui/text/text.tsx';
import { animate } from '#ui/transitions/animate.ts';
import type { AlbumDetailPhoto } from '../album-info.ts';
import { PhotoCommentComposer } from './photo-comment-composer.tsx';
import { PhotoCommentsList } from './photo-comments-list.tsx';
import type { PhotoComments } from './use-photo-comments.ts';
import './photo-comments-bottom-sheet.css';

const photoCommentsSheetHeight = 280;

/** The share of its height by which the sheet has to be pulled down to close. */
const CLOSING_SHARE = 0.3;

const texts = defineTexts({ comments: { id: 'album.details.comments', de: 'Fotokommentare', en: 'Photo comments' } });

interface PhotoCommentsBottomSheetProps {
  photo: AlbumDetailPhoto;
  state: PhotoComments;
  canComment: boolean | undefined;
  /** Whether the sheet slides in instead of being there from the start. */
  slidesIn: boolean;
  /** Called when the sheet has slid out. */
  onClosed: () => void;
}

/** The comments below the photo on a phone. The sheet can be pulled down by its upper edge. */
export function PhotoCommentsBottomSheet({
  photo,
  state,
  canComment,
  slidesIn,
  onClosed,
}: PhotoCommentsBottomSheetProps) {
  const i18n = useService($I18n);
  const closeLabel = useAriaLabel('close');
  const { sheet, handle, close } = useSheetMotion(slidesIn, onClosed);
  return (
    <Flex className="PhotoCommentsBottomSheet" height={photoCommentsSheetHeight}>
      <KeyboardAvoidance>
        <FlexCol innerRef={sheet} position="relative" flex={1} minWidth={0} bg="contentLightBg" className="sheet">
          <Flex height={48} flexShrink={0} pl="base" alignItems="center" justifyContent="space-between">
            <Text type="body2" state="secondary" bold>
              {i18n.format(texts.comments)}
            </Text>
            <IconClose size="large" ariaLabel={closeLabel} onPress={() => close()} />
          </Flex>
          <LineDivider />
          <Flex position="relative" flex={1} minHeight={0}>
            <PhotoCommentsList photo={photo} state={state} />
          </Flex>
          <PhotoCommentComposer photoId={photo.id} canComment={canComment} onSend={state.send} />
          <div {...handle} className="handle" style={handle.style} />
        </FlexCol>
      </KeyboardAvoidance>
    </Flex>
  );
}

/** Moves the sheet with the finger, and closes it when it was pulled far enough. */
function useSheetMotion(slidesIn: boolean, onClosed: () => void) {
  const sheet = useRef<HTMLDivElement>(null);
  const translate = (distance: number) => `translateY(${Math.max(0, distance)}px)`;
  const place = (distance: number) => {
    sheet.current!.style.transform = translate(distance);
  };
  const slide = (from: number, to: number) => {
    place(to);
    return animate(sheet.current!, [{ transform: translate(from) }, {}], { duration: 200, easing: 'ease-out' });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when it appears
  useLayoutEffect(() => {
    if (slidesIn) slide(photoCommentsSheetHeight, 0);
  }, []);
  const [isClosing, setIsClosing] = useState(false);
  const close = (from = 0) => {
    setIsClosing(true);
    slide(from, photoCommentsSheetHeight).onfinish = onClosed;
  };
  // Comments that have appeared together with the photo also leave together with it.
  useEscape(close, { isOpen: slidesIn && !isClosing });
  const handle = useDragGesture({
    direction: 'vertical',
    onMove: ({ offset }) => place(offset),
    onFinish: ({ dy, offset, isCancel }) => {
      const isPulledAway = !isCancel && dy > CLOSING_SHARE * photoCommentsSheetHeight;
      if (isPulledAway) close(offset);
      else slide(offset, 0);
    },
  });
  return { sheet, handle, close };
}
