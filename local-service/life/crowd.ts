/*
 * Fills a channel with simulated guests and keeps them busy. Each order first stops the timers of
 * the previous one, then brings the channel to the requested size, and finally starts timers for
 * talking and moving. The guests are kept between orders and reused. The seeded generator makes
 * the same choices after every start.
 */
import type { Channel } from '../areas/channels.ts';
import { SECOND } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { smallTalk } from '../seed/small-talk.ts';

export interface CrowdOrder {
  readonly channel: string;
  /** Number of members in the channel, including those who are already there. */
  readonly members: number;
  readonly messagesPerSecond?: number;
  readonly movesPerSecond?: number;
}

/**
 * Flattens all talks into single lines without their first two characters, so that any guest can
 * say any line.
 */
const lines = smallTalk.flat().map(line => line.slice(2));

/** Fills a channel with simulated members who constantly write, join and leave. */
export class Crowd {
  private readonly random = new Random('crowd');
  private readonly guests: Member[] = [];
  private readonly running: (() => void)[] = [];

  constructor(private readonly community: Community) {}

  gather({ channel: name, members, messagesPerSecond = 0, movesPerSecond = 0 }: CrowdOrder): void {
    const { channels } = this.community;
    const channel = channels.named(name);
    if (!channel) throw new Error(`There is no channel "${name}"`);
    // Emptying the list while stopping keeps old timers from running beside the new ones. An
    // unknown channel throws before this, so the previous crowd continues.
    for (const stop of this.running.splice(0)) stop();
    // With 50 members wanted and 20 present, 30 are added. A negative number adds nobody.
    const missing = members - channel.participants.length;
    if (missing > 0) this.guests.push(...this.community.addSimulatedMembers(missing));
    for (const guest of this.guests) if (channel.participants.length < members) this.enter(guest, channel);
    // Only guests are sent away, so the channel stays above the number if other members alone
    // exceed it.
    for (const guest of this.guests) if (channel.participants.length > members) channels.leave(guest);
    this.repeat(messagesPerSecond, () => this.talk(channel));
    this.repeat(movesPerSecond, () => this.move(channel, members));
  }

  private repeat(timesPerSecond: number, action: () => void): void {
    // Four times per second gives an interval of a quarter of SECOND. Zero starts no timer.
    if (timesPerSecond > 0) this.running.push(this.community.repeat(SECOND / timesPerSecond, action));
  }

  private enter(guest: Member, channel: Channel): void {
    const { channels, presence } = this.community;
    presence.arrive(guest);
    channels.join(guest, channel, { confirmed: true, password: channel.group.plan.password });
  }

  private talk(channel: Channel): void {
    const present = this.guests.filter(guest => this.community.channels.whereIs(guest) === channel);
    if (present.length > 0) this.community.channels.say(this.random.pick(present), channel, this.random.pick(lines));
  }

  /** Lets a member leave if the channel is full. Otherwise lets one join. */
  private move(channel: Channel, members: number): void {
    const { channels } = this.community;
    const isFull = channel.participants.length >= members;
    // Selects guests inside a full channel and guests outside one that has room. At 50 of 50 one
    // leaves, and at 49 the next call brings one back. The pick is undefined if no guest
    // qualifies, hence the checks below.
    const guest = this.random.pick(this.guests.filter(each => (channels.whereIs(each) === channel) === isFull));
    if (guest && isFull) channels.leave(guest);
    else if (guest) this.enter(guest, channel);
  }
}
