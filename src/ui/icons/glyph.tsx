import type { ReactElement, SVGProps } from 'react';

export type Glyph = ReactElement<SVGProps<SVGSVGElement>>;

/** The circle that many of the drawings share. */
export const ring = 'M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0z';

/**
 * The set is drawn in lines of two units on a grid of 24, with round ends and corners. All of a drawing stands in one
 * path: the icon colours are translucent, and two lines laid over each other would show.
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

/**
 * Marks that must be seen at twelve pixels are solid: what is liked, starred or wrong, and what folds.
 */
/* @__NO_SIDE_EFFECTS__ */
export function solid(path: string): Glyph {
  return (
    <svg viewBox="0 0 24 24" fill="currentColor" fillRule="evenodd" aria-hidden>
      <path d={path} />
    </svg>
  );
}
