import type { Member } from '../community/member.ts';
import type { Asking, Resolvers } from '../server/executable-schema.ts';
import type { Channel, JoinAnswers, JoinResult } from './channels.ts';
import { smileyOfCode } from './smileybox.ts';

const badges: Partial<Record<string, readonly [smiley: string, color: string]>> = {
  ADMIN: ['könig', 'Red'],
  SYSADMIN: ['könig', 'Red'],
  HONOR: ['sternchen', 'Gold'],
  VIVOZA: ['klee', 'Blue'],
};

/** Those with some standing are marked in the nick list, and stand further up. */
function badgeOf(user: Member) {
  const [smiley, nicklistColor] = badges[user.status ?? ''] ?? [];
  const picture = smiley && smileyOfCode.get(`:${smiley}:`)?.image.replaceAll('26', '14');
  if (!picture) return [];
  return [
    {
      user,
      nicklistColor,
      iconsToAdd: [{ iconName: `status-${smiley}`, iconFormattedText: picture, listType: 'SUFFIX' }],
    },
  ];
}

const priorityOf = ({ status }: Member) => (status === 'ADMIN' || status === 'SYSADMIN' ? 20 : 0);

/** Whoever comes in is greeted, and gets what belongs to the channel. */
function welcome(result: JoinResult, { community, viewer }: Asking): JoinResult {
  if ('channel' in result) {
    const { channel } = result;
    const participants = channel.participants.flatMap(badgeOf);
    community.later(100, () =>
      community.channels.tell(channel, { __typename: 'NicklistIconsAdded', participants }, [viewer]),
    );
    community.apps.enterChannel(viewer, channel);
  }
  return result;
}

export const channelResolvers: Resolvers = {
  ChannelQuery: {
    channel: (_, { id }: { id: string }, { community }) => community.channels.get(id),
    channelForCurrentSession: (_, _args, { community, viewer }) => community.channels.whereIs(viewer),
  },
  ChannelMutation: {
    joinById(_, args: JoinAnswers & { id: string; mayJoinSubChannelIfFull?: boolean }, asking) {
      const { channels } = asking.community;
      return welcome(channels.join(asking.viewer, channels.get(args.id), args), asking);
    },
    joinByGroupId(_, args: JoinAnswers & { id: string }, asking) {
      const { channels } = asking.community;
      return welcome(channels.join(asking.viewer, channels.group(args.id)?.channels[0], args), asking);
    },
    joinByName(_, args: JoinAnswers & { name: string }, asking) {
      const { channels } = asking.community;
      const channel = channels.named(args.name);
      return welcome(
        channel ? channels.join(asking.viewer, channel, args) : channels.create(asking.viewer, args.name),
        asking,
      );
    },
    /** Back to where the member sat last, if they want that. */
    initialJoin(_, { force }: { force?: boolean }, asking) {
      const { community, viewer } = asking;
      const wantsIt = community.settings.client.of(viewer).initialJoinBehavior === 'ENABLED';
      const last = community.channels.whereIs(viewer) ?? community.channels.visited.of(viewer)[0]?.channels[0];
      if (!last || !(force || wantsIt)) return { channels: [] };
      const result = welcome(community.channels.join(viewer, last, { confirmed: true }), asking);
      return 'channel' in result ? { channels: [result.channel] } : result;
    },
    leave(_, _args, { community, viewer }) {
      community.channels.leave(viewer);
      return { error: null };
    },
    sendMessage(_, { id, text }: { id: string; text: string }, { community, viewer }) {
      const channel = community.channels.whereIs(viewer);
      if (channel?.id !== id) return { error: 'NOT_IN_CHANNEL' };
      if (text.startsWith('/')) community.commands.runInChannel(viewer, channel, text);
      else community.channels.say(viewer, channel, text);
      community.smileybox.noteUse(viewer, text);
      return { error: null };
    },
  },
  Channel: {
    participants: ({ participants }: Channel) => participants.map(user => ({ user })),
    recentMessages: ({ messages }: Channel, _args, { community, viewer }) =>
      messages.filter(({ sender }) => !community.relations.ignores(viewer, sender)),
  },
  ChannelParticipant: {
    nicklistPriority: ({ user }: { user: Member }) => priorityOf(user),
  },
};
