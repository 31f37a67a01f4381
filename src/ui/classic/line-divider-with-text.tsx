import type { CSSProperties } from 'react';
import { Text } from '#ui/text/text.tsx';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import './line-divider-with-text.css';

const presets = { default: 'black-transparent-220', accent: 'accent', attention: 'rgb(236, 132, 64)' };

interface LineDividerWithTextProps {
  text: string;
  lineStyle?: 'solid' | 'dashed' | 'dotted' | 'none';
  colorPreset?: keyof typeof presets;
  /** Takes the place of the preset. */
  rawColor?: Color;
  /** The text in the line's colour, in place of a badge. */
  transparentBadge?: boolean;
  testId?: string;
}

/** A line that says what begins below it. */
export function LineDividerWithText(props: LineDividerWithTextProps) {
  const { text, lineStyle = 'solid', colorPreset = 'default', rawColor, transparentBadge, testId } = props;
  const color = rawColor ?? presets[colorPreset];
  const badgeColor = transparentBadge ? 'transparent' : color;
  return (
    <div
      className={`Mur-LineDividerWithText ${lineStyle}`}
      style={{ '--line-color': colorVariable(color) } as CSSProperties}
      data-test-id={testId}
    >
      <div className={`badge ${useContentClass(badgeColor)}`} style={{ background: colorVariable(badgeColor) }}>
        <Text type="tiny" bold color={transparentBadge ? color : 'white'}>
          {text}
        </Text>
      </div>
    </div>
  );
}
