/** In px: an icon with the gap behind it, and what stays free for the arrow. */
const iconPlace = 52;
const arrowPlace = 24;

interface FittingIcons {
  readonly shown: number;
  /** How many more games there are. They take the place of one icon. */
  readonly overflow: number;
}

/** How many games of a channel show their icon. It may have more than it has told icons for. */
export function fitGameIcons(width: number, iconCount: number, gameCount: number): FittingIcons {
  const places = Math.max(0, Math.floor((width - arrowPlace) / iconPlace));
  const room = Math.max(0, places < gameCount ? places - 1 : places);
  const shown = Math.min(room, iconCount);
  return { shown, overflow: gameCount - shown };
}
