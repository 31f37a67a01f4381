import type {
  ChannelConnectionDisconnectedReason,
  ChannelJoinMutationResponseError,
} from '#connection/schema.generated.ts';
import { chatText } from '../community/chat-text.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import { Random } from '../community/random.ts';
import { type ChannelPlan, channelPlans } from '../seed/channels.ts';
import { smallTalk, themeTalk } from '../seed/small-talk.ts';
import { badgesOf } from './nick-badges.ts';

export interface ChannelGroup {
  readonly id: string;
  readonly plan: ChannelPlan;
  readonly channels: Channel[];
}

export interface Channel {
  readonly id: string;
  readonly name: string;
  readonly group: ChannelGroup;
  /** Sorted by arrival. */
  readonly participants: Member[];
  messages: ChannelMessage[];
}

export interface ChannelMessage {
  readonly __typename: 'ChannelMsgPublic' | 'ChannelMsgAction' | 'ChannelMsgSystem' | 'ChannelMsgPrivateGroup';
  readonly id: string;
  readonly sender: Member;
  readonly formattedText: string;
  readonly iconFormattedText?: string;
  readonly sentFromChannel?: Channel;
  readonly receiver?: readonly Member[];
}

/**
 * The channel that a member is in. The session belongs to the client that has joined it. It is undefined for members
 * without a client.
 */
interface Seat {
  readonly channel: Channel;
  readonly session?: string;
}

export type JoinResult = { channel: Channel } | { error: Partial<ChannelJoinMutationResponseError> };
export interface JoinAnswers {
  readonly password?: string;
  readonly confirmed?: boolean;
}

/** Number of recent messages that a member receives when they join. */
const RECENT_MESSAGES = 30;

/** All channels with their members and messages. */
export class Channels {
  readonly groups: ChannelGroup[] = [];
  /** The channels that each member has visited, latest first. */
  readonly visited: PerMember<ChannelGroup[]>;
  readonly searches = new PerMember<string[]>(({ nick }) => (nick === 'Anna' ? ['Quiz', 'Leipzig'] : []));
  /** The channels whose bots the member has silenced, and until when. */
  readonly silencedUntil = new PerMember<Map<ChannelGroup, number>>(() => new Map());
  /** Called for every message, so that simulated members can answer. */
  onMessage: ((channel: Channel, sender: Member) => void) | undefined;
  private readonly seats = new Map<Member, Seat>();
  private lastGroupId = 10;
  private lastMessageId = 700_000;

  constructor(private readonly community: Community) {
    for (const plan of channelPlans) this.open(plan);
    this.fill();
    this.visited = new PerMember(({ isNewcomer }) =>
      ['Lagerfeuer', 'Quorvan', 'Leipzig', 'Kochstudio', 'Flirt'].flatMap(name =>
        isNewcomer ? [] : (this.groupNamed(name) ?? []),
      ),
    );
  }

  get all(): Channel[] {
    return this.groups.flatMap(({ channels }) => channels);
  }

  get(id: string): Channel | undefined {
    return this.all.find(channel => channel.id === id);
  }

  named(name: string): Channel | undefined {
    const wanted = name.trim().toLowerCase();
    return this.all.find(channel => channel.name.toLowerCase() === wanted);
  }

  groupWithId(wanted: string): ChannelGroup | undefined {
    return this.groups.find(({ id }) => id === wanted);
  }

  groupNamed(name: string): ChannelGroup | undefined {
    const wanted = name.trim().toLowerCase();
    return this.groups.find(({ plan }) => plan.name.toLowerCase() === wanted);
  }

  /**
   * Returns the channel that the member is in. If a session is given, it must be the one that has joined the channel.
   */
  whereIs(member: Member, session?: string): Channel | undefined {
    const seat = this.seats.get(member);
    return seat && (!session || !seat.session || session === seat.session) ? seat.channel : undefined;
  }

