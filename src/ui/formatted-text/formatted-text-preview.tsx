import { useMemo } from 'react';
import { shortenFormattedText } from '#core/formatted-text/shorten-formatted-text.ts';
import { FormattedTextView, type FormattedTextViewProps } from './formatted-text-view.tsx';

interface FormattedTextPreviewProps extends FormattedTextViewProps {
  /** Without it the text stays whole. */
  maxTextLength?: number;
}

/** A text where it is only mentioned: without bold parts, and with links that rest. */
export function FormattedTextPreview({ text, maxTextLength, ...props }: FormattedTextPreviewProps) {
  const shortened = useMemo(() => shortenFormattedText(text, maxTextLength), [text, maxTextLength]);
  return <FormattedTextView disableBold disableLinks {...props} text={shortened} />;
}
