/*
 * Draws three arrow icons: one pointing up and down, one with arrowheads at the outer corners, and
 * one with the arrowheads turned towards the centre.
 */
import { createIcon } from './create-icon.tsx';
import { line } from './glyph.tsx';

export const IconResize = createIcon(line('M12 3v18M7 8l5-5 5 5M7 16l5 5 5-5'), 'IconResize');
export const IconExpand = createIcon(
  line(
    'M14.5 9.5L20.5 3.5M15.5 3.5h5v5M9.5 9.5L3.5 3.5M8.5 3.5h-5v5M14.5 14.5l6 6M15.5 20.5h5v-5M9.5 14.5l-6 6M8.5 20.5h-5v-5',
  ),
  'IconExpand',
);
export const IconShrink = createIcon(
  line(
    'M20.5 3.5l-6 6M14.5 4.5v5h5M3.5 3.5l6 6M9.5 4.5v5h-5M20.5 20.5l-6-6M14.5 19.5v-5h5M3.5 20.5l6-6M9.5 19.5v-5h-5',
  ),
  'IconShrink',
);
