import {
  type ChannelGroupRow,
  channelGroupRow,
  type EntrySize,
  type SmallChannelGroupRow,
  smallChannelGroupRow,
} from './channel-list-row.ts';
import { countUsers, type ListedChannelGroup } from './channel-records.ts';

/** Channels with fewer members are shown as a single line. */
const MIN_USERS_OF_BIG_GROUP = 10;

interface SplitOptions {
  readonly size: EntrySize;
  /** If false, all channels are shown large. */
  readonly grouped: boolean;
  /** Includes empty channels. */
  readonly showsEmptyGroups: boolean;
}

interface SplitRows {
  readonly bigRows: readonly ChannelGroupRow[];
  readonly smallRows: readonly SmallChannelGroupRow[];
}

/** Splits the channels of a category into busy and quiet ones. */
export function splitChannelGroups(
  groups: readonly ListedChannelGroup[],
  { size, grouped, showsEmptyGroups }: SplitOptions,
): SplitRows {
  const isBig = (group: ListedChannelGroup) => !grouped || countUsers(group) >= MIN_USERS_OF_BIG_GROUP;
  const big = groups.filter(isBig);
  const small = groups.filter(group => !isBig(group) && (showsEmptyGroups || countUsers(group) > 1));
  return {
    bigRows: big.map((group, index) =>
      channelGroupRow(group, { key: group.id, isLast: index === big.length - 1, size }),
    ),
    smallRows: small.map((group, index) =>
      smallChannelGroupRow(group, { key: group.id, isFirst: index === 0, isLast: index === small.length - 1 }),
    ),
  };
}
