/*
 * Lets a client find, enter, read, write to and leave a channel. Each mutation takes the viewer
 * and session from the request context and hands the work to the community's channels or commands.
 * Joins by id, group or name run inside a wrapper that records a successful entry as the start
 * setting, whereas the initial join only reads that setting. Participants and recent messages pass
 * a password check before they are returned.
 */
import type { Member } from '../community/member.ts';
import type { RequestContext, Resolver, Resolvers } from '../server/executable-schema.ts';
import type { Channel, JoinAnswers, JoinResult } from './channels.ts';
import { nicklistPriorityOf } from './nick-badges.ts';
import { updateClientSettings } from './settings.ts';

/**
 * Stores whether the member is in a channel, so that the next login starts in the same way. Only called for joins and
 * exits that the member has chosen.
 */
function rememberStart({ community, viewer }: RequestContext, isInChannel: boolean): void {
  const wanted = isInChannel ? 'ENABLED' : 'DISABLED_UNTIL_JOIN';
  const { initialJoinBehavior } = community.settings.client.of(viewer);
  // A member who has chosen DISABLED keeps it, whatever they join or leave. The second test skips
  // an update that would change nothing.
  if (initialJoinBehavior === 'DISABLED' || initialJoinBehavior === wanted) return;
  updateClientSettings(community, viewer, { initialJoinBehavior: wanted });
}

const join =
  <Args>(enter: (args: Args, context: RequestContext) => JoinResult): Resolver =>
  (_, args: Args, context) => {
    const result = enter(args, context);
    // Only a result with a channel is a success, so a refused join leaves the start setting as it
    // was.
    if ('channel' in result) rememberStart(context, true);
    return result;
  };

/** Whether the member may read the channel's messages. Those of a channel with a password are only visible inside. */
const isWithin = ({ group, participants }: Channel, { viewer }: RequestContext) =>
  !group.plan.password || participants.includes(viewer);

export const channelResolvers: Resolvers = {
  ChannelQuery: {
    channel: (_, { id }: { id: string }, { community }) => community.channels.get(id),
    channelForCurrentSession: (_, _args, { community, session, viewer }) => community.channels.whereIs(viewer, session),
  },
  ChannelMutation: {
    joinById: join<JoinAnswers & { id: string; mayJoinSubChannelIfFull?: boolean }>((args, context) => {
      const { community, session, viewer } = context;
      const channel = community.channels.get(args.id);
      const others = args.mayJoinSubChannelIfFull ? (channel?.group.channels ?? []) : [];
      let result = community.channels.join(viewer, channel, args, session);
      // Goes on only while the answer is FULL, so a wrong password ends the search at once. If 11
      // is full and 11:2 has room, a request for 11 ends in 11:2.
      for (const other of others) {
        if ('channel' in result || result.error.type !== 'FULL') break;
        result = community.channels.join(viewer, other, args, session);
      }
      return result;
    }),
    joinByGroupId: join<JoinAnswers & { id: string }>((args, { community: { channels }, session, viewer }) =>
      channels.join(viewer, channels.groupWithId(args.id)?.channels[0], args, session),
    ),
    joinByName: join<JoinAnswers & { name: string }>((args, { community: { channels }, session, viewer }) => {
      const channel = channels.named(args.name);
      return channel ? channels.join(viewer, channel, args, session) : channels.create(viewer, args.name, session);
    }),
    /** Joins the channel that the member last visited, if they want that and are allowed to enter. */
    initialJoin(_, { force }: { force?: boolean }, context) {
      const { channels, settings } = context.community;
      const { session, viewer } = context;
      if (!force && settings.client.of(viewer).initialJoinBehavior !== 'ENABLED') return { channels: [] };
      const known = channels.visited.of(viewer).map(group => group.channels[0]);
      // The current channel comes first, so a member who is already inside stays there. A
      // candidate that is undefined yields an error and the loop moves on. As no password is
      // passed, a protected channel only opens to its owner or to someone already in it.
      for (const channel of [channels.whereIs(viewer), ...known, channels.named('Lagerfeuer')]) {
        const result = channels.join(viewer, channel, { confirmed: true }, session);
        if ('channel' in result) return { channels: [result.channel] };
      }
      return { channels: [] };
    },
    leave(_, _args, context) {
      const { community, session, viewer } = context;
      // If another client of the member holds the seat, this session must not remove them from the
      // channel.
      if (community.channels.whereIs(viewer, session)) community.channels.leave(viewer);
      rememberStart(context, false);
      return { error: null };
    },
    sendMessage(_, { id, text }: { id: string; text: string }, { community, session, viewer }) {
      const channel = community.channels.whereIs(viewer, session);
      // Also rejects a viewer who is in no channel, because undefined never equals the id.
      if (channel?.id !== id) return { error: 'NOT_IN_CHANNEL' };
      community.commands.speak(viewer, channel, text, session);
      return { error: null };
    },
  },
  Channel: {
    participants: (channel: Channel, _args, context) =>
      isWithin(channel, context) ? channel.participants.map(user => ({ user })) : [],
    recentMessages: (channel: Channel, _args, context) =>
      isWithin(channel, context)
        ? channel.messages.filter(({ sender }) => !context.community.relations.ignores(context.viewer, sender))
        : [],
  },
  ChannelParticipant: {
    nicklistPriority: ({ user }: { user: Member }) => nicklistPriorityOf(user),
  },
};
