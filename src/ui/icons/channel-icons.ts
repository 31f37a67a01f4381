/*
 * Draws the icons for a list of members, entering, muting, rating, information and an album, each
 * as one stroked path.
 */
import { createIcon } from './create-icon.tsx';
import { line, ring } from './glyph.tsx';

export const IconNicklist = createIcon(
  line(
    'M10.5 8a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0zM1.5 19.5c0-3 2.3-4.9 5.5-4.9s5.5 1.9 5.5 4.9M15 6.5h7M15 12h7M17 17.5h5',
  ),
  'IconNicklist',
);
export const IconEnter = createIcon(line('M20 5v6a3 3 0 0 1-3 3H4M9 9l-5 5 5 5'), 'IconEnter');
export const IconMute = createIcon(line('M3 9.5v5h3.5L11.5 19V5l-5 4.5zM16 9.5l5 5M21 9.5l-5 5'), 'IconMute');
export const IconChannelRating = createIcon(
  line('M7.5 10.5L11 3.5a2.5 2.5 0 0 1 2.5 2.5v3.5h5a2 2 0 0 1 2 2.3l-1.2 7a2 2 0 0 1-2 1.7H7.5zM7.5 20.5H3.5v-10h4'),
  'IconChannelRating',
);
/**
 * The dot of the "i" is a line of 0.01 units. Its round ends make it a dot two units wide, whereas
 * a line without length may not be drawn everywhere.
 */
export const IconInfoOutline = createIcon(line(`${ring}M12 11.5v5M12 7.8h.01`), 'IconInfoOutline');
export const IconAlbum = createIcon(
  line(
    'M5 7.5h14a2 2 0 0 1 2 2V18a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9.5a2 2 0 0 1 2-2zM6 3.5h12M3.5 18l5.5-5 7 7M16.5 12h.01',
  ),
  'IconAlbum',
);