  /** Lets a member join a channel. Without a session, the client that is already in a channel moves. */
  join(member: Member, channel: Channel | undefined, answers: JoinAnswers = {}, session?: string): JoinResult {
    if (!channel) return { error: { type: 'DOES_NOT_EXIST' } };
    const seat = this.seats.get(member);
    const error = seat?.channel === channel ? undefined : barrierFor(member, channel, answers);
    if (error) return { error };
    const isTakenOver = Boolean(session && seat?.session && session !== seat.session);
    if (isTakenOver) this.disconnect(member, 'OTHER_SESSION_CONNECTED');
    if (seat?.channel !== channel) this.enter(member, { channel, session: session ?? seat?.session });
    else this.seats.set(member, { channel, session: session ?? seat.session });
    if (isTakenOver || seat?.channel !== channel) {
      this.showBadges(channel, channel.participants, [member]);
      this.community.apps.openForChannel(member, channel);
    }
    const before = this.visited.of(member).filter(group => group !== channel.group);
    this.visited.set(member, [channel.group, ...before]);
    return { channel };
  }

  private enter(member: Member, seat: Seat): void {
    const { channel } = seat;
    this.leave(member);
    this.seats.set(member, seat);
    const others = [...channel.participants];
    channel.participants.push(member);
    this.tell(channel, { __typename: 'ChannelUserJoined', participant: { user: member } });
    this.showBadges(channel, [member], others);
    this.community.change(member, { currentOnlineChannelName: channel.name, latestOnlineChannelName: channel.name });
  }

  /** Called when a client reconnects with a new session after a lost connection. The member stays in the channel. */
  resume(member: Member, session: string | undefined): void {
    const seat = this.seats.get(member);
    const isDeserted = seat && !this.community.pushes.hasSubscription(member, other => other === seat.session);
    if (isDeserted) this.seats.set(member, { ...seat, session });
  }

  /** Removes the member from the channel and tells the client why. */
  disconnect(member: Member, reason: ChannelConnectionDisconnectedReason): void {
    const event = { __typename: 'ChannelConnectionDisconnected', reason };
    this.community.pushes.send(
      'systemEvent',
      event,
      subscriber => subscriber.member === member && this.whereIs(member, subscriber.session) !== undefined,
    );
  }

  leave(member: Member): void {
    const channel = this.whereIs(member);
    if (!channel) return;
    this.tell(channel, { __typename: 'ChannelUserLeft', user: member });
    this.seats.delete(member);
    channel.participants.splice(channel.participants.indexOf(member), 1);
    this.community.change(member, { currentOnlineChannelName: null });
    const { group } = channel;
    if (group.plan.isTemporary && channel.participants.length === 0) this.groups.splice(this.groups.indexOf(group), 1);
  }

  /**
   * Creates a channel when a member joins one that doesn't exist. Only members with a higher status can do this. The
   * channel is removed when the last member leaves.
   */
  create(member: Member, name: string, session?: string): JoinResult {
    if (member.status === 'NORMAL') return { error: { type: 'DOES_NOT_EXIST' } };
    if (!/^[\p{L}\d][\p{L}\d .&+-]*$/u.test(name)) return { error: { type: 'CHANNEL_NAME_CONTAINS_CORRUPT_CHAR' } };
    const group = this.open({
      name,
      category: 'USER_CHANNEL',
      about: '',
      scene: 'meadow',
      background: [32, 44, 66],
      highlight: [96, 140, 214],
      crowd: 0,
      isTemporary: true,
    });
    return this.join(member, group.channels[0], {}, session);
  }

  say(sender: Member, channel: Channel, text: string): void {
    this.publish(channel, { __typename: 'ChannelMsgPublic', sender, formattedText: chatText(text) });
    this.onMessage?.(channel, sender);
  }

  /**
   * Sends a message to all members of the channel, or only to some. Members who ignore or have silenced the sender
   * don't receive it.
   */
  publish(channel: Channel, content: Omit<ChannelMessage, 'id'>, onlyTo?: readonly Member[]): void {
    const msg: ChannelMessage = { id: String(++this.lastMessageId), ...content };
    if (!onlyTo) channel.messages = [...channel.messages, msg].slice(-RECENT_MESSAGES);
    const { clock, relations } = this.community;
    const receivers = (onlyTo ?? channel.participants).filter(
      member =>
        !relations.ignores(member, msg.sender) &&
        !(isByBot(msg) && (this.silencedUntil.of(member).get(channel.group) ?? 0) > clock.now()),
    );
    this.tell(channel, { __typename: 'ChannelMessageReceived', msg }, receivers);
  }

  tell(channel: Channel, event: object, members: readonly Member[] = channel.participants): void {
    this.community.pushes.send(
      'channelEvent',
      { ...event, channel },
      ({ member, session }) => members.includes(member) && this.whereIs(member, session) !== undefined,
    );
  }

