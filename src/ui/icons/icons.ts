/*
 * Draws the general icons, such as arrows, crosses, dots and chevrons, with `line` for outlines
 * and `solid` for filled shapes. Outlined circular icons start with `ring` and filled ones with
 * `disc`, and the symbol is appended to the same path string. In a `solid` drawing, the even-odd
 * rule turns a shape inside another one into a hole.
 */
import { createIcon } from './create-icon.tsx';
import { line, ring, solid } from './glyph.tsx';

/**
 * A circle of radius 10 around (12, 12). That equals the radius 9 of `ring` plus half its line
 * width of two, so outlined and filled icons have the same size.
 */
const disc = 'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0z';

/**
 * The symbol can follow `ring` directly because it starts with an absolute `M`. A relative `m`
 * would count from the start of the ring at (21, 12).
 */
export const IconBack = createIcon(line(`${ring}M13.5 8l-4 4 4 4`), 'IconBack');
export const IconNext = createIcon(line(`${ring}M10.5 8l4 4-4 4`), 'IconNext');
export const IconCloseCircular = createIcon(line(`${ring}M9 9l6 6M15 9l-6 6`), 'IconCloseCircular');
export const IconClose = createIcon(line('M6 6l12 12M18 6L6 18'), 'IconClose');
/**
 * The cross is an outline inside the disc, so it is cut out and the surface shows through.
 */
export const IconClear = createIcon(
  solid(
    `${disc}M12 10.59l2.12-2.13a1 1 0 0 1 1.42 1.42L13.41 12l2.13 2.12a1 1 0 0 1-1.42 1.42L12 13.41l-2.12 2.13a1 1 0 0 1-1.42-1.42L10.59 12 8.46 9.88a1 1 0 0 1 1.42-1.42z`,
  ),
  'IconClear',
);
export const IconUser = createIcon(
  line('M16 7.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM4 21c0-3.6 3.6-6 8-6s8 2.4 8 6'),
  'IconUser',
);
export const IconMenu = createIcon(line('M4 6h16M4 12h16M4 18h16'), 'IconMenu');
/**
 * Three circles of radius 2, centred at a height of 5, 12 and 19. The horizontal variant uses the
 * same distances from left to right.
 */
export const IconMoreVertical = createIcon(
  solid('M10 5a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM10 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM10 19a2 2 0 1 0 4 0 2 2 0 1 0-4 0z'),
  'IconMoreVertical',
);
export const IconMoreHorizontal = createIcon(
  solid('M3 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM10 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM17 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0z'),
  'IconMoreHorizontal',
);
export const IconSend = createIcon(line('M4 4.5L21 12 4 19.5 6.5 12zM6.5 12h6'), 'IconSend');
export const IconExternalLink = createIcon(
  line('M14.5 4H20v5.5M20 4l-9 9M18 14v4a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h4'),
  'IconExternalLink',
);
/**
 * The handle starts at (15.3, 15.3), just at the rim of the lens: 10.5 + 6.5 * 0.707 is about
 * 15.1.
 */
export const IconSearch = createIcon(
  line('M17 10.5a6.5 6.5 0 1 1-13 0 6.5 6.5 0 0 1 13 0zM15.3 15.3L20.5 20.5'),
  'IconSearch',
);
/**
 * The dot ends at a height of 8.9 and the bar starts at 10.5. They must not overlap, as the
 * even-odd rule would fill the shared part again.
 */
export const IconInfo = createIcon(
  solid(`${disc}M10.7 7.6a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 1 0-2.6 0zM11 11.5a1 1 0 0 1 2 0v5a1 1 0 0 1-2 0z`),
  'IconInfo',
);
export const IconError = createIcon(
  solid(`${disc}M11 7a1 1 0 0 1 2 0v5.5a1 1 0 0 1-2 0zM10.7 16.4a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 1 0-2.6 0z`),
  'IconError',
);
/**
 * The small arc at the end blunts the lower tip, which would otherwise be a sharp point.
 */
export const IconHeart = createIcon(
  solid(
    'M11.1 20.6C5.6 16.6 2 13 2 8.9 2 5.8 4.4 3.5 7.3 3.5c1.9 0 3.6 1 4.7 2.6 1.1-1.6 2.8-2.6 4.7-2.6 2.9 0 5.3 2.3 5.3 5.4 0 4.1-3.6 7.7-9.1 11.7a1.5 1.5 0 0 1-1.8 0z',
  ),
  'IconHeart',
);
export const IconTrash = createIcon(
  line(
    'M4 7h16M9 7V5a1.5 1.5 0 0 1 1.5-1.5h3A1.5 1.5 0 0 1 15 5v2M6 7l.8 11.6a2 2 0 0 0 2 1.9h6.4a2 2 0 0 0 2-1.9L18 7M10 11.5v4.5M14 11.5v4.5',
  ),
  'IconTrash',
);
export const IconCheckmark = createIcon(line('M4.5 12.5l5 5L19.5 7'), 'IconCheckmark');
export const IconShow = createIcon(
  line(
    'M2.5 12C4.4 8 7.9 5.5 12 5.5s7.6 2.5 9.5 6.5c-1.9 4-5.4 6.5-9.5 6.5S4.4 16 2.5 12zM14.5 12a2.5 2.5 0 1 1-5 0 2.5 2.5 0 0 1 5 0z',
  ),
  'IconShow',
);
/**
 * The outline of the eye has two gaps where the slash crosses it, and the pupil is left out, so
 * that the slash stays legible.
 */
