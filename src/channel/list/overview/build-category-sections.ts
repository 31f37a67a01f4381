import type { ReactNode } from 'react';
import { type ChannelListRow, categoryHeader, channelGroupRow, type EntrySize } from '../entries/channel-list-row.ts';
import { type ChannelCategory, type ChannelGroup, readableGroups } from '../entries/channel-records.ts';

interface SectionOptions {
  readonly size: EntrySize;
  /** Returns the latest record of a channel, which may be newer than its category. */
  readonly latest: (group: ChannelGroup) => ChannelGroup;
  /** Renders the button that opens all channels of a category. */
  readonly drawAllButton: (category: ChannelCategory) => ReactNode;
}

/** Returns the rows for the first channels of each category, below its name. */
export function buildCategorySections(
  categories: readonly ChannelCategory[],
  { size, latest, drawAllButton }: SectionOptions,
): readonly ChannelListRow[] {
  return categories.flatMap(category => {
    const channelGroups = readableGroups(category?.channelGroups);
    if (channelGroups.length === 0) return [];
    const { id, name } = category;
    const isPopular = id === 'popular';
    const shown = channelGroups.slice(0, isPopular ? 7 : 3);
    const hasButton = !isPopular && channelGroups.length > shown.length;
    return [
      categoryHeader(id, name, { button: hasButton && drawAllButton(category) }),
      ...shown.map((group, index) =>
        channelGroupRow(latest(group), { key: `${id}-${group.id}`, isLast: index === shown.length - 1, size }),
      ),
    ];
  });
}
