/*
 * Draws game icons as SVG from a single path each, and returns undefined for a name without an
 * outline.
 */
import { entryOf } from '../community/entry-of.ts';

/**
 * Two half circles of radius 2, starting at the left edge: `dot(7, 7)` begins at 5 7.
 */
const dot = (x: number, y: number) => `M${x - 2} ${y}a2 2 0 104 0 2 2 0 10-4 0z`;

const outlines: Readonly<Record<string, string>> = {
  dice: `M7 2h10a5 5 0 015 5v10a5 5 0 01-5 5H7a5 5 0 01-5-5V7a5 5 0 015-5z${dot(7, 7)}${dot(17, 7)}${dot(12, 12)}${dot(7, 17)}${dot(17, 17)}`,
  lighthouse: 'M12 1l4 4v4h1v2h-1l2 9h2v2H4v-2h2l2-9H7V9h1V5zm-2 5v3h4V6zm0 7l-1 4h6l-1-4z',
  castle: 'M3 3h3v3h3V3h6v3h3V3h3v8l-2 2v8h-5v-4a2 2 0 00-4 0v4H5v-8l-2-2z',
};

/** Returns a game's icon for the navigation, which applies its own colours. */
export function drawEmblem(name: string): string | undefined {
  const outline = entryOf(outlines, name);
  if (!outline) return undefined;
  // With the even-odd rule, shapes inside an outline, such as the dots of the dice, become holes.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" width="96" height="96"><path fill-rule="evenodd" d="${outline}"/></svg>`;
}
