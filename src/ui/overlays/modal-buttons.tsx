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
  /** `width` is in px and only used if there is no secondary button. */
  primaryButton: ModalButtonConfig & { width?: number; minWidth?: number };
  secondaryButton?: ModalButtonConfig;
  buttonsBackground?: BoxProps;
  /** Prevents the primary button from being focused when the dialog opens. */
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
