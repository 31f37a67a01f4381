import { createIcon } from './create-icon.tsx';
import { line, ring } from './glyph.tsx';

export const IconSilent = createIcon(
  line(`${ring}M9 9v.5M15 9v.5M7.5 15.5l2.25-2L12 15.5l2.25-2 2.25 2`),
  'IconSilent',
);
export const IconSound = createIcon(
  line('M3 9.5v5h3.5L11.5 19V5l-5 4.5zM15.5 9.5h.01M15.5 14.5h.01M19.5 7h.01M19.5 12h.01M19.5 17h.01'),
  'IconSound',
);
export const IconTheme = createIcon(
  line(
    'M12 3a9 9 0 0 0 0 18c1.5 0 2.3-1 2.3-2.1 0-1.5-1.2-1.9-1.2-3.1 0-1 .8-1.8 2-1.8h2.4A3.5 3.5 0 0 0 21 10.5C21 6.3 17 3 12 3zM7.5 12.5h.01M9 8.2h.01M14 7.5h.01',
  ),
  'IconTheme',
);
export const IconMentorSystem = createIcon(
  line('M12 4L2 9l10 5 10-5zM6 11.5v5c0 1.6 2.7 3 6 3s6-1.4 6-3v-5M22 9v6.5'),
  'IconMentorSystem',
);
export const IconSafe = createIcon(
  line(
    'M5 3.5h14a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zM7 18.5V21M17 18.5V21M12.5 11a2.5 2.5 0 1 1-5 0 2.5 2.5 0 0 1 5 0zM16.5 9v4',
  ),
  'IconSafe',
);
export const IconHelp = createIcon(
  line(`${ring}M9.3 9.5a2.75 2.75 0 0 1 5.4.7c0 1.7-2.7 2-2.7 3.7M12 17h.01`),
  'IconHelp',
);
export const IconChangelog = createIcon(
  line('M4 9.5v5h3.5L17 19V5L7.5 9.5zM7.5 14.5l1.3 5.5h2.7l-1-4M20.5 10a3 3 0 0 1 0 4'),
  'IconChangelog',
);
