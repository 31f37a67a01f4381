/*
 * Draws the icons for the main areas, such as channels, messages, visitors, contacts and games,
 * plus a smiley and a logout sign. Each is a single stroked path, so figures that seem to lie
 * behind others are drawn only in part.
 */
import { createIcon } from './create-icon.tsx';
import { line, ring } from './glyph.tsx';

/** Two speech bubbles, for places where many members talk. */
export const IconChannels = createIcon(
  line(
    'M5 3h8a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3H8l-3.5 3v-3.1A3 3 0 0 1 2 10V6a3 3 0 0 1 3-3zM19.5 9a2.5 2.5 0 0 1 2.5 2.5v3.4a2.8 2.8 0 0 1-2.5 2.8v3.3L15.8 18H12a2.5 2.5 0 0 1-2-1',
  ),
  'IconChannels',
);
export const IconChannel = createIcon(
  line('M6 4h12a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-6.5L7 21v-4H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3z'),
  'IconChannel',
);
export const IconMessage = createIcon(
  line(
    'M5 5h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2zM3.5 7.5l7.2 5.4a2.2 2.2 0 0 0 2.6 0l7.2-5.4',
  ),
  'IconMessage',
);
/**
 * Two hearts in one path: a large one at the lower left and a small one at the upper right.
 */
export const IconPicora = createIcon(
  line(
    'M9 21c-4.3-2.9-7-5.4-7-8.7A3.8 3.8 0 0 1 5.8 8.5c1.3 0 2.5.7 3.2 1.8.7-1.1 1.9-1.8 3.2-1.8a3.8 3.8 0 0 1 3.8 3.8c0 3.3-2.7 5.8-7 8.7zM18.5 9.5c-2.1-1.4-3.5-2.7-3.5-4.4a1.9 1.9 0 0 1 3.5-1 1.9 1.9 0 0 1 3.5 1c0 1.7-1.4 3-3.5 4.4z',
  ),
  'IconPicora',
);
/**
 * The shoulder line stops at (8, 14.5), which leaves the lower right to the magnifying glass.
 */
export const IconVisitors = createIcon(
  line(
    'M13 7a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM2 20.5c0-3.3 2.5-5.5 6-6M19.5 15a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0zM18.5 17.5L22 21',
  ),
  'IconVisitors',
);
/**
 * The second person consists of two open arcs, one for the head and one for the shoulder, as if
 * standing behind the first.
 */
export const IconContacts = createIcon(
  line(
    'M13 7.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM2 20.5c0-3.4 3-5.5 7-5.5s7 2.1 7 5.5M16 3.8a4 4 0 0 1 0 7.4M18.5 15.4c2.1.8 3.5 2.6 3.5 5.1',
  ),
  'IconContacts',
);
export const IconTrophy = createIcon(
  line('M7 3.5h10V10a5 5 0 0 1-10 0zM7 6H3.5v1A4 4 0 0 0 7 11M17 6h3.5v1A4 4 0 0 1 17 11M12 15v5.5M7.5 20.5h9'),
  'IconTrophy',
);
export const IconGame = createIcon(
  line(
    'M7.5 6.5h9a5 5 0 0 1 4.9 4l.9 4.5a2.6 2.6 0 0 1-4.6 2.1L16 15H8l-1.7 2.1A2.6 2.6 0 0 1 1.7 15l.9-4.5a5 5 0 0 1 4.9-4zM8 9.3v3M6.5 10.8h3M15 12h.01M17.3 9.8h.01',
  ),
  'IconGame',
);
/**
 * The eyes are lines one unit long. With their round ends they appear three units high and two
 * wide.
 */
export const IconSmiley = createIcon(line(`${ring}M9 9v1M15 9v1M8 14a4.6 4.6 0 0 0 8 0`), 'IconSmiley');
/**
 * The arc runs from (7.2, 6) around the bottom to (16.8, 6). The vertical line passes through the
 * gap at the top.
 */
export const IconLogout = createIcon(line('M12 3v8.5M7.2 6a8.5 8.5 0 1 0 9.6 0'), 'IconLogout');