  /** Notifies everyone in the member's channel of a change to the member's picture. */
  tellChannelOf(member: Member, __typename: 'ProfilePictureChanged' | 'ProfilePictureOverlaysChanged'): void {
    const channel = this.whereIs(member);
    if (channel) this.tell(channel, { __typename, user: member });
  }

  showBadges(channel: Channel, members: readonly Member[], to: readonly Member[]): void {
    const participants = badgesOf(members);
    if (participants.length > 0) this.tell(channel, { __typename: 'NicklistIconsAdded', participants }, to);
  }

  private open(plan: ChannelPlan): ChannelGroup {
    const group: ChannelGroup = { id: String(++this.lastGroupId), plan, channels: [] };
    for (const index of [plan.crowd].flat().keys()) {
      const suffix = index === 0 ? ['', ''] : [`:${index + 1}`, ` ${index + 1}`];
      const channel = { id: group.id + suffix[0], name: plan.name + suffix[1], group, participants: [], messages: [] };
      group.channels.push(channel);
    }
    this.groups.push(group);
    return group;
  }

  /** Puts the online members into channels and creates earlier messages. */
  private fill(): void {
    const random = new Random('seats');
    const { members } = this.community;
    const regulars = this.groups.flatMap(({ plan }) => plan.regulars ?? []);
    let waiting = members.all.filter(({ isOnline, nick }) => isOnline && !regulars.includes(nick));
    for (const { plan, channels } of this.groups) {
      for (const [index, channel] of channels.entries()) {
        const seated = index === 0 ? (plan.regulars ?? []).map(nick => members.named(nick)) : [];
        const guests = [...seated, ...random.some(waiting, [plan.crowd].flat()[index] ?? 0)];
        waiting = waiting.filter(member => !guests.includes(member));
        for (const guest of guests) {
          guest.isOnline = true;
          channel.participants.push(guest);
          this.seats.set(guest, { channel });
          guest.currentOnlineChannelName = guest.latestOnlineChannelName = channel.name;
        }
        const talks = random.some([...smallTalk, ...(themeTalk[plan.category] ?? [])], guests.length > 2 ? 4 : 0);
        channel.messages = talks
          .flatMap(talk =>
            castTalk(
              talk,
              guests.filter(({ isAppBot }) => !isAppBot),
              random,
            ),
          )
          .map(([sender, text]) => ({
            __typename: 'ChannelMsgPublic',
            id: String(++this.lastMessageId),
            sender,
            formattedText: chatText(text),
          }));
      }
    }
  }
}

/** Whether silencing a channel's bots hides the message. Answers to the member's own commands are always sent. */
const isByBot = ({ __typename, sender }: ChannelMessage) => sender.isAppBot && __typename !== 'ChannelMsgSystem';

/** Assigns the letters of a sample talk to members. If there are too few members, they play several parts. */
export function castTalk(
  talk: readonly string[],
  members: readonly Member[],
  random: Random,
): (readonly [Member, string])[] {
  const cast = random.some(members, 4).sort(() => random.next() - 0.5);
  return talk.flatMap(line => {
    const speaker = cast[(line.charCodeAt(0) - 65) % cast.length];
    return speaker ? [[speaker, line.slice(2)] as const] : [];
  });
}

function barrierFor(member: Member, { group: { plan }, participants }: Channel, { password, confirmed }: JoinAnswers) {
  const { barrier, isAdult, owner } = plan;
  const age = member.age ?? 0;
  if (owner === member.nick) return undefined;
  if (isAdult && age < 18) return { type: 'TOO_YOUNG', minAge: 18 } as const;
  if (isAdult && !confirmed) return { type: 'NO_CONFIRMATION_GIVEN' } as const;
  if (plan.password && plan.password !== password) return { type: 'INCORRECT_PASSWORD' } as const;
  if (barrier?.type === 'FULL' && participants.length < (barrier.maxUser ?? 0)) return undefined;
  if (barrier?.type === 'TOO_YOUNG' && age >= (barrier.minAge ?? 0)) return undefined;
  if (barrier?.type === 'STATUS_TOO_LOW' && member.status !== 'NORMAL' && member.status !== 'FAMILY') return undefined;
  return barrier;
}
