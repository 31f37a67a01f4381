import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ModalDialog, type ModalDialogProps } from './modal.tsx';

interface TextModalProps extends Omit<ModalDialogProps, 'children'> {
  text: string | FormattedText;
}

/** A dialog that only contains text. */
export function TextModal({ text, primaryButton, ...dialog }: TextModalProps) {
  const textAlign = dialog.alignCenter ? 'center' : undefined;
  return (
    <ModalDialog {...dialog} primaryButton={{ width: 195, ...primaryButton }}>
      {typeof text === 'string' ? (
        <Text textAlign={textAlign}>{text}</Text>
      ) : (
        <FormattedTextView text={text} textProps={{ textAlign }} />
      )}
      <Spacer size="xlarge" />
    </ModalDialog>
  );
}
