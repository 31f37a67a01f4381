import { createContext } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';

/** Undefined where the desktop edition hasn't told a colour, or told one that can't be read. */
interface ListEntryColors {
  readonly backgroundColor?: Color;
  readonly hoverBackgroundColor?: Color;
}

/** Colours the rows like the surface around them. */
export const ListEntryColorsContext = createContext<ListEntryColors>({ backgroundColor: 'contentBg' });
