/*
 * Records how the viewer ignores another member and answers what the two may do with each other.
 * The six mutations share one factory and differ only in the state they write. That state sits on
 * the relation from the viewer to the other member, and the fields on User read the same relations
 * afterwards.
 */
import type { IgnoreState } from '#connection/schema.generated.ts';
import type { Member } from '../community/member.ts';
import type { Resolver, Resolvers } from '../server/executable-schema.ts';

const changeTo =
  (state: IgnoreState): Resolver =>
  (_, { userId }: { userId: string }, { community: { members, pushes, relations }, viewer }) => {
    const other = members.get(userId);
    if (!other) return { error: 'INTERNAL' };
    // A protected member can still be set back to NONE, so an existing state can be cleared.
    if (other.isProtected && state !== 'NONE') return { error: 'NOT_IGNORABLE' };
    // Read before the state is written, because the comparison below needs the old value.
    const wasIgnored = relations.ignores(viewer, other);
    relations.of(viewer, other).ignoreState = state;
    pushes.send('ignoreStateChanged', other, viewer);
    // The other member isn't notified if they are only ignored privately.
    if (relations.ignores(viewer, other) !== wasIgnored) pushes.send('isIgnoringChanged', viewer, other);
    return { error: null };
  };

export const ignoreResolvers: Resolvers = {
  UserMutation: {
    privateIgnore: changeTo('PRIVATE_IGNORE'),
    ignore: changeTo('IGNORE'),
    block: changeTo('BLOCK'),
    unPrivateIgnore: changeTo('NONE'),
    unignore: changeTo('NONE'),
    unblock: changeTo('NONE'),
  },
  User: {
    ignoreState: (member: Member, _args, { community, viewer }) => community.relations.of(viewer, member).ignoreState,
    // The arguments are swapped on purpose: this asks whether the member ignores the viewer.
    isIgnoring: (member: Member, _args, { community, viewer }) => community.relations.ignores(member, viewer),
    canReceiveMessages: (member: Member, _args, { community, viewer }) =>
      community.relations.canWriteTo(viewer, member),
    canReceivePhotoComments: (member: Member, _args, { community, viewer }) =>
      member === viewer || community.relations.canWriteTo(viewer, member),
  },
};
