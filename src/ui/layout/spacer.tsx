import type { ComponentProps, CSSProperties } from 'react';
import type { SpacingToken } from '#ui/theme/tokens.ts';

interface SpacerProps extends ComponentProps<'div'> {
  size: Exclude<SpacingToken, 'none'> | 'auto';
}

/** Empty space in a row or column. "auto" fills the available space. */
export function Spacer({ size, style, ...props }: SpacerProps) {
  const isAuto = size === 'auto';
  const sizeStyle = isAuto ? undefined : ({ '--spacer': `var(--spacing-${size})` } as CSSProperties);
  return <div className={isAuto ? 'Mur-Spacer auto' : 'Mur-Spacer'} style={{ ...sizeStyle, ...style }} {...props} />;
}
