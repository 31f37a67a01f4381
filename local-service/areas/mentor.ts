import type { MentorPauseState } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import { plain, richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Resolvers } from '../server/executable-schema.ts';
import { success } from './answers.ts';
import { smileyOfCode } from './smileybox.ts';

/** Old hands who take newcomers by the hand, and earn points by it. */
export class Mentoring {
  readonly statuses = new PerMember(({ nick, status, mentorPoints }: Member) => ({
    __typename:
      nick === 'Anna' ? 'MentorStatusActive' : status === 'NORMAL' ? 'MentorStatusDisabled' : 'MentorStatusAvailable',
    pauseState: 'NotPaused' as MentorPauseState,
    mentorPoints: mentorPoints ?? 0,
    previousMentorLevelBoundary: 100,
    mentorLevelBoundary: 200,
    nextMentorReward: { icon: smileyOfCode.get(':könig:')?.image ?? richText(plain('★')), title: 'Krönchen-Smiley' },
    conversationStartedCount: 3,
    conversationStartedBoundary: 5,
  }));
  private readonly mentees = new PerMember<Map<Member, 'Mentee' | 'PotentialMentee'>>(({ nick }) => {
    const { members } = this.community;
    if (nick !== 'Anna') return new Map();
    return new Map([
      [members.named('Kichererbse'), 'Mentee'],
      [members.named('Clara'), 'PotentialMentee'],
    ]);
  });

  constructor(private readonly community: Community) {}

  menteesOf(mentor: Member): Member[] {
    return [...this.mentees.of(mentor).keys()];
  }

  statusOf(mentor: Member, other: Member): 'None' | 'Mentee' | 'PotentialMentee' {
    return this.mentees.of(mentor).get(other) ?? 'None';
  }

  /** A newcomer is offered to the mentor, becomes a mentee, or is gone again. */
  set(mentor: Member, user: Member, status: 'None' | 'Mentee' | 'PotentialMentee'): void {
    const mentees = this.mentees.of(mentor);
    if (status === 'None') mentees.delete(user);
    else mentees.set(user, status);
    const event = {
      None: { __typename: 'PotentialMenteeRemovedEvent', user },
      PotentialMentee: { __typename: 'PotentialMenteeAddedEvent', user },
      Mentee: { __typename: 'MentorAchievedEvent', mentee: user },
    }[status];
    this.community.pushes.send('mentorEvent', event, mentor);
  }

  change(member: Member, change: object): void {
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
