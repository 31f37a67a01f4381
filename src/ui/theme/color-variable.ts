import { type ColorToken, lightTheme } from './themes.ts';

/** A colour token of the theme or any CSS colour. */
export type Color = ColorToken | (string & {});

/** Returns the colour as CSS. Tokens become style variables, so they adapt to the theme without rendering again. */
export function colorVariable(color: Color): string {
  return Object.hasOwn(lightTheme.colors.basic, color) ? `var(--colors-${color})` : color;
}
