/*
 * Keeps a mentor status for each member and a list of new members for each mentor, and moves both
 * forward as messages are sent. A newcomer is first offered as a potential mentee; noteMessage
 * then counts the mentor's opening message and turns the newcomer's answer into a mentorship with
 * points. Status changes go through change and mentee changes through set, so that the stored
 * value and the pushed event stay together.
 */
import type { MentorPauseState } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import { plain, richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Resolvers } from '../server/executable-schema.ts';
import { success } from './answers.ts';
import { smileyOfCode } from './smileybox.ts';

const POINTS_FOR_MENTEE = 10;

/** Mentors receive a reward for every hundred points. */
function levelOf(points: number) {
  // The boundaries enclose the current points: 230 gives 200 and 300, and exactly 300 already
  // gives 300 and 400.
  const reached = points - (points % 100);
  return { previousMentorLevelBoundary: reached, mentorLevelBoundary: reached + 100 };
}

/** Lets experienced members become mentors of new ones and earn points for it. */
export class Mentoring {
  /**
   * The points are copied from the member when a status is built, so a later gain has to be
   * written to both places, as achieve does.
   */
  readonly statuses = new PerMember(({ nick, status, mentorPoints }: Member) => ({
    __typename:
      nick === 'Anna' ? 'MentorStatusActive' : status === 'NORMAL' ? 'MentorStatusDisabled' : 'MentorStatusAvailable',
    pauseState: 'NotPaused' as MentorPauseState,
    mentorPoints: mentorPoints ?? 0,
    ...levelOf(mentorPoints ?? 0),
    nextMentorReward: { icon: smileyOfCode.get(':könig:')?.image ?? richText(plain('★')), title: 'Krönchen-Smiley' },
    conversationStartedCount: 3,
    conversationStartedBoundary: 5,
  }));
  /**
   * Maps new members to their stage with this mentor. A missing entry means None, which is never
   * stored itself.
   */
  private readonly mentees = new PerMember<Map<Member, 'Mentee' | 'PotentialMentee'>>(({ nick }) => {
    const { members } = this.community;
    if (nick !== 'Anna') return new Map();
    return new Map([
      [members.named('Kichererbse'), 'Mentee'],
      [members.named('Schnattchen'), 'PotentialMentee'],
    ]);
  });

  constructor(private readonly community: Community) {}

  menteesOf(mentor: Member): Member[] {
    return [...this.mentees.of(mentor).keys()];
  }

  statusOf(mentor: Member, other: Member): 'None' | 'Mentee' | 'PotentialMentee' {
    return this.mentees.of(mentor).get(other) ?? 'None';
  }

  /** Changes the relation between a mentor and a new member, and notifies the mentor. */
  set(mentor: Member, user: Member, status: 'None' | 'Mentee' | 'PotentialMentee'): void {
    const mentees = this.mentees.of(mentor);
    // Deleting the entry keeps the member out of menteesOf, which lists the keys whatever their
    // stage.
    if (status === 'None') mentees.delete(user);
    else mentees.set(user, status);
    // All three events are built and the status picks one. The Mentee event carries the member as
    // mentee, the other two as user.
    const event = {
      None: { __typename: 'PotentialMenteeRemovedEvent', user },
      PotentialMentee: { __typename: 'PotentialMenteeAddedEvent', user },
      Mentee: { __typename: 'MentorAchievedEvent', mentee: user },
    }[status];
    this.community.pushes.send('mentorEvent', event, mentor);
  }

  /** Offers a new member to all active mentors. */
  offer(newcomer: Member): void {
    for (const member of this.community.members.all) {
      if (this.isActive(member)) this.set(member, newcomer, 'PotentialMentee');
    }
  }

  /**
   * Called for every message. A mentor's first message to a new member earns points. The new member's answer makes them
   * a mentee.
   */
  noteMessage(sender: Member, receiver: Member, isFirst: boolean): void {
    // The pair is checked from both sides, since either member may be the mentor. Counting a start
    // leaves the stage at PotentialMentee, so that the newcomer's answer can still match the
    // second check.
    if (isFirst && this.statusOf(sender, receiver) === 'PotentialMentee') this.countStart(sender);
    if (this.statusOf(receiver, sender) === 'PotentialMentee') this.achieve(receiver, sender);
  }

  private isActive(member: Member): boolean {
    return this.statuses.of(member).__typename === 'MentorStatusActive';
  }

  private countStart(mentor: Member): void {
    const { conversationStartedCount, conversationStartedBoundary } = this.statuses.of(mentor);
    // The count wraps at the boundary: with a boundary of 5, a count of 3 becomes 4, and the next
    // start gives 0, which pays one Murvel.
    const count = (conversationStartedCount + 1) % conversationStartedBoundary;
    this.change(mentor, { conversationStartedCount: count });
    if (count === 0) this.community.change(mentor, { murvelAmount: (mentor.murvelAmount ?? 0) + 1 });
  }

  private achieve(mentor: Member, mentee: Member): void {
    const { conversations } = this.community;
    // Leaving the PotentialMentee stage is what stops further answers from the same member from
    // earning points again.
    this.set(mentor, mentee, 'Mentee');
    // A mentor with 95 points reaches 105, so the boundaries move from 0 and 100 to 100 and 200.
    const mentorPoints = (mentor.mentorPoints ?? 0) + POINTS_FOR_MENTEE;
    mentor.mentorPoints = mentorPoints;
    this.change(mentor, { mentorPoints, ...levelOf(mentorPoints) });
    const content = { __typename: 'ConversationMentorAchievedMessageContent' } as const;
    // The notice names the mentee as sender but is shown only to the mentor. It goes through
    // notify, not send, so it doesn't come back to noteMessage.
    conversations.notify(conversations.between(mentor, mentee), { sender: mentee, content, onlyFor: mentor });
  }

  change(member: Member, change: object): void {
    // Object.assign returns its target, so the event carries the whole status and not just the
    // changed fields.
    const newStatus = Object.assign(this.statuses.of(member), change);
    this.community.pushes.send('mentorEvent', { __typename: 'MentorStatusChanged', newStatus }, member);
  }
}

export const mentorResolvers: Resolvers = {
  MentorQuery: {
    mentorStatus: (_, _args, { community, viewer }) => community.mentoring.statuses.of(viewer),
  },
  MentorMutation: {
    activateMentorSystem(_, _args, { community, viewer }) {
      // The type name doubles as the active flag: isActive compares it, so later offers include
      // this member.
      community.mentoring.change(viewer, { __typename: 'MentorStatusActive' });
      return success;
    },
    changeMentorPauseState(_, { state }: { state: MentorPauseState }, { community, viewer }) {
      community.mentoring.change(viewer, { pauseState: state });
      return success;
    },
  },
  User: {
    menteeStatus: (member: Member, _args, { community, viewer }) => community.mentoring.statusOf(viewer, member),
  },
};
