import { Box, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import './badges.css';

const presetColors = { accent: 'accent', ospra: 'rgb(238,0,0)', warning: 'rgb(242, 141, 25)' };

interface CountBadgeProps {
  number: number | string;
  colorPreset?: keyof typeof presetColors;
  /** Overrides `colorPreset`. */
  rawColor?: Color;
}

/** Shows a number of new things. Square for one or two digits, wider for more. */
export function CountBadge({ number, colorPreset = 'accent', rawColor }: CountBadgeProps) {
  return (
    <FlexCol
      bg={rawColor ?? presetColors[colorPreset]}
      height={16}
      minWidth={16}
      px={2}
      flexShrink={0}
      borderRadius="tiny"
      placeItems="center"
    >
      <Text type="tiny" state="white" bold style={{ fontSize: 11 }}>
        {number}
      </Text>
    </FlexCol>
  );
}

interface TextBadgeProps {
  text: string;
  colorPreset?: 'accent';
}

/** A short word that marks the thing beside it, such as "neu". */
export function TextBadge({ text, colorPreset }: TextBadgeProps) {
  return (
    <span className={`TextBadge ${colorPreset ?? ''}`}>
      <span className="TextBadgeText">{text}</span>
    </span>
  );
}

/** Diameter of the inner dot, in px. */
export const StatusDotSize = { SMALL: 8, NORMAL: 12 } as const;

const borderWidths = { none: 0, standard: 3 };
const statusColors = { online: 'green-500', away: 'orange-500', dnd: 'red-500' } as const;

interface OnlineStatusDotProps {
  size: number;
  borderPreset?: keyof typeof borderWidths;
  color?: keyof typeof statusColors;
  /**
   * The colour of the surface behind the dot. A ring in this colour separates the dot from the picture that it
   * overlaps.
   */
  parentBg?: Color;
}

export function OnlineStatusDot({
  size,
  borderPreset = 'standard',
  color = 'online',
  parentBg = 'contentBg',
}: OnlineStatusDotProps) {
  const borderWidth = borderWidths[borderPreset];
  return (
    <Box
      size={size + 2 * borderWidth}
      flexShrink={0}
      bg={statusColors[color]}
      borderWidth={borderWidth}
      borderStyle="solid"
      borderColor={parentBg}
      borderRadius="circle"
    />
  );
}
