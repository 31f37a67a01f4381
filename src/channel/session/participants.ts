import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';

/** A member in a channel. Replaced with every change. */
export type ChannelParticipant = ActiveChannelFragment['participants'][number];
export type ChannelUser = ChannelParticipant['user'];

/** Returns the members in the order of the nick list: by priority, highest first, then by arrival. */
export function sortParticipants(participants: Iterable<ChannelParticipant>): readonly ChannelParticipant[] {
  const groups = new Map<number, ChannelParticipant[]>();
  for (const participant of participants) {
    const priority = participant.nicklistPriority ?? 0;
    const group = groups.get(priority);
    if (group) group.push(participant);
    else groups.set(priority, [participant]);
  }
  return [...groups.keys()].sort((one, other) => other - one).flatMap(priority => groups.get(priority)!);
}
