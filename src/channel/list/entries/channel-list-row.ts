import type { ReactNode } from 'react';
import type { TopGameChannel } from '../games/top-game-channel.ts';
import { countUsers, type ListedChannelGroup } from './channel-records.ts';

export type EntrySize = 'default' | 'condensed';

interface GroupRow {
  readonly key: string;
  /** Estimated height in px, without the channel's rooms. */
  readonly height: number;
  readonly channelGroup: ListedChannelGroup;
  readonly userCount: number;
  readonly isLast: boolean;
}

export interface ChannelGroupRow extends GroupRow {
  readonly type: 'channelGroup';
  readonly size: EntrySize;
}

export interface SmallChannelGroupRow extends GroupRow {
  readonly type: 'smallChannelGroup';
  readonly isFirst: boolean;
}

/** A row of cards for channels with many games. */
export interface HighlightRow {
  readonly type: 'highlightChannelGroup';
  readonly key: string;
  readonly height: number;
  readonly channels: readonly TopGameChannel[];
  readonly itemWidth: number;
  readonly footerHeight: number;
  readonly isLast: boolean;
}

export interface CategoryHeader {
  readonly type: 'categoryHeader';
  readonly key: string;
  readonly height: number;
  readonly title: string;
  readonly button?: ReactNode;
}

export type ChannelListRow = ChannelGroupRow | SmallChannelGroupRow | HighlightRow | CategoryHeader;

const entryHeights = { default: 92, condensed: 80 };
const gapBelowEntry = 8;
const headerHeight = 72;

interface RowPlace {
  readonly key: string;
  readonly isLast: boolean;
}

export function channelGroupRow(
  channelGroup: ListedChannelGroup,
  { key, isLast, size }: RowPlace & { readonly size: EntrySize },
): ChannelGroupRow {
  const height = entryHeights[size] + (isLast ? 0 : gapBelowEntry);
  return { type: 'channelGroup', key, height, channelGroup, userCount: countUsers(channelGroup), isLast, size };
}

export function smallChannelGroupRow(
  channelGroup: ListedChannelGroup,
  { key, isFirst, isLast }: RowPlace & { readonly isFirst: boolean },
): SmallChannelGroupRow {
  const userCount = countUsers(channelGroup);
  return { type: 'smallChannelGroup', key, height: isLast ? 40 : 41, channelGroup, userCount, isFirst, isLast };
}

export function categoryHeader(
  key: string,
  title: string,
  { button, height = headerHeight }: Partial<Pick<CategoryHeader, 'button' | 'height'>> = {},
): CategoryHeader {
  return { type: 'categoryHeader', key, height, title, button };
}
