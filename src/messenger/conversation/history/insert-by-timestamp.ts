import type { HistoryItem } from './history-items.ts';

function timeOf(item: HistoryItem): number | undefined {
  switch (item.type) {
    case 'message':
      return Number(item.message.timestamp);
    case 'sendingImage':
      return item.sendingImage.timestamp;
    case 'friendRecommendation':
      return item.recommendation.timestamp;
    case 'receivedFriendRequest':
      return item.request.timestamp;
    default:
      return undefined;
  }
}

/**
 * Inserts each extra after the last older row. Extras older than all rows are left out, because they belong to messages
 * that haven't been loaded yet.
 */
export function insertByTimestamp<TExtra extends { readonly timestamp: number }>(
  items: readonly HistoryItem[],
  extras: readonly TExtra[],
  toItem: (extra: TExtra, isNewest: boolean) => HistoryItem,
): readonly HistoryItem[] {
  let placed = items;
  for (const extra of extras) {
    const place = placed.findLastIndex(item => (timeOf(item) ?? Infinity) < extra.timestamp);
    if (place < 0) continue;
    const isNewest = placed.slice(place + 1).every(item => !timeOf(item));
    placed = placed.toSpliced(place + 1, 0, toItem(extra, isNewest));
  }
  return placed;
}
