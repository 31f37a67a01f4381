import type { Color } from './color-variable.ts';
import type { Theme } from './themes.ts';

const groups = {
  colors: (theme: Theme) => theme.colors.basic,
  spacing: (theme: Theme) => theme.spacings,
  borderRadius: (theme: Theme) => theme.sizes.borderRadius,
  sizes: (theme: Theme) => theme.sizes.box,
  aspectRatio: (theme: Theme) => theme.aspectRatio,
};

/** Returns the value of a token. Anything that isn't a token of the group is returned unchanged. */
export function resolveThemeToken(value: string | number, group: keyof typeof groups, theme: Theme): string | number {
  const tokens: Readonly<Record<string, string | number>> = groups[group](theme);
  return tokens[value] ?? value;
}

export const resolveColor = (color: Color, theme: Theme) => resolveThemeToken(color, 'colors', theme) as string;
