import type { CSSProperties } from 'react';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';

const presets = { default: 'rgb(229, 229, 229)' };

interface DividerProps {
  colorPreset?: keyof typeof presets;
  /** Overrides `colorPreset`. */
  rawColor?: Color;
  /** Fills the available space of its row or column, instead of separating the items beside it. */
  fluid?: boolean;
  lineStyle?: 'solid' | 'dashed' | 'dotted';
}

const sizes: Record<'separating' | 'fluid', CSSProperties> = {
  separating: { flex: '0 0 1px', alignSelf: 'stretch' },
  fluid: { flex: 1, alignSelf: 'center' },
};

/** A thin line in a row or column. */
export function Divider({ colorPreset = 'default', rawColor, fluid, lineStyle = 'solid' }: DividerProps) {
  const color = colorVariable(rawColor ?? presets[colorPreset]);
  const line = {
    solid: { background: color },
    dashed: { border: `1px dashed ${color}` },
    dotted: { border: `2px dotted ${color}` },
  }[lineStyle];
  const size = sizes[fluid ? 'fluid' : 'separating'];
  return <div style={{ minWidth: 1, minHeight: 1, margin: -2, overflow: 'hidden', ...size, ...line }} />;
}
