import type { CSSProperties } from 'react';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { Theme } from '#ui/theme/themes.ts';

const variablesByTheme = new WeakMap<Theme, CSSProperties>();

/**
 * Returns the theme's button colours as style variables. The style sheet derives the hovered and disabled colours from
 * them.
 */
export function useButtonColors(): CSSProperties {
  const theme = useTheme();
  const variables = variablesByTheme.get(theme) ?? writeVariables(theme);
  variablesByTheme.set(theme, variables);
  return variables;
}

function writeVariables({ buttons: { primary, secondary } }: Theme) {
  const border = secondary.border.colors;
  return {
    '--primaryBg': primary.colors.background,
    '--primaryBgHover': primary.colors.hover,
    '--primaryBgDisabled': primary.colors.disabled,
    '--ghostBg': secondary.colors.background,
    '--ghostHoverBg': secondary.colors.hover,
    '--ghostDisabledBg': secondary.colors.disabled,
    '--ghostBorderColor': border.normal,
    '--ghostBorderColorHover': border.hover,
    '--ghostBorderColorDisabled': border.disabled,
  } as CSSProperties;
}
