/*
 * Renders an empty `div` whose look comes from its class names. A given color is passed on as a
 * CSS variable; without one, no inline style is set.
 */
import type { CSSProperties } from 'react';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';

interface LineDividerProps {
  color?: Color;
  orientation?: 'horizontal' | 'vertical';
  className?: string;
}

export function LineDivider({ color, orientation = 'horizontal', className = '' }: LineDividerProps) {
  const style = color && ({ '--colors-hairlineAtom': colorVariable(color) } as CSSProperties);
  return <div className={`Mur-LineDivider ${orientation} ${className}`.trimEnd()} style={style || undefined} />;
}
