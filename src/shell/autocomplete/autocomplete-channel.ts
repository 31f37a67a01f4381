import type { AutocompleteChannelGroupFragment } from '#connection/operations/fragments/channels.generated.ts';

/** A channel in the suggestions of an input. */
export interface AutocompleteChannel {
  readonly id: string;
  readonly name: string;
  readonly info: AutocompleteChannelGroupFragment['info'];
  readonly onlineUserCount: number;
}

/**
 * Returns one suggestion for each group, with the number of members in all its channels. It is followed by the channels
 * of the group that have a different name.
 */
export function toAutocompleteChannels(groups: readonly AutocompleteChannelGroupFragment[]): AutocompleteChannel[] {
  return groups.flatMap(({ id, name, info, channels }) => {
    const onlineUserCount = channels.reduce((sum, channel) => sum + channel.onlineUserCount, 0);
    const others = channels.length > 1 ? channels.filter(channel => channel.name !== name) : [];
    return [{ id, name, info, onlineUserCount }, ...others.map(channel => ({ ...channel, info }))];
  });
}
