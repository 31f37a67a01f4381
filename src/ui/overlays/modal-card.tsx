import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { DialogBox } from './dialog-box.tsx';
import { ModalButtons, type ModalButtonsProps } from './modal-buttons.tsx';
import { ModalContentWrapper } from './modal-content-wrapper.tsx';
import { HeadlineIdContext, useDialogBox } from './use-dialog.ts';

interface ModalCardProps extends ModalButtonsProps {
  background?: BoxProps;
  alignCenter?: boolean;
  children: ReactNode;
}

/** A dialog without a backdrop, for places that dim the page themselves. */
export function ModalCard({ background, alignCenter, children, ...buttons }: ModalCardProps) {
  const { headlineId, dialogProps } = useDialogBox();
  return (
    <HeadlineIdContext value={headlineId}>
      <DialogBox {...dialogProps} flex="0 1 auto" minHeight={0} maxWidth={480} m="large">
        <FlexCol flex="0 1 auto" minSize={0} {...background}>
          <ModalContentWrapper alignCenter={alignCenter}>{children}</ModalContentWrapper>
        </FlexCol>
        <LineDivider />
        <ModalButtons {...buttons} />
      </DialogBox>
    </HeadlineIdContext>
  );
}
