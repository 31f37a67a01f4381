/*
 * Runs a photo voting game in which each player has a queue of candidates, a record of past
 * decisions and a list of admirers. A vote moves the candidate from the queue to the decisions,
 * makes or dissolves a match, and then updates the other player's admirers. Matches are stored per
 * member, so match and part work through both sides and send events to each. The status is
 * calculated from this state on request, and the resolvers pass the viewer into these steps.
 */
import type { PicoraVote } from '#connection/schema.generated.ts';
import { DAY, HOUR } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import { Random } from '../community/random.ts';
import type { RequestContext, Resolvers } from '../server/executable-schema.ts';
import { success } from './answers.ts';

interface Match {
  readonly user: Member;
  readonly matchedAt: string;
  isNew: boolean;
}

/**
 * Counted over the last DAY before the current time, not per calendar day. Members with
 * hasMurvelsPlus are exempt.
 */
const DAILY_VOTES = 25;

interface Game {
  enabled: boolean;
  /** The members that the player has judged, and when. Premium members can change a decision. */
  readonly judged: Map<Member, number>;
  /** The members to judge, next one first. */
  readonly candidates: Member[];
  /** The members who already like the player. */
  readonly admirers: Member[];
}

/** The photo game Picora. Two members who like each other are a match. */
export class Picora {
  readonly games: PerMember<Game>;
  readonly matches: PerMember<Match[]>;

  constructor(private readonly community: Community) {
    // This selection is made once, when the game is set up. A member who gains a picture later is
    // not added to it, but can still enter a queue through setAdmirer.
    const all = community.members.all.filter(
      ({ hasPicture, isAppBot, isProtected }) => hasPicture && !isAppBot && !isProtected,
    );
    this.games = new PerMember(member => {
      const random = new Random(`picora ${member.nick}`);
      const candidates = random.some(
        all.filter(other => other !== member && Number(other.id) > 2000),
        40,
      );
      // The order must be settled before the admirers are picked, because they are picked by
      // place: among 40 candidates these are places 1, 6, 11 and so on up to 36, eight in all. The
      // admirers are a separate array, so taking someone out of the queue later leaves them an
      // admirer.
      candidates.sort(() => random.next() - 0.5);
      // Every fifth candidate already likes the player, so that matches are frequent.
      return {
        enabled: member.nick !== 'Clara',
        judged: new Map(),
        candidates,
        admirers: candidates.filter((_, place) => place % 5 === 1),
      };
    });
    this.matches = new PerMember(member => {
      if (member.nick !== 'Anna') return [];
      const now = community.clock.now();
      // Places 0, 1 and 2 give matches 2, 32 and 62 hours old. The newest comes first, the same
      // order that match keeps by inserting at the front.
      return ['Tobi', 'Sternengucker', 'Nils'].map((nick, place) => ({
        user: community.members.named(nick),
        matchedAt: String(now - (place * 30 + 2) * HOUR),
        isNew: place === 0,
      }));
    });
  }

  vote(member: Member, id: string, vote: PicoraVote): void {
    const { admirers, candidates, judged } = this.games.of(member);
    // Members already judged are searched too, so that an earlier decision can be changed. An id
    // found in neither place is ignored.
    const candidate = [...candidates, ...judged.keys()].find(other => other.id === id);
    if (!candidate) return;
    remove(candidates, candidate);
    // Judging the same member again replaces the time in the map, so a changed decision takes up
    // one vote of the daily limit, not two.
    judged.set(candidate, this.community.clock.now());
    // A NO also dissolves an existing match; part returns at once if there is none. The isMatched
    // check keeps a repeated YES from adding the match twice.
    if (vote === 'NO') this.part(member, candidate);
    else if (admirers.includes(candidate) && !this.isMatched(member, candidate)) this.match(member, candidate);
    // This comes after match, so that isMatched is already true in setAdmirer and the voter is not
    // put back into the queue of someone they have just matched.
    this.setAdmirer(candidate, member, vote === 'YES');
  }

  /** Updates the number of members who like the player, and makes the new admirer one of the next candidates. */
  private setAdmirer(liked: Member, admirer: Member, isAdmirer: boolean): void {
    const game = this.games.of(liked);
    const { admirers, candidates, judged } = game;
    // Without a change there is no event, and nobody can be entered as an admirer twice.
    if (admirers.includes(admirer) === isAdmirer) return;
    if (isAdmirer) admirers.push(admirer);
    else remove(admirers, admirer);
    const isToBeJudged = isAdmirer && !judged.has(admirer) && !this.isMatched(liked, admirer);
    // Inserted in second place, because the first candidate is the one the player is currently
    // shown. In an empty queue the admirer becomes the first.
    if (isToBeJudged && !candidates.includes(admirer)) candidates.splice(1, 0, admirer);
    const event = { __typename: 'PicoraPotentialMatchCountChanged', potentialMatchCount: potentialMatchCount(game) };
    this.community.pushes.send('picoraEvent', event, liked);
  }

  /** A match no longer counts as new once the member has written to them. */
  noteMessage(sender: Member, receiver: Member): void {
    // Only the sender's own entry changes; the receiver's entry for the same match keeps its flag.
    const match = this.matches.of(sender).find(({ user }) => user === receiver);
    if (match) match.isNew = false;
  }

  isMatched(one: Member, other: Member): boolean {
    return this.matches.of(one).some(({ user }) => user === other);
  }

