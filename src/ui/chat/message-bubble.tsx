import type { ReactNode } from 'react';
import { Box } from '#ui/layout/box.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import './message-bubble.css';

export type MessageAlign = 'left' | 'right';

interface MessageBubbleProps {
  /** The side on which the sender's messages stand. */
  align?: MessageAlign;
  color?: Color;
  shadow?: boolean;
  noPadding?: boolean;
  /** Shows an arrow that points to the sender. */
  hasArrow?: boolean;
  /** Empty space on the side opposite the sender, in px. */
  additionalMargin?: number;
  children?: ReactNode;
}

export function MessageBubble(props: MessageBubbleProps) {
  const { align = 'left', color = 'rgba(0, 0, 0, 0.42)', shadow, noPadding, hasArrow, additionalMargin } = props;
  const looks = `${shadow ? ' hasShadow' : ''}${noPadding ? ' noPadding' : ''}${hasArrow ? ' hasArrow' : ''}`;
  return (
    <div className={`Mur-BubbleRow ${align}`}>
      <Box
        className={`Mur-Bubble${looks}`}
        bg={color}
        shadow={shadow ? 'Shadow1' : undefined}
        ml={align === 'right' ? additionalMargin : undefined}
        mr={align === 'left' ? additionalMargin : undefined}
      >
        {props.children}
      </Box>
    </div>
  );
}
