import { createIcon } from './create-icon.tsx';
import { line } from './glyph.tsx';

export const IconReport = createIcon(
  line(
    'M10.59 3.41a2 2 0 0 1 2.82 0l7.18 7.18a2 2 0 0 1 0 2.82l-7.18 7.18a2 2 0 0 1-2.82 0L3.41 13.41a2 2 0 0 1 0-2.82zM12 7.8v5M12 16.3h.01',
  ),
  'IconReport',
);
