import { type ReactNode, useCallback } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { GameChannelRow } from '../games/game-channel-row.tsx';
import { CategoryHeaderRow } from './category-header-row.tsx';
import { ChannelGroupEntry, type EntryOptions } from './channel-group-entry.tsx';
import type { ChannelListRow } from './channel-list-row.ts';
import { SmallChannelGroupEntry } from './small-channel-group-entry.tsx';

/** Returns the function that renders a row of any type. It stays the same, so that only new rows are rendered. */
export function useChannelListRowRenderer(options: EntryOptions): (row: { item: ChannelListRow }) => ReactNode {
  const { trackingContentType, shouldUseShortDescription } = options;
  const onChannelSelected = useStableCallback((name: string) => options.onChannelSelected?.(name));
  return useCallback(
    ({ item }) => {
      switch (item.type) {
        case 'categoryHeader':
          return <CategoryHeaderRow {...item} />;
        case 'channelGroup':
          return (
            <ChannelGroupEntry
              {...{ trackingContentType, shouldUseShortDescription, onChannelSelected }}
              channelGroup={item.channelGroup}
              userCount={item.userCount}
              size={item.size}
              isLast={item.isLast}
              expansionKey={item.key}
            />
          );
        case 'smallChannelGroup':
          return <SmallChannelGroupEntry {...item} trackingContentType={trackingContentType} />;
        case 'highlightChannelGroup':
          return <GameChannelRow {...item} trackingContentType={trackingContentType} />;
      }
    },
    [trackingContentType, shouldUseShortDescription, onChannelSelected],
  );
}
