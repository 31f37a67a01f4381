/*
 * Changes friendships, friend requests and watchlists and answers queries about them. A mutation
 * looks up the other member and calls the contacts class, which writes to the shared relations
 * first and then pushes events to the clients concerned. The friend state is stored for each side,
 * so both are written together, whereas a watchlist entry belongs to one side. A request leads
 * from NONE to a pair of request states, and from there to FRIENDS or back to NONE.
 */
import type { ContactListFilterType, FriendState } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import type { RequestContext, Resolver, Resolvers } from '../server/executable-schema.ts';
import { internalError, success } from './answers.ts';
import { partnerOf } from './conversations.ts';

const WATCHLIST_LIMIT = 100;

/** Manages friendships and watchlists, and notifies the members concerned. */
export class Contacts {
  constructor(private readonly community: Community) {}

  list(member: Member, type: ContactListFilterType | null = null): Member[] {
    const { conversations, mentoring, picora, relations } = this.community;
    // The lists are functions so that only the requested one is computed. Without a type all are
    // merged, and the Set keeps a friend who is also on the watchlist from appearing twice.
    const lists: Record<ContactListFilterType, () => Member[]> = {
      Friends: () => relations.friendsOf(member),
      Watchlist: () => relations.membersWith(member, ({ isOnWatchlist }) => isOnWatchlist),
      Picora: () => picora.matches.of(member).map(({ user }) => user),
      Mentee: () => mentoring.menteesOf(member),
      Latest: () =>
        conversations
          .list(member)
          .slice(0, 15)
          .map(conversation => partnerOf(member, conversation)),
    };
    return type ? lists[type]() : [...new Set(Object.values(lists).flatMap(read => read()))];
  }

  request(sender: Member, receiver: Member) {
    const { friendState } = this.community.relations.of(sender, receiver);
    // The other member has already asked, so this request counts as acceptance. The arguments are
    // swapped because the receiver sent the first request.
    if (friendState === 'REQUEST_RECEIVED') return this.befriend(receiver, sender);
    if (friendState !== 'NONE') return;
    this.setStates(sender, receiver, 'REQUEST_INITIATED', 'REQUEST_RECEIVED');
    this.tellBoth(sender, receiver, 'Added');
  }

  /** Accepts, rejects or withdraws a friend request. */
  settle(sender: Member, receiver: Member, isAccepted: boolean) {
    // The sender is whoever made the request, not whoever calls: withdrawing passes the viewer
    // first, accepting and declining pass the other member first. If no such request is open,
    // nothing happens.
    if (this.community.relations.of(sender, receiver).friendState !== 'REQUEST_INITIATED') return;
    if (isAccepted) return this.befriend(sender, receiver);
    this.setStates(sender, receiver, 'NONE');
    this.tellBoth(sender, receiver, 'Removed');
  }

  separate(one: Member, other: Member): void {
    if (this.community.relations.of(one, other).friendState !== 'FRIENDS') return;
    this.setStates(one, other, 'NONE');
    this.tellList(one, 'Friends', 'ContactRemovedEvent', other);
    this.tellList(other, 'Friends', 'ContactRemovedEvent', one);
  }

  watch(member: Member, other: Member, isWatched: boolean): void {
    this.community.relations.of(member, other).isOnWatchlist = isWatched;
    this.tellList(member, 'Watchlist', isWatched ? 'ContactAddedEvent' : 'ContactRemovedEvent', other);
  }

  tellList(member: Member, type: ContactListFilterType, event: string, user: Member): void {
    const concerns = ({ member: subscriber, args }: { member: Member; args: Record<string, unknown> }) => {
      const filter = args.filter as { type?: ContactListFilterType };
      // A subscription without a type hears of changes whichever list they concern.
      return subscriber === member && (!filter.type || filter.type === type);
    };
    this.community.pushes.send('contactListEvent', { __typename: event, user }, concerns);
  }

  /**
   * Sets the state without a test, so the caller must have checked for an open request. The
   * request disappears for both sides before the friend lists grow, and only the member who asked
   * first gets the happy moment.
   */
  befriend(sender: Member, receiver: Member): void {
    this.setStates(sender, receiver, 'FRIENDS');
    this.tellBoth(sender, receiver, 'Removed');
    for (const [one, other] of [
      [sender, receiver],
      [receiver, sender],
    ] as const) {
      this.tellList(one, 'Friends', 'ContactAddedEvent', other);
    }
    this.community.pushes.send('happyMomentEvent', { __typename: 'FriendRequestAccepted' }, sender);
  }

  /**
   * Writes both directions. A single state applies to both sides; a new request passes two,
   * because one side has initiated what the other has received.
   */
  private setStates(one: Member, other: Member, state: FriendState, otherState = state): void {
    const { pushes, relations } = this.community;
    for (const [member, friend, friendState] of [
      [one, other, state],
      [other, one, otherState],
    ] as const) {
      // Resets the seen flag with each change, so that a new friendship starts as unseen. This
      // must precede the pushes, since the friendState resolver reads the relation from the
      // viewer's side.
      Object.assign(relations.of(member, friend), { friendState, hasSeenProfileAfterFriendshipStarted: false });
      pushes.send('friendStateChanged', friend, member);
      pushes.send('userChanged', friend, ({ member: subscriber, args }) => {
        const config = args.config as { userId: string; fields: string[] };
        // Only subscriptions to this friend that ask for the FriendState field are concerned.
        return subscriber === member && config.userId === friend.id && config.fields.includes('FriendState');
      });
    }
  }

