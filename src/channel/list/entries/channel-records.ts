import type {
  ChannelCategoryFragment,
  ChannelGroupFragment,
  SearchChannelGroupFragment,
} from '#connection/operations/fragments/channels.generated.ts';

export type ChannelCategory = ChannelCategoryFragment;
export type ChannelGroup = ChannelGroupFragment;
export type SearchChannelGroup = SearchChannelGroupFragment;

/** The data of a channel and its rooms that all lists and the search have in common. */
export type ListedChannelGroup = Pick<ChannelGroup, 'id' | 'name' | 'info' | 'previewMembers'> & {
  readonly channels: readonly ListedChannel[];
};
export type ListedChannel = Pick<ChannelGroup['channels'][number], 'id' | 'name' | 'onlineUserCount'> &
  Partial<Pick<ChannelGroup, 'previewMembers'>>;

type GroupList<TGroup> = readonly TGroup[] | null | undefined;

/** Leaves out invalid records, so that one of them can't break the whole list. */
export const readableGroups = <TGroup extends Pick<ListedChannelGroup, 'channels'>>(groups: GroupList<TGroup>) =>
  groups?.filter?.(group => Array.isArray(group?.channels)) ?? [];

export const countUsers = ({ channels }: Pick<ListedChannelGroup, 'channels'>): number =>
  channels.reduce((sum, channel) => sum + (channel?.onlineUserCount ?? 0), 0);