export const IconHide = createIcon(
  line(
    'M2.5 12c.85-1.79 2.02-3.28 3.42-4.38M9.85 5.74A9.6 9.6 0 0 1 12 5.5c4.1 0 7.6 2.5 9.5 6.5a13.1 13.1 0 0 1-2.16 3.21M15.96 17.66A9.5 9.5 0 0 1 12 18.5c-4.1 0-7.6-2.5-9.5-6.5M4 4l16 16',
  ),
  'IconHide',
);
/**
 * The line of 0.01 units at the top appears as a round dot above the shaft.
 */
export const IconDownload = createIcon(line('M12 4h.01M12 9v11M6.5 14.5L12 20l5.5-5.5'), 'IconDownload');
/**
 * The four chevrons are exact quarter turns of each other around (12, 12), with the tip 4 units
 * from the centre. Change them together to keep them aligned.
 */
export const IconChevronLeft = createIcon(line('M15 5l-7 7 7 7'), 'IconChevronLeft');
export const IconChevronRight = createIcon(line('M9 5l7 7-7 7'), 'IconChevronRight');
export const IconChevronDown = createIcon(line('M5 9l7 7 7-7'), 'IconChevronDown');
export const IconChevronUp = createIcon(line('M5 15l7-7 7 7'), 'IconChevronUp');
export const IconSave = createIcon(
  line('M6 4h10l4 4v10a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zM8 4v4h6V4M8 20v-6h8v6'),
  'IconSave',
);
export const IconEdit = createIcon(
  line('M4 20l1-4.6L15.9 4.5a2.1 2.1 0 0 1 3 0l.6.6a2.1 2.1 0 0 1 0 3L8.6 19zM13.5 7l3.5 3.5'),
  'IconEdit',
);
/**
 * The four very short lines are keys, and the long one below them is the space bar.
 */
export const IconKeyboard = createIcon(
  line(
    'M5 6h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2zM7 10h.01M10.3 10h.01M13.7 10h.01M17 10h.01M8.5 14h7',
  ),
  'IconKeyboard',
);
/**
 * The outer path is the toothed rim, whose corners are rounded by the `Q` curves. The circle of
 * radius 2.8 at the end is the hub.
 */
export const IconSettings = createIcon(
  line(
    'M9.13 6.07Q9.82 5.67 9.9 4.87L10.01 3.8Q10.09 3 10.89 3L13.11 3Q13.91 3 13.99 3.8L14.1 4.87Q14.18 5.67 14.87 6.07L15.7 6.54Q16.4 6.94 17.13 6.61L18.11 6.17Q18.84 5.84 19.24 6.54L20.35 8.46Q20.75 9.16 20.1 9.62L19.23 10.25Q18.58 10.72 18.58 11.52L18.58 12.48Q18.58 13.28 19.23 13.75L20.1 14.38Q20.75 14.84 20.35 15.54L19.24 17.46Q18.84 18.16 18.11 17.83L17.13 17.39Q16.4 17.06 15.7 17.46L14.87 17.93Q14.18 18.33 14.1 19.13L13.99 20.2Q13.91 21 13.11 21L10.89 21Q10.09 21 10.01 20.2L9.9 19.13Q9.82 18.33 9.13 17.93L8.3 17.46Q7.6 17.06 6.87 17.39L5.89 17.83Q5.16 18.16 4.76 17.46L3.65 15.54Q3.25 14.84 3.9 14.38L4.77 13.75Q5.42 13.28 5.42 12.48L5.42 11.52Q5.42 10.72 4.77 10.25L3.9 9.62Q3.25 9.16 3.65 8.46L4.76 6.54Q5.16 5.84 5.89 6.17L6.87 6.61Q7.6 6.94 8.3 6.54zM14.8 12a2.8 2.8 0 1 1-5.6 0 2.8 2.8 0 0 1 5.6 0z',
  ),
  'IconSettings',
);
export const IconPlus = createIcon(line('M12 5v14M5 12h14'), 'IconPlus');
/**
 * Its arms span 18 units instead of the 14 of `IconPlus`, with the same line width.
 */
export const IconPlusBig = createIcon(line('M12 3v18M3 12h18'), 'IconPlusBig');
export const IconSortDown = createIcon(
  solid('M5.82 10Q4.5 8.5 6.5 8.5h11Q19.5 8.5 18.18 10l-4.86 5.5Q12 17 10.68 15.5z'),
  'IconSortDown',
);
/**
 * Mirrors `IconSortDown` at the height of 12: for example, its tip at 17 becomes 24 - 17 = 7.
 */
export const IconSortUp = createIcon(
  solid('M5.82 14Q4.5 15.5 6.5 15.5h11Q19.5 15.5 18.18 14L13.32 8.5Q12 7 10.68 8.5z'),
  'IconSortUp',
);
export const IconUndo = createIcon(line('M8.5 5L4 9.5 8.5 14M4 9.5h10.5a5 5 0 0 1 0 10H8.5'), 'IconUndo');
