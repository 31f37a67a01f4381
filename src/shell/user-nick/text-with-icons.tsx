import type { MouseEvent, ReactNode } from 'react';
import { Text, type TextProps } from '#ui/text/text.tsx';
import './text-with-icons.css';

interface TextWithIconsProps extends Pick<TextProps, 'type' | 'state' | 'bold' | 'describedBy'> {
  text: string;
  /** If set, a press on the text doesn't reach the row around it. */
  onTextPress?: () => void;
  /** The icons after the text. */
  children?: ReactNode;
}

/** A single line that fills the free width of its row. A long text is truncated, but its icons stay visible. */
export function TextWithIcons({ text, onTextPress, children, ...style }: TextWithIconsProps) {
  const press = (event: MouseEvent) => {
    event.stopPropagation();
    onTextPress?.();
  };
  return (
    <div className="TextWithIcons">
      <Text {...style} numberOfLines={1} onPress={onTextPress && press}>
        {text}
      </Text>
      <div>{children}</div>
    </div>
  );
}
