/*
 * Renders channel list rows in a virtual list and reports which channel groups are among the
 * rendered ones. The list puts its rendered index range into state, the range is mapped to group
 * ids, and an effect passes these on when their joined string has changed.
 */
import { useEffect, useState } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { type RowRange, VirtualList } from '#ui/lists/virtual-list.tsx';
import { allChannelsShownTrace } from '../all-channels-shown-trace.ts';
import type { EntryOptions } from './channel-group-entry.tsx';
import type { ChannelListRow } from './channel-list-row.ts';
import { useChannelListRowRenderer } from './channel-list-row-view.tsx';

interface ChannelRowsProps extends EntryOptions {
  rows: readonly ChannelListRow[];
  onVisibleChannelsChanged?: (ids: readonly string[]) => void;
}

/** A virtual list of channels. */
export function ChannelRows({ rows, onVisibleChannelsChanged, ...options }: ChannelRowsProps) {
  const renderRow = useChannelListRowRenderer(options);
  // Until the list reports a range, 0 to 0 stands for the first row alone.
  const [range, setRange] = useState<RowRange>({ startIndex: 0, endIndex: 0 });
  // endIndex is inclusive, hence the + 1. Rows without a channelGroup, such as rows of cards,
  // yield an empty array, which flatMap drops.
  const visibleIds = rows
    .slice(range.startIndex, range.endIndex + 1)
    .flatMap(row => ('channelGroup' in row ? row.channelGroup.id : []));
  const report = useStableCallback(() => onVisibleChannelsChanged?.(visibleIds));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the visible channels is reported
  useEffect(report, [visibleIds.join()]);
  useEffect(() => void allChannelsShownTrace.stop(), []);
  return (
    <VirtualList
      name="ChannelList"
      data={rows}
      renderItem={renderRow}
      gapBottom="xlarge"
      onRenderedItemsChanged={setRange}
    />
  );
}
