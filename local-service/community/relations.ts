import type { FriendState, IgnoreState } from '#connection/schema.generated.ts';
import type { Member } from './member.ts';

/** The relation of one member to another. The opposite direction has a record of its own. */
export interface Relation {
  friendState: FriendState;
  ignoreState: IgnoreState;
  isOnWatchlist: boolean;
  hasSeenProfileAfterFriendshipStarted: boolean;
  /** Whether the member accepts pictures from the other one. */
  acceptsImages: boolean;
}

export class Relations {
  private readonly known = new Map<Member, Map<Member, Relation>>();

  of(member: Member, other: Member): Relation {
    const relations = this.known.get(member) ?? new Map<Member, Relation>();
    this.known.set(member, relations);
    const relation = relations.get(other) ?? {
      friendState: 'NONE',
      ignoreState: 'NONE',
      isOnWatchlist: false,
      hasSeenProfileAfterFriendshipStarted: false,
      acceptsImages: false,
    };
    relations.set(other, relation);
    return relation;
  }

  /** Returns the members whose relation matches, latest last. */
  membersWith(member: Member, matches: (relation: Relation) => boolean): Member[] {
    return [...(this.known.get(member) ?? [])].filter(([, relation]) => matches(relation)).map(([other]) => other);
  }

  friendsOf(member: Member): Member[] {
    return this.membersWith(member, ({ friendState }) => friendState === 'FRIENDS');
  }

  ignores(member: Member, other: Member): boolean {
    return ['IGNORE', 'BLOCK'].includes(this.of(member, other).ignoreState);
  }

  /**
   * Whether the receiver can get messages from the sender. Ignoring someone blocks messages in both directions, except
   * for the private kind, which only hides the other member.
   */
  canWriteTo(sender: Member, receiver: Member): boolean {
    return (
      sender !== receiver &&
      receiver.nick !== '' &&
      !receiver.isLockedByAutomaticComplaint &&
      !this.ignores(sender, receiver) &&
      !this.ignores(receiver, sender)
    );
  }
}
