import type { Member } from '../community/member.ts';
import type { PushField } from '../community/pushes.ts';
import type { CrowdOrder } from '../life/crowd.ts';
import type { LifeSettings } from '../life/life.ts';
import { type ArchiveOrder, fillArchive } from '../seed/archive.ts';
import type { Fault } from './faults.ts';
import type { GraphqlApi, OperationRequest } from './graphql-api.ts';
import type { Service } from './service.ts';
import type { SubscriptionSockets } from './subscription-sockets.ts';
import { type ContentOrder, completeContent, isByMember } from './written-content.ts';

export interface Control {
  readonly service: Service;
  readonly api: GraphqlApi;
  readonly sockets: SubscriptionSockets;
  /** The URL through which the command was sent. */
  readonly origin: string;
  reset(): void;
}

interface WriteOrder {
  readonly from: string;
  readonly to: string;
  readonly text?: string;
  readonly content?: ContentOrder;
  /** Nick of the only member who sees the message. */
  readonly onlyFor?: string;
  readonly times?: number;
}

const textOnly: ContentOrder = { __typename: 'ConversationTextMessageContent' };

function refuse(error: { type?: string; filterReason?: string } | undefined): void {
  if (error) throw new Error(`Rejected: ${[error.type, error.filterReason].filter(Boolean).join(', ')}`);
}

