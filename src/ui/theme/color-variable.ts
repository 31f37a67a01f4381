import { type ColorToken, lightTheme } from './themes.ts';

/** A colour as a component takes it: a token's name, or any CSS colour. */
export type Color = ColorToken | (string & {});

/** The colour as CSS that follows the theme by itself, without asking which one is shown. */
export function colorVariable(color: Color): string {
  return Object.hasOwn(lightTheme.colors.basic, color) ? `var(--colors-${color})` : color;
}
