import type { CSSProperties } from 'react';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';

const presets = { default: 'rgb(229, 229, 229)' };

interface DividerProps {
  colorPreset?: keyof typeof presets;
  /** Overrides `colorPreset`. */
  rawColor?: Color;
  /** Runs along its row or column and fills the free room, instead of separating the neighbours. */
  fluid?: boolean;
  lineStyle?: 'solid' | 'dashed' | 'dotted';
}

const rooms: Record<'parting' | 'fluid', CSSProperties> = {
  parting: { flex: '0 0 1px', alignSelf: 'stretch' },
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
  const room = rooms[fluid ? 'fluid' : 'parting'];
  return <div style={{ minWidth: 1, minHeight: 1, margin: -2, overflow: 'hidden', ...room, ...line }} />;
}
