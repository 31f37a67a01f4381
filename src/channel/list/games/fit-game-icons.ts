/** Width of an icon including the gap after it, and width of the arrow, in px. */
const iconWidth = 52;
const arrowWidth = 24;

interface FittingIcons {
  readonly shown: number;
  /** Number of games without a visible icon. It is shown in the place of one icon. */
  readonly overflow: number;
}

/** Returns how many games are shown with an icon. A channel may have more games than icons. */
export function fitGameIcons(width: number, iconCount: number, gameCount: number): FittingIcons {
  const places = Math.max(0, Math.floor((width - arrowWidth) / iconWidth));
  const room = Math.max(0, places < gameCount ? places - 1 : places);
  const shown = Math.min(room, iconCount);
  return { shown, overflow: gameCount - shown };
}
