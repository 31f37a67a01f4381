import type { ReactNode } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';

interface MurvelStripProps {
  color: Color | undefined;
  /** The strip's position relative to the balance. */
  location: 'top' | 'bottom';
  /** In px; by default wide enough for the text. */
  minWidth?: number | undefined;
  children: ReactNode;
}

/** A coloured strip attached to the balance that shows news about it. */
export function MurvelStrip({ color, location, minWidth = 110, children }: MurvelStripProps) {
  const theme = useTheme();
  return (
    <div
      className={`MurvelStrip ${location} ${useContentClass(color)}`}
      style={{ minWidth, background: color && resolveColor(color, theme) }}
    >
      {children}
    </div>
  );
}
