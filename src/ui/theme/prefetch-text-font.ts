/**
 * Loads the font weights that every screen uses. Otherwise texts would change their font after they are shown, and rows
 * would jump.
 */
export function prefetchTextFont(): void {
  for (const weight of [400, 700]) document.fonts.load(`${weight} 1em "Source Sans Pro"`).catch(() => {});
}
