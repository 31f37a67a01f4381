import type { AutocompleteChannelGroupFragment } from '#connection/operations/fragments/channels.generated.ts';

/** A channel that an input suggests. */
export interface AutocompleteChannel {
  readonly id: string;
  readonly name: string;
  readonly info: AutocompleteChannelGroupFragment['info'];
  readonly onlineUserCount: number;
}

/** Each group with all its members, followed by those of its channels that have a name of their own. */
export function toAutocompleteChannels(groups: readonly AutocompleteChannelGroupFragment[]): AutocompleteChannel[] {
  return groups.flatMap(({ id, name, info, channels }) => {
    const onlineUserCount = channels.reduce((sum, channel) => sum + channel.onlineUserCount, 0);
    const others = channels.length > 1 ? channels.filter(channel => channel.name !== name) : [];
    return [{ id, name, info, onlineUserCount }, ...others.map(channel => ({ ...channel, info }))];
  });
}
