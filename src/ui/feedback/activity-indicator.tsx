import type { CSSProperties } from 'react';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import './activity-indicator.css';

interface ActivityIndicatorProps {
  color?: Color;
  size?: 'tiny' | 'small' | 'medium' | 'large';
  /** Delay before the indicator appears, in ms. Avoids a flash when something loads quickly. */
  deferTime?: number;
}

/** Four dots that circle while something loads. */
export function ActivityIndicator({ color = 'white', size = 'large', deferTime = 0 }: ActivityIndicatorProps) {
  const style = { '--dot-color': colorVariable(color), '--defer-time': `${deferTime}ms` } as CSSProperties;
  return (
    <div
      className={`Mur-ActivityIndicator ${size}`}
      style={style}
      role="progressbar"
      aria-label={useAriaLabel('loading')}
    >
      <i />
      <i />
      <i />
      <i />
    </div>
  );
}
