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
  /** The address the order came by. */
  readonly origin: string;
  reset(): void;
}

interface WriteOrder {
  readonly from: string;
  readonly to: string;
  readonly text?: string;
  readonly content?: ContentOrder;
  /** Who alone sees it. */
  readonly onlyFor?: string;
  readonly times?: number;
}

const textOnly: ContentOrder = { __typename: 'ConversationTextMessageContent' };

function refuse(error: { type?: string; filterReason?: string } | undefined): void {
  if (error) throw new Error(`Refused: ${[error.type, error.filterReason].filter(Boolean).join(', ')}`);
}

/** What a test may order. Everybody is called by their nick. */
export const controlCommands = {
  /** Everything as it was at the start. Open sockets are cut. */
  reset: (_: object, { reset }: Control) => reset(),

  /** Runs any operation as any member, from a device of its own. */
  act: ({ as, ...operation }: OperationRequest & { as: string }, { api, origin, service }: Control) =>
    api.run(operation, { viewer: service.community.members.named(as), session: 'control', origin }),

  /** The token that the login form would give, for a walk that starts behind the login. */
  deviceToken({ nick }: { nick: string }, { service }: Control) {
    const { members, tokens } = service.community;
    return tokens.deviceTokenFor(members.named(nick));
  },

  /** Sends an event to one member's subscriptions. In it, `{"member": "Ben"}` stands for everything known of Ben. */
  push({ to, field, event }: { to: string; field: PushField; event: unknown }, { service }: Control) {
    const { members, pushes } = service.community;
    const revived = JSON.parse(JSON.stringify(event), (_key, value) =>
      typeof value?.member === 'string' && Object.keys(value).length === 1 ? members.named(value.member) : value,
    );
    pushes.send(field, revived, members.named(to));
  },

  /** Private messages, one after the other: texts, or any other kind by its content. Fails if one is refused. */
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

  /** A message or command in a channel; whoever isn't there yet comes in first. Fails if they aren't let in. */
  say({ nick, channel: name, text }: { nick: string; channel: string; text: string }, { service }: Control) {
    const { channels, commands, members } = service.community;
    const channel = channels.named(name);
    const member = members.named(nick);
    const result = channels.join(member, channel, { confirmed: true, password: channel?.group.plan.password });
    if ('error' in result) refuse(result.error);
    else commands.speak(member, result.channel, text);
  },

  /** A room full of strangers who talk, come and go: for looking at how the client keeps up. 0 members end it. */
  crowd: (order: CrowdOrder, { service }: Control) => service.life.crowd.gather(order),

  /** Long histories, which a client finds when it is loaded anew. Gives the partners' nicks, the latest first. */
  archive: (order: ArchiveOrder, { service }: Control) => fillArchive(service.community, order),

  /** Changes fields of a member's record, such as `isOnline`, `murvelAmount`, `hasMurvelsPlus` or `featureFlags`. */
  member({ nick, change }: { nick: string; change: Partial<Member> }, { service }: Control) {
    service.community.change(service.community.members.named(nick), change);
  },

  happyHour({ duration, percentage = 50 }: { duration: number; percentage?: number }, { service }: Control) {
    if (duration > 0) service.community.promotions.startHappyHour(duration, percentage);
    else service.community.promotions.endHappyHour();
  },

  /** Which smileys the member can use from now on. An id that nobody knows gives a cell whose details fail. */
  smileys({ nick, ids }: { nick: string; ids: string[] }, { service }: Control) {
    service.community.smileybox.grant(service.community.members.named(nick), ids);
  },

  /** Two find each other in the photo game, or lose each other again. */
  match({ nick, other, isOver = false }: { nick: string; other: string; isOver?: boolean }, { service }: Control) {
    const { members, picora } = service.community;
    if (isOver) picora.part(members.named(nick), members.named(other));
    else picora.match(members.named(nick), members.named(other));
  },

  /** So many strangers become friends of the member. Gives their nicks. */
  friends({ nick, count }: { nick: string; count: number }, { service }: Control) {
    const { contacts, members } = service.community;
    return service.community.invite(count).map(stranger => {
      contacts.befriend(stranger, members.named(nick));
      return stranger.nick;
    });
  },

  mentee(order: { mentor: string; nick: string; status: 'None' | 'PotentialMentee' | 'Mentee' }, { service }: Control) {
    const { members, mentoring } = service.community;
    mentoring.set(members.named(order.mentor), members.named(order.nick), order.status);
  },

  /** Whether others answer, and whether they talk, come and go by themselves. */
  life(order: Partial<LifeSettings>, { service: { life } }: Control) {
    life.settings = { ...life.settings, ...order };
  },

  /** Something goes wrong with the next answers of an operation, or of a path such as "/logincheck.html". */
  fault: (order: Fault, { service }: Control) => service.faults.order(order),

  /** Nobody answers the API and its sockets for so many milliseconds. Pages and pictures still come. */
  outage({ duration }: { duration: number }, { service, sockets }: Control) {
    service.faults.apiIsDownUntil = Date.now() + duration;
    sockets.refuse(duration);
  },

  /** Cuts the open sockets, holds everything on them back, or refuses new ones for so many milliseconds. */
  sockets({ drop, freeze, refuse }: { drop?: boolean; freeze?: boolean; refuse?: number }, { sockets }: Control) {
    if (refuse !== undefined) sockets.refuse(refuse);
    if (freeze !== undefined) sockets.freeze(freeze);
    if (drop) sockets.drop();
  },

  /** How long new session tokens live, and whose sessions end now. */
  sessions({ life, end }: { life?: number; end?: string }, { service }: Control) {
    const { members, tokens } = service.community;
    if (life !== undefined) tokens.sessionLife = life;
    if (end !== undefined) tokens.endSessions(members.named(end));
  },

  /** Puts the service's clock ahead, or behind. */
  clock({ offset }: { offset: number }, { service }: Control) {
    service.community.clock.offset = offset;
  },

  /** The disturbance that the login page tells of. */
  notice(order: Service['notice'], { service }: Control) {
    service.notice = order;
  },

  /** What was asked since the last reset: operations by name, everything else by path. */
  received: (_: object, { service }: Control) => service.journal.entries,

  /** The open sockets, whose they are, and what is subscribed on them. */
  connections: (_: object, { sockets }: Control) => sockets.open,

  /** E-mails and text messages, the latest first. */
  mailbox: (_: object, { service }: Control) => service.community.mailbox.letters,
};

export type ControlCommands = typeof controlCommands;
