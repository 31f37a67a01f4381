import { SpinningButton } from '#ui/controls/buttons/spinning-button.tsx';
import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { Spacer } from '#ui/layout/spacer.tsx';

interface ModalButtonConfig {
  text: string;
  onClick: () => void;
  spinning?: boolean;
  disabled?: boolean;
}

export interface ModalButtonsProps {
  /** The width in pixels counts only while it stands alone. */
  primaryButton: ModalButtonConfig & { width?: number; minWidth?: number };
  secondaryButton?: ModalButtonConfig;
  buttonsBackground?: BoxProps;
  /** Otherwise the primary button has the focus as the dialog opens. */
  noAutofocus?: boolean;
}

export function ModalButtons({ primaryButton, secondaryButton, buttonsBackground, noAutofocus }: ModalButtonsProps) {
  const { width, minWidth, ...primary } = primaryButton;
  return (
    <Flex
      flexShrink={0}
      bg="dialogBoxFooterBg"
      py="base"
      px="large"
      alignItems="center"
      justifyContent={secondaryButton ? undefined : 'center'}
      {...buttonsBackground}
    >
      {secondaryButton && (
        <>
          <SpinningButton {...secondaryButton} kind="ghost" fluid testId="modal-secondary-button" />
          <Spacer size="minor" />
        </>
      )}
      <SpinningButton
        {...primary}
        fluid={Boolean(secondaryButton || width)}
        style={{ minWidth, maxWidth: secondaryButton ? undefined : width }}
        autoFocus={!noAutofocus}
        testId="modal-primary-button"
      />
    </Flex>
  );
}
