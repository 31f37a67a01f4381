/*
 * Answers the client's queries for the channel list: categories, search, suggestions and the
 * details shown with a channel group. The queries filter the community's groups by the viewer's
 * settings and privacy choices, and mostly sort them by the number of participants. They return
 * the group objects themselves, and the resolvers for the schema's types then derive names,
 * colours, picture addresses and contacts from them. Nothing is cached, so sizes and contacts are
 * worked out anew for each request.
 */
import type { ChannelCategoryType } from '#connection/schema.generated.ts';
import type { Member } from '../community/member.ts';
import type { SceneName } from '../pictures/scenes.ts';
import { categoryNames } from '../seed/channels.ts';
import type { RequestContext, Resolvers } from '../server/executable-schema.ts';
import { success } from './answers.ts';
import type { Channel, ChannelGroup } from './channels.ts';

/**
 * Holds the full list of groups, which the channelGroups field shortens later. The id is what the
 * category query searches for.
 */
interface Category {
  readonly id: string;
  readonly name: string;
  readonly groups: readonly ChannelGroup[];
}

/**
 * Adds up the participants of the group's channels: 12 in one and 5 in another make 17.
 */
const sizeOf = ({ channels }: ChannelGroup) => channels.reduce((sum, { participants }) => sum + participants.length, 0);
/**
 * Puts the largest group first.
 */
const bySize = (one: ChannelGroup, other: ChannelGroup) => sizeOf(other) - sizeOf(one);
const sceneUrl = (origin: string, scene: SceneName, seed: string) => `${origin}/pics/scenes/${scene}-${seed}.svg`;

function asColor([red, green, blue]: readonly [number, number, number]) {
  return { red, green, blue, alpha: 1 };
}

/**
 * Weighs the colour parts differently and compares the sum with a limit. A grey of 100 gives 100 +
 * 250 + 200 = 550 and is dark, while a grey of 110 gives 605 and is not.
 */
const isDark = ([red, green, blue]: readonly [number, number, number]) => red + 2.5 * green + 2 * blue < 560;

/** Returns the categories that the member has chosen, in their order. */
function categoriesFor({ community: { channels, settings }, viewer }: RequestContext): Category[] {
  // A member without stored categories gets an empty list.
  const chosen = settings.client.of(viewer).channelListCategories?.categories ?? [];
  return chosen.filter(({ active }) => active).map(({ category }) => categoryOf(category, channels.groups));
}

function categoryOf(type: ChannelCategoryType, groups: readonly ChannelGroup[]): Category {
  // Leaves out temporary groups and those with a password. The filter also makes a new array, so
  // the sort below doesn't reorder the community's own list.
  const members = groups.filter(({ plan }) => plan.category === type && !plan.isTemporary && !plan.password);
  return { id: type.toLowerCase(), name: categoryNames[type], groups: members.sort(bySize) };
}

/**
 * Keeps the order of the stored visits instead of sorting by size. Groups that no longer exist are
 * dropped, and adult ones appear only if the viewer's privacy settings allow it.
 */
function lastVisited({ community: { channels, privacy }, viewer }: RequestContext): Category {
  const showsAdult = privacy.of(viewer).adultChannelsShownInLastVisited;
  const groups = channels.visited
    .of(viewer)
    .filter(group => channels.groups.includes(group) && (showsAdult || !group.plan.isAdult));
  return { id: 'lastvisited', name: 'Zuletzt besucht', groups };
}

/**
 * Leaves out adult groups whatever the viewer's settings are. Unlike in categoryOf, temporary
 * groups stay in.
 */
function popular({ community }: RequestContext): Category {
  const groups = community.channels.groups.filter(({ plan }) => !plan.isAdult && !plan.password);
  return { id: 'popular', name: 'Beliebt', groups: groups.sort(bySize) };
}

/**
 * Undefined if the viewer hasn't chosen the games category or has it switched off, so callers need
 * a fallback.
 */
const games = (context: RequestContext) => categoriesFor(context).find(({ id }) => id === 'games');