/** The commands for tests. Members are identified by their nicks. */
export const controlCommands = {
  /** Restores the initial state and closes all sockets. */
  reset: (_: object, { reset }: Control) => reset(),

  /** Runs any operation as any member, as if it came from another device. */
  act: ({ as, ...operation }: OperationRequest & { as: string }, { api, origin, service }: Control) =>
    api.run(operation, { viewer: service.community.members.named(as), session: 'control', origin }),

  /** Returns the token that the login form would create, for tests that start after the login. */
  deviceToken({ nick }: { nick: string }, { service }: Control) {
    const { members, tokens } = service.community;
    return tokens.deviceTokenFor(members.named(nick));
  },

  /** Sends an event to the subscriptions of a member. In the event, `{"member": "Ben"}` is replaced by Ben's record. */
  push({ to, field, event }: { to: string; field: PushField; event: unknown }, { service }: Control) {
    const { members, pushes } = service.community;
    const completeEvent = JSON.parse(JSON.stringify(event), (_key, value) =>
      typeof value?.member === 'string' && Object.keys(value).length === 1 ? members.named(value.member) : value,
    );
    pushes.send(field, completeEvent, members.named(to));
  },

  /** Sends private messages with a text or any other content. Fails if a message is rejected. */
  write(order: WriteOrder, { service }: Control) {
    const { conversations, members } = service.community;
    const { text = 'Hallo!', content = textOnly, times = 1 } = order;
    const sender = members.named(order.from);
    const receiver = members.named(order.to);
    const onlyFor = order.onlyFor === undefined ? undefined : members.named(order.onlyFor);
    const conversation = conversations.between(sender, receiver);
    for (let count = times; count > 0; count--) {
      const complete = completeContent(service.community, [sender, receiver], content, text);
      if (onlyFor || !isByMember(content)) conversations.notify(conversation, { sender, content: complete, onlyFor });
      else refuse(conversations.send(sender, conversation, complete));
    }
    return conversation.id;
  },

  /**
   * Sends a message or command in a channel. The member joins the channel first if necessary. Fails if the join is
   * rejected.
   */
  say({ nick, channel: name, text }: { nick: string; channel: string; text: string }, { service }: Control) {
    const { channels, commands, members } = service.community;
    const channel = channels.named(name);
    const member = members.named(nick);
    const result = channels.join(member, channel, { confirmed: true, password: channel?.group.plan.password });
    if ('error' in result) refuse(result.error);
    else commands.speak(member, result.channel, text);
  },

  /**
   * Fills a channel with simulated members who write, join and leave, to measure the client's speed. With 0 members it
   * stops.
   */
  crowd: (order: CrowdOrder, { service }: Control) => service.life.crowd.gather(order),

  /**
   * Creates long conversations. A client only shows them after a reload. Returns the nicks of the partners, latest
   * first.
   */
  archive: (order: ArchiveOrder, { service }: Control) => fillArchive(service.community, order),

  /** Changes fields of a member's record, such as `isOnline`, `murvelAmount`, `hasMurvelsPlus` or `featureFlags`. */
  member({ nick, change }: { nick: string; change: Partial<Member> }, { service }: Control) {
    service.community.change(service.community.members.named(nick), change);
  },

  happyHour({ duration, percentage = 50 }: { duration: number; percentage?: number }, { service }: Control) {
    if (duration > 0) service.community.promotions.startHappyHour(duration, percentage);
    else service.community.promotions.endHappyHour();
  },

  /** Sets the smileys that the member can use. An unknown id results in a smiley whose details can't be loaded. */
  smileys({ nick, ids }: { nick: string; ids: string[] }, { service }: Control) {
    service.community.smileybox.grant(service.community.members.named(nick), ids);
  },

  /** Makes two members a match in the photo game, or ends the match. */
  match({ nick, other, isOver = false }: { nick: string; other: string; isOver?: boolean }, { service }: Control) {
    const { members, picora } = service.community;
    if (isOver) picora.part(members.named(nick), members.named(other));
    else picora.match(members.named(nick), members.named(other));
  },

  /** Creates friends for the member. Returns their nicks. */
  friends({ nick, count }: { nick: string; count: number }, { service }: Control) {
    const { contacts, members } = service.community;
    return service.community.addSimulatedMembers(count).map(stranger => {
      contacts.befriend(stranger, members.named(nick));
      return stranger.nick;
    });
  },

  mentee(order: { mentor: string; nick: string; status: 'None' | 'PotentialMentee' | 'Mentee' }, { service }: Control) {
    const { members, mentoring } = service.community;
    mentoring.set(members.named(order.mentor), members.named(order.nick), order.status);
  },

  /** Sets whether simulated members answer, and whether they write, join and leave by themselves. */
  life(order: Partial<LifeSettings>, { service: { life } }: Control) {
    life.settings = { ...life.settings, ...order };
  },

  /** Makes the next answers fail, either of an operation or of a path such as "/logincheck.html". */
  fault: (order: Fault, { service }: Control) => service.faults.order(order),

  /** Makes the API and its sockets unreachable for some milliseconds. Pages and pictures still work. */
  outage({ duration }: { duration: number }, { service, sockets }: Control) {
    service.faults.apiIsDownUntil = Date.now() + duration;
    sockets.refuse(duration);
  },

  /** Closes the open sockets, holds back their data, or rejects new ones for some milliseconds. */
  sockets({ drop, freeze, refuse }: { drop?: boolean; freeze?: boolean; refuse?: number }, { sockets }: Control) {
    if (refuse !== undefined) sockets.refuse(refuse);
    if (freeze !== undefined) sockets.freeze(freeze);
    if (drop) sockets.drop();
  },

  /** Sets the lifetime of new session tokens, or ends the sessions of a member. */
  sessions({ life, end }: { life?: number; end?: string }, { service }: Control) {
    const { members, tokens } = service.community;
    if (life !== undefined) tokens.sessionLife = life;
    if (end !== undefined) tokens.endSessions(members.named(end));
  },

  /** Changes the difference between the service's clock and the real time. */
  clock({ offset }: { offset: number }, { service }: Control) {
    service.community.clock.offset = offset;
  },

  /** Sets the notice of a disruption that the login page shows. */
  notice(order: Service['notice'], { service }: Control) {
    service.notice = order;
  },

  /** Returns everything requested since the last reset: operations by name, other requests by path. */
  received: (_: object, { service }: Control) => service.journal.entries,

  /** Returns the open sockets with their members and subscriptions. */
  connections: (_: object, { sockets }: Control) => sockets.open,

  /** Returns all e-mails and text messages, latest first. */
  mailbox: (_: object, { service }: Control) => service.community.mailbox.letters,
};

export type ControlCommands = typeof controlCommands;
