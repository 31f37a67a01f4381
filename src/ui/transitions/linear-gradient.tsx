import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import type { Color } from '#ui/theme/color-variable.ts';
import { resolveColor } from '#ui/theme/resolve-token.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { ComponentUsageError } from '#ui/theme/usage-error.ts';

interface LinearGradientProps extends Omit<BoxProps, 'bg'> {
  /** Colours from bottom to top. `stop` is a share of the height. */
  colors: readonly (Color | { readonly color: Color; readonly stop: number })[];
}

export function LinearGradient({ colors, ...props }: LinearGradientProps) {
  const theme = useTheme();
  if (colors.length < 2) throw new ComponentUsageError('Please pass at least two colors', 'api/linear-gradient');
  const stops = colors.map(entry =>
    typeof entry === 'string' ? resolveColor(entry, theme) : `${resolveColor(entry.color, theme)} ${entry.stop * 100}%`,
  );
  return <Flex {...props} bg={`linear-gradient(0deg, ${stops.join(',')})`} />;
}
