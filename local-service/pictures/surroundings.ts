/** Placeholder for members without a picture. */
export const silhouette =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="240" height="240"><path d="M0 0h120v120H0z" fill="#dcd6e3"/><circle cx="60" cy="48" r="23" fill="#b6abc4"/><path d="M16 122c3-28 20-40 44-40s41 12 44 40z" fill="#b6abc4"/></svg>';

/** Frame around the picture of a premium member. Suits round and square pictures. */
export const goldenFrame =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="240" height="240"><circle cx="60" cy="60" r="57" fill="none" stroke="#f5c531" stroke-width="5"/><path d="M60 102l4 8 9 1-7 6 2 3H52l2-3-7-6 9-1z" fill="#f5c531"/></svg>';

/** Returns a tile of the client's background pattern. Its edges match, so that it can be repeated. */
export const patternTile = (isDark: boolean) => {
  // The lines differ only slightly from the ground in both themes, which keeps the pattern faint.
  const [ground, line] = isDark ? ['#2d2b31', '#393640'] : ['#f6f4f9', '#ece7f3'];
  // There is no `viewBox`, so one unit is one pixel at the natural size. The edges match because
  // only the ground touches them: a motif that crossed the border would be cut off unless it
  // continued on the opposite side.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="260" height="260"><path d="M0 0h260v260H0z" fill="${ground}"/><g fill="none" stroke="${line}" stroke-width="5" stroke-linecap="round"><path d="M36 50q0-20 24-20t24 20-24 20h-10l-14 12zM160 34a18 18 0 1036 0 18 18 0 10-36 0M170 36q8 8 16 0M40 170c-24-18-10-34 0-22 10-12 24 4 0 22zM204 120l6 14 15 2-11 10 3 15-13-8-13 8 3-15-11-10 15-2zM110 130v-26l22-5v24M110 130a7 6 0 11-14 0 7 6 0 0114 0M132 123a7 6 0 11-14 0 7 6 0 0114 0M120 208h30v12q0 14-15 14t-15-14zM150 212q12 0 10 8t-12 6M208 208l14 22h-28zM24 226q14-12 28 0t28 0"/></g></svg>`;
};

/** Overlay for the picture of a new game. */
export const glow =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300" width="800" height="600"><g fill="#fff2b8"><path d="M60 210l6 16 16 6-16 6-6 16-6-16-16-6 16-6zM330 60l8 22 22 8-22 8-8 22-8-22-22-8 22-8zM210 120l4 11 11 4-11 4-4 11-4-11-11-4 11-4z"/><circle cx="120" cy="80" r="4"/><circle cx="280" cy="220" r="5"/><circle cx="180" cy="250" r="3"/><circle cx="90" cy="140" r="3"/></g></svg>';

/**
 * The keys are compared exactly, in lower case.
 */
const stones: Record<string, readonly [light: string, strong: string]> = {
  kieselstein: ['#d5d2d0', '#98928e'],
  bernstein: ['#ffcf70', '#d98a1f'],
  rosenquarz: ['#ffd3dd', '#ea8ea6'],
  amethyst: ['#cfa8f5', '#8447c4'],
  topas: ['#a9e4f2', '#2f9fc0'],
  smaragd: ['#8fe0ad', '#1f8f58'],
  saphir: ['#9db8ff', '#2c50c9'],
  rubin: ['#ff9aa6', '#c41f3d'],
  diamant: ['#f2fbff', '#a9d3e6'],
};

/**
 * Draws a stone in its two colours, or returns undefined for a name without an entry.
 */
export function drawStone(name: string): string | undefined {
  const colors = stones[name];
  // Has to come before the destructuring, which would throw on undefined.
  if (!colors) return undefined;
  const [light, strong] = colors;
  // The pebble gets a rounded outline, all others the same cut gem.
  const shape = name === 'kieselstein' ? 'M5 15q2-9 12-9t10 9-11 10S3 23 5 15z' : 'M9 5h14l6 8-13 15L3 13z';
  // The facets share their corners with the gem's outline, such as 3 13, 16 28 and 29 13, so both
  // must be changed together. They don't fit the pebble, whose opacity of 0 hides them and leaves
  // just the strong colour.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="64" height="64"><path d="${shape}" fill="${strong}"/><path d="M9 5l3 8-9 0zM12 13h8l-4 15zM23 5l-3 8h9z" fill="${light}" opacity="${name === 'kieselstein' ? 0 : 0.75}"/><path d="M9 5h14l-3 8h-8z" fill="#fff" opacity="${name === 'kieselstein' ? 0 : 0.45}"/></svg>`;
}
