import { Text } from '#ui/text/text.tsx';

interface HighlightedPrefixTextProps {
  text: string;
  /** The typed text. The same number of letters at the beginning is shown in bold. */
  highlightedPrefix?: string;
}

export function HighlightedPrefixText({ text, highlightedPrefix = '' }: HighlightedPrefixTextProps) {
  const { length } = highlightedPrefix;
  return (
    <Text numberOfLines={1}>
      <b>{text.slice(0, length)}</b>
      <span>{text.slice(length)}</span>
    </Text>
  );
}
