import { createIcon } from './create-icon.tsx';
import { line } from './glyph.tsx';

const letters = 'M2.5 18V6l5 6.5 5-6.5v12M16.5 18V6h2.2a3.3 3.3 0 0 1 0 6.6h-2.2';

export const IconMp = createIcon(line(letters), 'IconMp');
/** Has a dark outline, so that it is legible on any part of a progress bar. */
export const IconMentorPoints = createIcon(
  <svg viewBox="-1 -1 26 26" fill="none" strokeLinecap="round" strokeLinejoin="round" aria-hidden>
    <path d={letters} stroke="rgba(0, 0, 0, 0.88)" strokeWidth={5} />
    <path d={letters} stroke="#fff" strokeWidth={2.2} />
  </svg>,
  'IconMentorPoints',
);