  /**
   * Callers must check isMatched first, since a second call would add a second entry on both
   * sides. Each pass of the loop handles one member's queue, match list and events.
   */
  match(one: Member, other: Member): void {
    for (const [member, user] of [
      [one, other],
      [other, one],
    ] as const) {
      remove(this.games.of(member).candidates, user);
      this.matches.of(member).unshift({ user, matchedAt: String(this.community.clock.now()), isNew: true });
      this.community.pushes.send('picoraEvent', { __typename: 'PicoraMatchAdded', newMatch: user }, member);
      this.community.contacts.tellList(member, 'Picora', 'ContactAddedEvent', user);
    }
  }

  part(one: Member, other: Member): void {
    if (!this.isMatched(one, other)) return;
    for (const [member, user] of [
      [one, other],
      [other, one],
    ] as const) {
      // Stores a new array instead of changing the old one, so a list fetched before this call
      // still contains the removed match.
      this.matches.set(
        member,
        this.matches.of(member).filter(match => match.user !== user),
      );
      this.community.pushes.send('picoraEvent', { __typename: 'PicoraMatchRemoved', removedMatch: user }, member);
      this.community.contacts.tellList(member, 'Picora', 'ContactRemovedEvent', user);
    }
  }
}

/**
 * The check is needed because indexOf gives -1 for an absent member, and splice would then remove
 * the last one.
 */
function remove(members: Member[], member: Member): void {
  if (members.includes(member)) members.splice(members.indexOf(member), 1);
}

/**
 * Admirers whom the player has already judged are no longer in the queue and do not count.
 */
const potentialMatchCount = ({ admirers, candidates }: Game) =>
  admirers.filter(admirer => candidates.includes(admirer)).length;

function statusFor({ community, viewer }: RequestContext) {
  const game = community.picora.games.of(viewer);
  const { candidates, enabled, judged } = game;
  const judgedToday = [...judged.values()].filter(time => time > community.clock.now() - DAY);
  // The order is the priority, as the first obstacle that applies is reported: a viewer without a
  // picture and without candidates gets NO_PHOTO. Any obstacle also hides the current candidate.
  const obstacles = {
    NO_PHOTO: !viewer.hasPicture,
    LIMIT_REACHED: judgedToday.length >= DAILY_VOTES && !viewer.hasMurvelsPlus,
    NO_MATCHES: candidates.length === 0,
  };
  const obstacle = Object.entries(obstacles).find(([, isThere]) => isThere)?.[0] ?? null;
  return {
    currentCandidate: obstacle ? null : candidates[0],
    prefetchImageUrls: candidates.slice(1, 4),
    votingUnavailableReason: obstacle,
    isPremium: viewer.hasMurvelsPlus,
    potentialMatchCount: potentialMatchCount(game),
    enabled,
  };
}

const imageUrl = (member: Member, _args: unknown, { origin }: RequestContext) => `${origin}/photos/picora-${member.id}`;

export const picoraResolvers: Resolvers = {
  PicoraQuery: {
    // A null limit must become undefined, because slice would treat null as 0 and return no
    // matches.
    matches: (_, { limit }: { limit?: number }, { community, viewer }) =>
      community.picora.matches.of(viewer).slice(0, limit ?? undefined),
    status: (_, _args, context) => statusFor(context),
    picoraUser: (_, { id }: { id: string }, { community }) => community.members.get(id),
    enabled: (_, _args, { community, viewer }) => community.picora.games.of(viewer).enabled,
  },
  PicoraMutation: {
    // Only an unknown id is an error. For a known member who is not a match, part does nothing and
    // the answer is still SUCCESS.
    removeMatchedUser(_, { id }: { id: string }, { community, viewer }) {
      const other = community.members.get(id);
      if (!other) return 'ERROR';
      community.picora.part(viewer, other);
      return 'SUCCESS';
    },
    markAllPicoraContactsAsSeen(_, _args, { community, viewer }) {
      for (const match of community.picora.matches.of(viewer)) match.isNew = false;
      return success;
    },
    vote(_, { id, type }: { id: string; type: PicoraVote }, { community, viewer }) {
      community.picora.vote(viewer, id, type);
      return {};
    },
    setPicoraEnabled(_, { enabled }: { enabled: boolean }, { community, viewer }) {
      community.picora.games.of(viewer).enabled = enabled;
      community.pushes.send('picoraEvent', { __typename: 'PicoraEnabledChanged', enabled }, viewer);
      return success;
    },
  },
  PicoraVoteResponse: {
    // Resolved after the vote mutation has returned its empty object, so the status already
    // includes that vote.
    newStatus: (_, _args, context) => statusFor(context),
  },
  PicoraStatus: {
    prefetchImageUrls: ({ prefetchImageUrls }: { prefetchImageUrls: Member[] }, args, context) =>
      prefetchImageUrls.map(member => imageUrl(member, args, context)),
  },
  PicoraUser: {
    isPotentialMatch: (member: Member, _args, { community, viewer }) =>
      community.picora.games.of(viewer).admirers.includes(member),
    /** Without premium, a candidate's name is only visible if the candidate already likes the viewer. */
    userInfo: (member: Member, _args, { community, viewer }) =>
      viewer.hasMurvelsPlus || community.picora.games.of(viewer).admirers.includes(member) ? member : null,
    imageUrl,
    hasAlbumPhotos: (member: Member, _args, { community }) => community.albums.photosOf(member).length > 0,
  },
};
