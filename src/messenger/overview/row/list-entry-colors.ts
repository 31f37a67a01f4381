import { createContext } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';

/** Each may be missing: the desktop edition can't always say its own. */
interface ListEntryColors {
  readonly backgroundColor?: Color;
  readonly hoverBackgroundColor?: Color;
}

/** Gives the rows the colours of what they stand on. */
export const ListEntryColorsContext = createContext<ListEntryColors>({ backgroundColor: 'contentBg' });
