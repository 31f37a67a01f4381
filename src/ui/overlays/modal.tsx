import { type ComponentProps, type CSSProperties, type ReactNode, use } from 'react';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconClose } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { FramedImage } from '#ui/media/framed-image.tsx';
import { Text } from '#ui/text/text.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { DialogBox } from './dialog-box.tsx';
import { ModalButtons, type ModalButtonsProps } from './modal-buttons.tsx';
import { ModalContentWrapper } from './modal-content-wrapper.tsx';
import { usePressOutside } from './press-outside.ts';
import { HeadlineIdContext, useDialog } from './use-dialog.ts';

interface ModalWrapperProps {
  /** Called when the member presses outside the dialog or presses Escape. */
  cancelModal?: () => void;
  fillHeight?: boolean;
  maxHeight?: number | string;
  maxWidth?: number | string;
  disablePadding?: boolean;
  testId?: string;
  children: ReactNode;
}

/** Dims its positioned parent and centres a dialog on it. */
export function ModalWrapper({
  cancelModal,
  fillHeight,
  disablePadding,
  testId,
  children,
  ...size
}: ModalWrapperProps) {
  const { maxHeight = fillHeight ? '100%' : '82%', maxWidth = 520 } = size;
  const { headlineId, dialogProps } = useDialog(cancelModal);
  return (
    <HeadlineIdContext value={headlineId}>
      <FlexCol
        className="Mur-FadingView"
        style={{ '--duration': '0.25s' } as CSSProperties}
        position="absolute"
        inset={0}
        zIndex={ZIndexLayer.MODAL}
        bg="backgroundScrim"
        data-test-id={testId}
        {...usePressOutside(cancelModal)}
      >
        <FlexCol
          position="absolute"
          insetY={disablePadding ? 0 : '7%'}
          insetX={disablePadding ? 0 : '4%'}
          justifyContent="center"
        >
          <Flex
            position="relative"
            flex={fillHeight ? '1 1 100%' : '0 1 auto'}
            minHeight={0}
            maxHeight={maxHeight}
            justifyContent="center"
          >
            <FlexCol
              {...dialogProps}
              onPress={keepPressInside}
              position="relative"
              flex="1 1 100%"
              minSize={0}
              maxWidth={maxWidth}
              justifyContent="center"
            >
              {children}
            </FlexCol>
          </Flex>
        </FlexCol>
      </FlexCol>
    </HeadlineIdContext>
  );
}

/** Keeps presses on the dialog from closing it. The empty area above and below its body counts as outside. */
function keepPressInside({ originalEvent, stopPropagation }: PressEvent): void {
  if (originalEvent.target !== originalEvent.currentTarget) stopPropagation();
}

export function ModalBody({ fillHeight, children }: { fillHeight?: boolean; children: ReactNode }) {
  return (
    <DialogBox flex={fillHeight ? '1 1 auto' : '0 1 auto'} minSize={0}>
      {children}
    </DialogBox>
  );
}

interface ModalHeaderProps {
  headline?: string;
  pictureProps?: ComponentProps<typeof FramedImage>;
  alignCenter?: boolean;
  closeModal?: () => void;
}

export function ModalHeader({ headline, pictureProps, alignCenter, closeModal }: ModalHeaderProps) {
  const closeLabel = useAriaLabel('close');
  const roomForIcon = closeModal ? 'xxlarge' : undefined;
  return (
    <FlexCol flexShrink={0} alignItems={alignCenter ? 'center' : undefined} data-test-id="modal-header">
      <Spacer size="xlarge" />
      {pictureProps && (
        <>
          <FramedImage {...pictureProps} />
          <Spacer size="base" />
        </>
      )}
      <Flex position="relative" width="full" minHeight={48}>
        <Flex
          flex={1}
          justifyContent={alignCenter ? 'center' : 'flex-start'}
          pl={alignCenter ? roomForIcon : undefined}
          pr={roomForIcon}
        >
          <Text
            id={use(HeadlineIdContext)}
            type="title"
            heading={1}
            mt="tiny"
            textAlign={alignCenter ? 'center' : undefined}
            style={{ overflowWrap: 'anywhere' }}
          >
            {headline}
          </Text>
        </Flex>
        {closeModal && (
          <FlexCol position="absolute" right={0} top={-8}>
            <IconClose size="large" onPress={closeModal} ariaLabel={closeLabel} />
          </FlexCol>
        )}
      </Flex>
      <Spacer size="small" />
    </FlexCol>
  );
}

interface ModalContentProps extends ModalHeaderProps {
  /** Leaves out the header, for windows without room for one. */
  tinyScreen?: boolean;
  background?: BoxProps;
  children: ReactNode;
}

/** The header of a dialog and its scrollable content. */
export function ModalContent({ tinyScreen, background, children, ...header }: ModalContentProps) {
  return (
    <FlexCol flex="0 1 auto" minSize={0} {...background}>
      {tinyScreen ? (
        <Spacer size="large" />
      ) : (
        <FlexCol px="large" flexShrink={0}>
          <ModalHeader {...header} />
        </FlexCol>
      )}
      <ModalContentWrapper alignCenter={header.alignCenter}>{children}</ModalContentWrapper>
    </FlexCol>
  );
}

export interface ModalDialogProps
  extends ModalContentProps,
    ModalButtonsProps,
    Pick<ModalWrapperProps, 'cancelModal' | 'disablePadding' | 'maxHeight' | 'maxWidth' | 'testId'> {}

/** The standard dialog with a title, content and one or two buttons. */
export function ModalDialog(props: ModalDialogProps) {
  const { cancelModal, disablePadding, maxHeight, maxWidth, testId, ...inside } = props;
  const { noAutofocus, primaryButton, secondaryButton, buttonsBackground, ...content } = inside;
  return (
    <ModalWrapper {...{ cancelModal, disablePadding, maxHeight, maxWidth, testId }}>
      <ModalBody>
        <ModalContent {...content} />
        <LineDivider />
        <ModalButtons {...{ noAutofocus, primaryButton, secondaryButton, buttonsBackground }} />
      </ModalBody>
    </ModalWrapper>
  );
}
