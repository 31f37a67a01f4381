/** Height to width. */
const MAX_CARD_RATIO = 4 / 3;

/** The ad's height with the room above and below it, in px. */
const AD_ROW = 50 + 2 * 16;

/**
 * Cards are no higher than pictures are. What is left over may hold an ad. On a phone held sideways the buttons stand
 * beside the card, or all of the picture but the hair would be cut off.
 */
export function voteAreaLayout({ width, height }: { readonly width: number; readonly height: number }) {
  const maxCardHeight = width * MAX_CARD_RATIO;
  return { maxCardHeight, hasRoomForAd: height - maxCardHeight > AD_ROW, isSideways: width > height };
}
