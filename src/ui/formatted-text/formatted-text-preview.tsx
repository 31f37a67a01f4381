import { useMemo } from 'react';
import { shortenFormattedText } from '#core/formatted-text/shorten-formatted-text.ts';
import { FormattedTextView, type FormattedTextViewProps } from './formatted-text-view.tsx';

interface FormattedTextPreviewProps extends FormattedTextViewProps {
  /** Without a limit the text isn't shortened. */
  maxTextLength?: number;
}

/** A shortened text for previews, without bold parts and with inactive links. */
export function FormattedTextPreview({ text, maxTextLength, ...props }: FormattedTextPreviewProps) {
  const shortened = useMemo(() => shortenFormattedText(text, maxTextLength), [text, maxTextLength]);
  return <FormattedTextView disableBold disableLinks {...props} text={shortened} />;
}
