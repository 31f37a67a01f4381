import type { ReactElement, SVGProps } from 'react';

export type Glyph = ReactElement<SVGProps<SVGSVGElement>>;

/** The circle shared by many drawings. */
export const ring = 'M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0z';

/**
 * Creates a drawing in the style of the set: lines of two units on a grid of 24, with round ends and corners. A drawing
 * must be a single path. The icon colours are translucent, so overlapping paths would show.
 */
/* @__NO_SIDE_EFFECTS__ */
export function line(path: string, color = 'currentColor'): Glyph {
  return (
    <svg
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
    >
      <path d={path} />
    </svg>
  );
}

/** Creates a filled drawing, for icons that must be legible at 12 px, such as likes, stars, errors and chevrons. */
/* @__NO_SIDE_EFFECTS__ */
export function solid(path: string): Glyph {
  return (
    <svg viewBox="0 0 24 24" fill="currentColor" fillRule="evenodd" aria-hidden>
      <path d={path} />
    </svg>
  );
}
