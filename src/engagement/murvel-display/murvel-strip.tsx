import type { ReactNode } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useContentClass, useTheme } from '#ui/theme/theme-scope.tsx';

interface MurvelStripProps {
  color: Color | undefined;
  /** Where it stands beside the balance. */
  location: 'top' | 'bottom';
  /** Without it, the strip has room for its words. */
  minWidth?: number | undefined;
  children: ReactNode;
}

/** A coloured strip attached to the balance, for news about it. */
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
