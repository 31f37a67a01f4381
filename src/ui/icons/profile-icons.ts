import { createIcon } from './create-icon.tsx';
import { line, solid } from './glyph.tsx';

const person = 'M13 7.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM2 20.5c0-3.4 3-5.5 7-5.5s7 2.1 7 5.5';
const binoculars =
  'M10 16.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM22 16.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0zM2.3 15L4.7 6.5A2 2 0 0 1 6.6 5H8a2 2 0 0 1 2 2v9.5M21.7 15l-2.4-8.5A2 2 0 0 0 17.4 5H16a2 2 0 0 0-2 2v9.5M10 11.5h4';

export const IconFriendAdd = createIcon(line(`${person}M19 7v6M16 10h6`), 'IconFriendAdd');
export const IconFriendRemove = createIcon(line(`${person}M16.5 10H22`), 'IconFriendRemove');
export const IconAddToWatchlist = createIcon(line(binoculars), 'IconAddToWatchlist');
export const IconRemoveFromWatchlist = createIcon(
  line(
    'M10 11.7v4.8a4 4 0 1 1-7.7-1.5L4.7 6.5M21.7 15l-2.4-8.5A2 2 0 0 0 17.4 5H16a2 2 0 0 0-2 2v2.9M16.79 12.69a4 4 0 0 1 5.02 5.02M18.72 20.43A4 4 0 0 1 14 16.5v-.78M2 16.5a4 4 0 0 1 8 0M3 3l18 18',
  ),
  'IconRemoveFromWatchlist',
);
export const IconCamera = createIcon(
  line(
    'M5 7h2.5l1.6-2.4a1.3 1.3 0 0 1 1.1-.6h3.6a1.3 1.3 0 0 1 1.1.6L16.5 7H19a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2zM15.5 13a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0z',
  ),
  'IconCamera',
);
export const IconChange = createIcon(
  line(
    'M3 17h2.5a4 4 0 0 0 3.3-1.8l4.4-6.4A4 4 0 0 1 16.5 7H21M3 7h2.5a4 4 0 0 1 3 1.4M13.5 15.6a4 4 0 0 0 3 1.4H21M18 4l3 3-3 3M18 14l3 3-3 3',
  ),
  'IconChange',
);
export const IconPhotoDescription = createIcon(
  line('M5 4.5h14a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zM7.5 9.5h9M7.5 14.5h5'),
  'IconPhotoDescription',
);
/** A filled speech bubble. The number of comments is drawn on top of it. */
export const IconComments = createIcon(
  solid(
    'M5.5 2h13A3.5 3.5 0 0 1 22 5.5v9a3.5 3.5 0 0 1-3.5 3.5H12l-5 4v-4H5.5A3.5 3.5 0 0 1 2 14.5v-9A3.5 3.5 0 0 1 5.5 2z',
  ),
  'IconComments',
);
