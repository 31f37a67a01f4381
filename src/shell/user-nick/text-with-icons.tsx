import type { MouseEvent, ReactNode } from 'react';
import { Text, type TextProps } from '#ui/text/text.tsx';
import './text-with-icons.css';

interface TextWithIconsProps extends Pick<TextProps, 'type' | 'state' | 'bold'> {
  text: string;
  /** Then a press on the text doesn't reach the row around it. */
  onTextPress?: () => void;
  /** The icons. */
  children?: ReactNode;
}

/** One line in the free width of its row. A long text is cut off; the icons behind it always show. */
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
