/*
 * Draws gender signs with fixed stroke colours and round badges with a tick. The badges stack
 * filled circles on a grid of 40 units, not 24, and take their colours as arguments. As the
 * colours are part of the drawings, the `color` prop of an icon doesn't change them.
 */
import { createIcon } from './create-icon.tsx';
import { type Glyph, line } from './glyph.tsx';

export const IconFemale = createIcon(
  line('M17.5 8.5a5.5 5.5 0 1 1-11 0 5.5 5.5 0 0 1 11 0zM12 14v7.5M8.5 18h7', '#F47171'),
  'IconFemale',
);
export const IconMale = createIcon(
  line('M15.5 14.5a6 6 0 1 1-12 0 6 6 0 0 1 12 0zM14 10l6.5-6.5M15 3.5h5.5V9', '#788CEF'),
  'IconMale',
);
export const IconNonbinary = createIcon(
  line('M17.5 15.5a5.5 5.5 0 1 1-11 0 5.5 5.5 0 0 1 11 0zM12 10V2.5M8.7 3.8l6.6 3.8M15.3 3.8L8.7 7.6', '#8AD399'),
  'IconNonbinary',
);

const tick = 'M18.09 28.09l12.78-12.78-3.4-3.4-9.38 9.38-5.56-5.56-3.4 3.4z';

/* @__NO_SIDE_EFFECTS__ */
function badge(circles: readonly (readonly [radius: number, color: string])[], tickColor = '#fff'): Glyph {
  // Later circles cover earlier ones, so list the radii from large to small. They also serve as
  // keys and must differ within a badge.
  return (
    <svg viewBox="0 0 40 40" aria-hidden>
      {circles.map(([radius, color]) => (
        <circle key={radius} cx="20" cy="20" r={radius} fill={color} />
      ))}
      <path d={tick} fill={tickColor} />
    </svg>
  );
}

/**
 * The white circle shows as a ring of 17.4 - 15.25 = 2.15 units between two blue areas.
 */
export const IconVeryTrusted = createIcon(
  badge([
    [19.9, '#009BED'],
    [17.4, '#fff'],
    [15.25, '#009BED'],
  ]),
  'IconVeryTrusted',
);
export const IconTrusted = createIcon(badge([[17.4, '#5DCCFF']]), 'IconTrusted');
export const IconUnknown = createIcon(
  badge([[19.9, 'var(--colors-authenticityUnknownBg)']], 'var(--colors-authenticityUnknownIcon)'),
  'IconUnknown',
);
