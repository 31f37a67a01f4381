/** Fetches the weights that every screen uses. Without them, texts are drawn twice, and rows jump. */
export function prefetchTextFont(): void {
  for (const weight of [400, 700]) document.fonts.load(`${weight} 1em "Source Sans Pro"`).catch(() => {});
}
