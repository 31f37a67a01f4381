/*
 * Arranges top channels in rows of equally wide cards and works out each row's height in advance.
 * The width decides how many cards stand side by side, and channels beyond the last permitted row
 * are left out.
 */
import type { HighlightRow } from '../entries/channel-list-row.ts';
import type { TopGameChannel } from './top-game-channel.ts';

/** Sizes in px. */
const gap = 16;
const gapBelowRow = 12;
const minCardWidth = 312;
const footerHeights = { withGames: 128, withoutGames: 68 };

/** Arranges cards in rows that fill the width. If one card shows games, all cards of its row are higher. */
export function buildHighlightRows(channels: readonly TopGameChannel[], width: number): readonly HighlightRow[] {
  // Narrow screens still get one card: floor(300 / 328) is 0 and is raised to 1.
  const cardsPerRow = Math.max(1, Math.floor(width / (minCardWidth + gap)));
  const maxRows = cardsPerRow > 1 ? 4 : 3;
  const rowCount = Math.min(maxRows, Math.ceil(channels.length / cardsPerRow));
  // Gaps lie between the cards and at both edges, hence cardsPerRow + 1. At 700 px this gives (700
  // - 3 * 16) / 2 = 326 px.
  const itemWidth = (width - (cardsPerRow + 1) * gap) / cardsPerRow;
  return Array.from({ length: rowCount }, (_, index) => {
    // The last row may hold fewer cards, as slice stops at the end of the array.
    const shown = channels.slice(index * cardsPerRow, (index + 1) * cardsPerRow);
    const hasGames = shown.some(({ games }) => games.length > 0);
    const footerHeight = hasGames ? footerHeights.withGames : footerHeights.withoutGames;
    const isLast = index === rowCount - 1;
    // The height adds up footer, header and the gap below, which the last row lacks. At 700 px, a
    // row with games that is not the last is 128 + 142.625 + 12 = 282.625 px high.
    return {
      type: 'highlightChannelGroup',
      key: `top-game-channel-${index}`,
      height: footerHeight + (itemWidth * 7) / 16 + (isLast ? 0 : gapBelowRow),
      channels: shown,
      itemWidth,
      footerHeight,
      isLast,
    };
  });
}
