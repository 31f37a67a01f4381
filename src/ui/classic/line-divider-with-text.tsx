import type { CSSProperties } from 'react';
import { Text } from '#ui/text/text.tsx';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';
import './line-divider-with-text.css';

/** The default preset has no colour here: the style sheet picks one that suits the surface. */
const presets = { default: undefined, accent: 'accent', attention: 'rgb(236, 132, 64)' };

interface LineDividerWithTextProps {
  text: string;
  lineStyle?: 'solid' | 'dashed' | 'dotted' | 'none';
  colorPreset?: keyof typeof presets;
  /** Overrides `colorPreset`. */
  rawColor?: Color;
  /** Shows the text in the line's colour, without a badge behind it. */
  transparentBadge?: boolean;
  testId?: string;
}

/** A line with a text that says what begins below it. */
export function LineDividerWithText(props: LineDividerWithTextProps) {
  const { text, lineStyle = 'solid', colorPreset = 'default', rawColor, transparentBadge, testId } = props;
  const color = rawColor ?? presets[colorPreset];
  const value = color && colorVariable(color);
  return (
    <div
      className={`Mur-LineDividerWithText ${lineStyle}`}
      style={{ '--divider-line': value, '--divider-badge': value } as CSSProperties}
      data-test-id={testId}
    >
      <div className={transparentBadge ? 'badge transparent' : 'badge'}>
        <Text type="tiny" bold color={transparentBadge ? color : 'white'}>
          {text}
        </Text>
      </div>
    </div>
  );
}
