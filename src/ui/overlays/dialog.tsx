/*
 * Builds a modal box from parts that the caller nests in it. Two contexts link the parts without
 * props: one brings the headline's id to the title, the other brings the alignment of the content
 * to its title and body. Closing is only requested through `onClose`; the box stays until the
 * owner sets `open` to false.
 */
import { createContext, type ReactNode, use } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ButtonBar, ButtonBarContainer, ButtonBarContent } from '#ui/layout/button-bar.tsx';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { Image, type ImageProps } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import { usePressOutside } from './press-outside.ts';
import { HeadlineIdContext, useDialog } from './use-dialog.ts';

interface DialogProps {
  open: boolean;
  onClose: () => void;
  /** `Dialog.Content` and `Dialog.Footer` elements. */
  children: ReactNode;
}

/** A small box on top of the page, which stays visible. */
export function Dialog({ open, ...dialog }: DialogProps) {
  // Mounted only while open, so the hooks of `OpenDialog` start afresh each time and clean up when
  // it closes.
  return open && <OpenDialog {...dialog} />;
}

/**
 * The box lies inside the area that closes the dialog when pressed. Without this, a press on a
 * button in the box would bubble up and could count as one outside.
 */
const stop = (event: PressEvent) => event.stopPropagation();

function OpenDialog({ onClose, children }: Omit<DialogProps, 'open'>) {
  // `dialogProps` belong on the box, not on the area around it. The props written after them there
  // take precedence.
  const { headlineId, dialogProps } = useDialog(onClose);
  return (
    <HeadlineIdContext value={headlineId}>
      <ModalBackdrop backgroundStyle="transparent">
        <Flex size="full" p="large" placeItems="center" {...usePressOutside(onClose)}>
          <FlexCol
            {...dialogProps}
            width="full"
            maxWidth={sizes.dialogs.maxWidth}
            maxHeight="full"
            bg="dialogBoxBg"
            borderRadius="base"
            shadow="Shadow2"
            overflow="hidden"
            onPress={stop}
            onPointerDown={stop}
            onPointerUp={stop}
          >
            <ButtonBarContainer shrinkHeight borderBottomRadius="base">
              {children}
            </ButtonBarContainer>
          </FlexCol>
        </Flex>
      </ModalBackdrop>
    </HeadlineIdContext>
  );
}

type Alignment = 'center' | 'start';
/**
 * The default applies to a title or body that is placed outside of `Dialog.Content`.
 */
const AlignmentContext = createContext<Alignment>('center');
const useTextAlign = () => (use(AlignmentContext) === 'center' ? 'center' : undefined);

/**
 * A flex item doesn't normally get lower than its content. The minimum height of 0 allows it, so
 * that long content can leave room for the footer, while the inner column doesn't shrink and its
 * parts keep their height.
 */
function DialogContent({ align = 'center', children }: { align?: Alignment; children: ReactNode }) {
  return (
    <AlignmentContext value={align}>
      <FlexCol px="base" py="large" minHeight={0} maxHeight="full">
        <ButtonBarContent shrinkHeight>
          <FlexCol flexShrink={0} alignItems={align === 'center' ? 'center' : undefined}>
            {children}
          </FlexCol>
        </ButtonBarContent>
      </FlexCol>
    </AlignmentContext>
  );
}

/**
 * The size comes after the spread, so it stays at 50 whatever is passed in.
 */
function DialogIcon(picture: Pick<ImageProps, 'src' | 'alt' | 'resizeMode'>) {
  return (
    <Flex mb="base">
      <Image {...picture} size={50} />
    </Flex>
  );
}

/**
 * Takes its id from the open dialog, so there should be one title in each; a second would repeat
 * the id in the page.
 */
function DialogTitle({ children }: { children: ReactNode }) {
  return (
    <Text id={use(HeadlineIdContext)} type="title" bold heading={1} textAlign={useTextAlign()} mb="large">
      {children}
    </Text>
  );
}

function DialogBody({ children }: { children: ReactNode }) {
  return (
    <Text state="secondary" textAlign={useTextAlign()}>
      {children}
    </Text>
  );
}

function DialogFooter({ children }: { children: ReactNode }) {
  return <ButtonBar bg="dialogBoxFooterBg">{children}</ButtonBar>;
}

// Attached to the component, so that one import brings all parts.
Dialog.Content = DialogContent;
Dialog.Icon = DialogIcon;
Dialog.Title = DialogTitle;
Dialog.Body = DialogBody;
Dialog.Footer = DialogFooter;
