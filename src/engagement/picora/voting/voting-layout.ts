/** The largest height of a card in relation to its width. */
const MAX_CARD_RATIO = 4 / 3;

/** The height of the ad with its padding, in px. */
const AD_ROW = 50 + 2 * 16;

/**
 * Cards are at most as high as pictures usually are; an ad may use the remaining height. On a phone held sideways, the
 * buttons are placed next to the card, because the card would be too low otherwise.
 */
export function voteAreaLayout({ width, height }: { readonly width: number; readonly height: number }) {
  const maxCardHeight = width * MAX_CARD_RATIO;
  return { maxCardHeight, hasRoomForAd: height - maxCardHeight > AD_ROW, isSideways: width > height };
}