  /**
   * Each side receives an event about the opposite member, worded from its own point of view.
   */
  private tellBoth(sender: Member, receiver: Member, change: 'Added' | 'Removed'): void {
    const { pushes } = this.community;
    pushes.send('contactsEvent', { __typename: `SentFriendRequest${change}Event`, user: receiver }, sender);
    pushes.send('contactsEvent', { __typename: `ReceivedFriendRequest${change}Event`, user: sender }, receiver);
  }
}

/** Returns a resolver that changes the relation to another member. */
const withOtherMember =
  (act: (other: Member, context: RequestContext) => unknown): Resolver =>
  (_, { userId }: { userId: string }, context) => {
    const other = context.community.members.get(userId);
    // An unknown id and the viewer's own id are refused. An action that returns nothing counts as
    // success, while a returned object, such as an error, becomes the answer.
    return other && other !== context.viewer ? (act(other, context) ?? success) : internalError;
  };

function friendsOf(member: Member | undefined, { community: { privacy, relations }, viewer }: RequestContext) {
  if (!member) return undefined;
  const allowed = privacy.of(member).friendsPrivacyType;
  const isFriend = relations.of(member, viewer).friendState === 'FRIENDS';
  // Members see their own list whatever the setting. Hidden shuts out friends too, and a value
  // other than Public or Hidden admits only friends.
  const isVisible = member === viewer || allowed === 'Public' || (allowed !== 'Hidden' && isFriend);
  return isVisible ? relations.friendsOf(member) : undefined;
}

/**
 * An unknown member looks the same to the client as a hidden list. A visible list without entries
 * is still a FriendList, because an empty array is truthy.
 */
const asList = (friends: Member[] | undefined) =>
  friends ? { __typename: 'FriendList', friends } : { __typename: 'FriendsHiddenByPrivacy' };

export const contactsResolvers: Resolvers = {
  UserQuery: {
    contactList: (_, { filter }: { filter?: { type?: ContactListFilterType } }, { community, viewer }) => ({
      contacts: community.contacts.list(viewer, filter?.type),
    }),
  },
  ContactsQuery: {
    // Latest first, because clients add new requests at the top.
    sentFriendRequests: (_, _args, { community, viewer }) =>
      community.relations.membersWith(viewer, ({ friendState }) => friendState === 'REQUEST_INITIATED').reverse(),
    receivedFriendRequests: (_, _args, { community, viewer }) =>
      community.relations.membersWith(viewer, ({ friendState }) => friendState === 'REQUEST_RECEIVED').reverse(),
    friends: (_, { userId }: { userId: string }, context) =>
      asList(friendsOf(context.community.members.get(userId), context)),
    commonFriends(_, { userId }: { userId: string }, context) {
      const own = context.community.relations.friendsOf(context.viewer);
      // The privacy check comes first, so a hidden list stays hidden here too instead of showing
      // up as an empty one.
      return asList(friendsOf(context.community.members.get(userId), context)?.filter(friend => own.includes(friend)));
    },
  },
  ContactsMutation: {
    sendFriendRequest: withOtherMember((other, { community, viewer }) => {
      if (!community.relations.canWriteTo(viewer, other)) return { __typename: 'NotAllowedByReceiverError' };
      return community.contacts.request(viewer, other);
    }),
    cancelFriendRequest: withOtherMember((other, { community, viewer }) =>
      community.contacts.settle(viewer, other, false),
    ),
    acceptFriendRequest: withOtherMember((other, { community, viewer }) =>
      community.contacts.settle(other, viewer, true),
    ),
    declineFriendRequest: withOtherMember((other, { community, viewer }) =>
      community.contacts.settle(other, viewer, false),
    ),
    cancelFriendship: withOtherMember((other, { community, viewer }) => community.contacts.separate(viewer, other)),
    addToWatchlist: withOtherMember((other, { community, viewer }) => {
      // Counted before adding: with 99 entries one more is accepted, with 100 it is refused.
      const isFull = community.contacts.list(viewer, 'Watchlist').length >= WATCHLIST_LIMIT;
      if (isFull) return { __typename: 'WatchlistLimitReachedError', limit: WATCHLIST_LIMIT };
      return community.contacts.watch(viewer, other, true);
    }),
    removeFromWatchlist: withOtherMember((other, { community, viewer }) =>
      community.contacts.watch(viewer, other, false),
    ),
  },
  User: {
    friendState: (member: Member, _args, { community, viewer }) => community.relations.of(viewer, member).friendState,
    isOnWatchlist: (member: Member, _args, { community, viewer }) =>
      community.relations.of(viewer, member).isOnWatchlist,
    hasSeenProfileAfterFriendshipStarted: (member: Member, _args, { community, viewer }) =>
      community.relations.of(viewer, member).hasSeenProfileAfterFriendshipStarted,
  },
  UserMutation: {
    markProfileSeenAfterFriendshipStarted(_, { userId }: { userId: string }, { community, viewer }) {
      const other = community.members.get(userId);
      // Marks only the viewer's side; the other member's flag is separate.
      if (other) community.relations.of(viewer, other).hasSeenProfileAfterFriendshipStarted = true;
      return true;
    },
  },
};
