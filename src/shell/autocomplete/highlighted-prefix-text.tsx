import { limitMarks } from '#core/formatted-text/limit-marks.ts';
import { Text } from '#ui/text/text.tsx';

interface HighlightedPrefixTextProps {
  text: string;
  /** The typed text. The same number of letters at the beginning is shown in bold. */
  highlightedPrefix?: string;
}

export function HighlightedPrefixText({ text, highlightedPrefix = '' }: HighlightedPrefixTextProps) {
  const { length } = highlightedPrefix;
  const shown = limitMarks(text);
  return (
    <Text numberOfLines={1}>
      <b>{shown.slice(0, length)}</b>
      <span>{shown.slice(length)}</span>
    </Text>
  );
}
