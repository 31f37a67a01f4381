import type {
  ChannelCategoryFragment,
  ChannelGroupFragment,
  SearchChannelGroupFragment,
} from '#connection/operations/fragments/channels.generated.ts';

export type ChannelCategory = ChannelCategoryFragment;
export type ChannelGroup = ChannelGroupFragment;
export type SearchChannelGroup = SearchChannelGroupFragment;

/** A channel with its rooms, however it was found. */
export type ListedChannelGroup = Pick<ChannelGroup, 'id' | 'name' | 'info' | 'previewMembers'> & {
  readonly channels: readonly ListedChannel[];
};
export type ListedChannel = Pick<ChannelGroup['channels'][number], 'id' | 'name' | 'onlineUserCount'> &
  Partial<Pick<ChannelGroup, 'previewMembers'>>;

type GroupList<TGroup> = readonly TGroup[] | null | undefined;

/** Leaves out what can't be read: one broken record must not take the others away. */
export const readableGroups = <TGroup extends Pick<ListedChannelGroup, 'channels'>>(groups: GroupList<TGroup>) =>
  groups?.filter?.(group => Array.isArray(group?.channels)) ?? [];

export const countUsers = ({ channels }: Pick<ListedChannelGroup, 'channels'>): number =>
  channels.reduce((sum, channel) => sum + (channel?.onlineUserCount ?? 0), 0);
