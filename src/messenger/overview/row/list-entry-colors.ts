import { createContext } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';

/** Undefined if the desktop edition has sent no colour, or an invalid one. */
interface ListEntryColors {
  readonly backgroundColor?: Color;
  readonly hoverBackgroundColor?: Color;
}

/** The colours of the rows, which match the surface around the list. */
export const ListEntryColorsContext = createContext<ListEntryColors>({ backgroundColor: 'contentBg' });