/** Returns the members whose pictures are shown with a channel. Friends come first. */
function preview(members: readonly Member[], { community: { relations }, viewer }: RequestContext) {
  const friends = members.filter(member => relations.of(viewer, member).friendState === 'FRIENDS');
  // Leaves out friends, so that nobody on both lists is shown twice.
  const watchlist = members.filter(member => !friends.includes(member) && relations.of(viewer, member).isOnWatchlist);
  // Other members need a picture and are cut to eight below. Friends and watchlist members are
  // listed without either condition.
  const others = members.filter(
    member => member.hasPicture && !friends.includes(member) && !watchlist.includes(member),
  );
  return { friends, watchlist, others: others.slice(0, 8) };
}

const membersOf = ({ channels }: ChannelGroup) => channels.flatMap(({ participants }) => participants);
const contactsAmong = (members: readonly Member[], context: RequestContext) => {
  const { friends, watchlist } = preview(members, context);
  return [...friends, ...watchlist];
};

/**
 * Ignores case. An empty prefix matches any text.
 */
const startsWith = (prefix: string) => (text: string) => text.toLowerCase().startsWith(prefix.toLowerCase());

export const channelListResolvers: Resolvers = {
  ChannelQuery: {
    channelGroups(
      _,
      { prefix, includeCategory }: { prefix: string; includeCategory?: boolean },
      { community, viewer },
    ) {
      // Search has its own privacy setting for adult groups, separate from the one for last
      // visited channels.
      const showsAdult = community.privacy.of(viewer).nsfwSearchEntriesVisible;
      // The texts that the prefix is compared with. One match is enough, so with includeCategory a
      // group can be found by a keyword although its name begins differently.
      const names = ({ plan }: ChannelGroup) => [
        plan.name,
        ...(includeCategory ? [categoryNames[plan.category], ...(plan.keywords ?? [])] : []),
      ];
      return community.channels.groups
        .filter(group => !group.plan.password && (showsAdult || !group.plan.isAdult))
        .filter(group => names(group).some(startsWith(prefix)))
        .sort(bySize);
    },
    initialAutoCompletionChannelGroups: (_, _args, context) => popular(context).groups.slice(0, 10),
    channelGroup: (_, { name }: { name: string }, { community }) => community.channels.groupNamed(name),
    // Uses the most popular groups as ads, three if no limit is given. The campaign id is just the
    // place in this list, starting at 1.
    channelAds: (_, { limit }: { limit?: number }, context) =>
      popular(context)
        .groups.slice(0, limit ?? 3)
        .map((channelGroup, index) => ({ adCampaignId: index + 1, channelGroup })),
    categories: (_, _args, context) => categoriesFor(context),
    recommendedCategories: (_, _args, context) => ({ lastVisited: lastVisited(context), popular: popular(context) }),
    // Both lists are empty if the viewer hasn't chosen the games category. The top list has only
    // groups with a game in their plan.
    gameCategories: (_, _args, context) => ({
      top: games(context)?.groups.filter(({ plan }) => plan.game) ?? [],
      all: games(context) ?? { id: 'games', name: categoryNames.GAMES, groups: [] },
    }),
    // Finds only the two fixed categories and those that the viewer has active. Another id gives
    // undefined.
    category: (_, { id }: { id: string }, context) =>
      [lastVisited(context), popular(context), ...categoriesFor(context)].find(category => category.id === id),
    // Keeps the order of the ids. An unknown id becomes an empty array, which flatMap drops.
    channelGroupsByIds: (_, { ids }: { ids: string[] }, { community }) =>
      ids.flatMap(id => community.channels.groupWithId(id) ?? []),
    dashboardChannelGroups: (_, _args, context) => popular(context).groups.slice(0, 4),
    previousSearches: (_, _args, { community, viewer }) => community.channels.searches.of(viewer),
  },
  ChannelMutation: {
    addPreviousSearch(_, { text }: { text: string }, { community: { channels }, viewer }) {
      // Moves a repeated search to the end and keeps the last five: with a, b, c, d, e stored, b
      // gives a, c, d, e, b, and a new f then pushes out a.
      channels.searches.set(viewer, [...channels.searches.of(viewer).filter(known => known !== text), text].slice(-5));
      return success;
    },
  },
  ChannelCategory: {
    channelGroups: ({ groups }: Category, { first }: { first: number }) => groups.slice(0, first),
  },
  ChannelGroup: {
    name: ({ plan }: ChannelGroup) => plan.name,
    // Passes the group itself on, so the resolvers of ChannelGroupInfo work on a ChannelGroup as
    // well.
    info: (group: ChannelGroup) => group,
    onlineContacts: (group: ChannelGroup, _args, context) => contactsAmong(membersOf(group), context),
    previewMembers: (group: ChannelGroup, _args, context) => preview(membersOf(group), context),
  },
  ChannelGroupInfo: {
    backgroundColor: ({ plan }: ChannelGroup) => asColor(plan.background),
    previewImageUrl: ({ id, plan }: ChannelGroup, _args, { origin }) => sceneUrl(origin, plan.scene, `${id}-square`),
    previewImageInfo: ({ id, plan }: ChannelGroup, _args, { origin }) => ({
      url: sceneUrl(origin, plan.scene, `${id}-square`),
      urlBlurred: sceneUrl(origin, plan.scene, `${id}-blurred`),
    }),
    isSpecialPreviewImage: ({ plan }: ChannelGroup) => Boolean(plan.game),
    shortDescription: ({ plan }: ChannelGroup) => plan.about,
    // A user channel has no main category here, though categoryNames below still lists its
    // category.
    mainCategoryName: ({ plan }: ChannelGroup) =>
      plan.category === 'USER_CHANNEL' ? null : categoryNames[plan.category],
    isMyChannel: ({ plan }: ChannelGroup) => Boolean(plan.owner),
    isAdultChannel: ({ plan }: ChannelGroup) => Boolean(plan.isAdult),
    categoryNames: ({ plan }: ChannelGroup) => [categoryNames[plan.category]],
    searchKeywords: ({ plan }: ChannelGroup) => plan.keywords ?? [],
    // The ending of the picture's name follows the background colour: "dim" for a dark one and
    // "pale" for a light one.
    backgroundImageInfo: ({ id, plan }: ChannelGroup, _args, { origin }) => ({
      mode: plan.backgroundMode ?? 'COVER',
      url: sceneUrl(origin, plan.scene, `${id}-${isDark(plan.background) ? 'dim' : 'pale'}`),
    }),
    highlightColor: ({ plan }: ChannelGroup) => asColor(plan.highlight),
    highlightColorCondensedPrivateMessage: ({ plan }: ChannelGroup) =>
      plan.hasNoPrivateColor ? null : asColor(plan.highlight),
  },
  TopGameChannel: {
    group: (group: ChannelGroup) => group,
    // The game is optional in the plan, so the game fields are undefined for a group without one.
    longDescription: ({ plan }: ChannelGroup) => plan.game?.about,
    headerImage: ({ id, plan }: ChannelGroup, _args, { origin }) => sceneUrl(origin, plan.scene, id),
    glowOverlay: ({ plan }: ChannelGroup, _args, { origin }) => (plan.game?.glows ? `${origin}/pics/glow.svg` : null),
    games: ({ plan }: ChannelGroup, _args, { origin }) =>
      plan.game?.games.map(scene => ({ pictureUrl: sceneUrl(origin, scene, 'game-square') })),
    gameCount: ({ plan }: ChannelGroup) => plan.game?.gameCount,
  },
  Channel: {
    onlineUserCount: ({ participants }: Channel) => participants.length,
    onlineContacts: ({ participants }: Channel, _args, context) => contactsAmong(participants, context),
    previewMembers: ({ participants }: Channel, _args, context) => preview(participants, context),
    groupInfo: ({ group }: Channel) => group,
  },
};
