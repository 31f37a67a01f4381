/*
 * Turns text typed by a member into a channel message, a private message, a move, a murvel
 * transfer or an opened app. Channel text enters through the speak method, which sends anything
 * that starts with a slash to the commands that need a channel, and these fall back to the general
 * runner. The runner reports an outcome, which the channel path turns into a reply if it isn't a
 * success. The class keeps no state of its own between calls and acts through the community.
 */
import { chatPieces, chatText, memberLink } from '../community/chat-text.ts';
import type { Community } from '../community/community.ts';
import { entryOf } from '../community/entry-of.ts';
import { plain, richText } from '../community/formatted-text.ts';
import type { Member } from '../community/member.ts';
import { gestures } from '../seed/gestures.ts';
import { appOfCommand } from './apps.ts';
import type { Channel, ChannelGroup } from './channels.ts';
import { transferMurvels } from './murvels.ts';
import { smileyOfCode } from './smileybox.ts';

export type CommandOutcome = 'Success' | 'InternalError' | 'NotFoundError' | 'NotSupportedError';

/** Commands that exist, but aren't available in this client. */
const unsupported = ['dice', 'stream'];
/** Commands that are only confirmed. */
const onlyConfirmed = ['complaint'];

/** Runs slash commands. */
export class Commands {
  constructor(private readonly community: Community) {}

  /**
   * Names in the two fixed lists never reach the app lookup. NotFoundError covers both a command
   * without an app and an app that didn't open.
   */
  run(member: Member, text: string, session?: string): CommandOutcome {
    const { name, parameter } = parse(text);
    if (unsupported.includes(name)) return 'NotSupportedError';
    if (onlyConfirmed.includes(name)) return 'Success';
    if (name === 'murvel' || name === 'sendmurvel') return this.sendMurvels(member, parameter);
    const app = appOfCommand(member, name, parameter);
    return app && this.community.apps.open(member, app, session) ? 'Success' : 'NotFoundError';
  }

  /** Handles a text that a member has typed in a channel. */
  speak(member: Member, channel: Channel, text: string, session?: string): void {
    if (text.startsWith('/')) this.runInChannel(member, channel, text, session);
    else this.community.channels.say(member, channel, text);
    this.community.smileybox.noteUse(member, text);
  }

  /** Runs a command in a channel, where some commands send a message to everyone. */
  private runInChannel(member: Member, channel: Channel, text: string, session: string | undefined) {
    const { channels, members } = this.community;
    const { name, parameter } = parse(text);
    const gesture = entryOf(gestures, name);
    const other = members.withNick(parameter);
    // A gesture needs a known nick as its parameter. Without one, the name falls through to the
    // commands below.
    if (gesture && other) return this.gesture(member, channel, other, gesture);
    if (name === 'me') {
      const formattedText = richText(memberLink(member.nick), ' ', ...chatPieces(parameter));
      return channels.publish(channel, { __typename: 'ChannelMsgAction', sender: member, formattedText });
    }
    if (name === 'p') return this.whisper(member, channel, parameter);
    // Strips an optional prefix from sid~ to the next colon, then one plus or question mark: +Quiz
    // and sid~x:?Quiz both become Quiz.
    if (name === 'go') return this.go(member, channel, parameter.replace(/^(sid~.+?:)?[+?]?/, ''));
    if (name === 'info') return this.describe(member, channel, channels.groupNamed(parameter) ?? channel.group);
    const outcome = this.run(member, text, session);
    if (outcome === 'InternalError') this.answer(member, channel, 'Das hat leider nicht geklappt.');
    else if (outcome !== 'Success') this.answer(member, channel, `Den Befehl „/${name}“ kenne ich leider nicht.`);
  }

  /** Moves the member to another channel. The client follows when it receives the event. */
  private go(member: Member, from: Channel, name: string) {
    const { channels } = this.community;
    const target = channels.named(name);
    if (!target) return this.answer(member, from, `Den Channel „${name}“ gibt es nicht.`);
    // No session is passed, so the seat keeps the one it has and no client is disconnected as
    // taken over.
    const result = channels.join(member, target, { confirmed: true });
    if ('channel' in result) return;
    if (result.error.type !== 'INCORRECT_PASSWORD')
      return this.answer(member, from, `In „${target.name}“ kommst du gerade nicht hinein.`);
    // The event names the target, but reaches the member where they are now, because tell only
    // requires a seat in some channel.
    channels.tell(target, { __typename: 'ChannelPasswordRequired' }, [member]);
  }

  private describe(member: Member, channel: Channel, { channels, plan }: ChannelGroup): void {
    const count = channels.reduce((sum, { participants }) => sum + participants.length, 0);
    this.answer(member, channel, `${plan.name}: ${plan.about || 'Noch ganz neu'}. Gerade hier: ${count}.`);
  }

  private gesture(
    member: Member,
    channel: Channel,
    other: Member,
    [smiley, sentence]: readonly [string, string],
  ): void {
    const people: Record<string, Member> = { '{a}': member, '{b}': other };
    // The capturing group keeps the placeholders as parts: "{a} winkt {b}" becomes "{a}", " winkt
    // " and "{b}" once the empty parts are dropped.
    const pieces = sentence
      .split(/(\{[ab]\})/)
      .filter(Boolean)
      .map(part => {
        const person = people[part];
        return person ? memberLink(person.nick) : plain(part);
      });
    const iconFormattedText = smileyOfCode.get(`:${smiley}:`)?.image;
    this.community.channels.publish(channel, {
      __typename: 'ChannelMsgAction',
      sender: member,
      formattedText: richText(...pieces),
      iconFormattedText,
    });
  }

  /**
   * Sends a whisper in the form "Nick:text". With a single nick it becomes a private message. With several nicks it is
   * shown to them in the channel.
   */
  private whisper(member: Member, channel: Channel, parameter: string) {
    const { channels, conversations, members } = this.community;
    // Only the first colon separates nicks from text. In Anna:um 12:30 the two parts after the
    // nick are joined again to um 12:30.
    const [nicks = '', ...words] = parameter.split(':');
    const receiver = nicks.split(',').flatMap(nick => members.withNick(nick) ?? []);
    const text = words.join(':').trim();
    const [only] = receiver;
    if (!only || !text) return this.answer(member, channel, 'So geht es: /p Nickname:Nachricht');
    if (receiver.length === 1) return void conversations.sendText(member, conversations.between(member, only), text);
    const message = {
      __typename: 'ChannelMsgPrivateGroup',
      sender: member,
      receiver,
      formattedText: chatText(text),
    } as const;
    // The sender is listed so that they see their own whisper. With a list given, publish keeps
    // the message out of the channel's recent messages.
    channels.publish(channel, message, [member, ...receiver]);
  }

  private answer(member: Member, channel: Channel, text: string): void {
    const butler = this.community.members.named('Tolvar');
    // The system type matters: a member who has silenced the channel's bots still receives this
    // answer.
    const message = {
      __typename: 'ChannelMsgSystem',
      sender: butler,
      sentFromChannel: channel,
      formattedText: richText(text),
    } as const;
    this.community.channels.publish(channel, message, [member]);
  }

  private sendMurvels(sender: Member, parameter: string): CommandOutcome {
    const [nick = '', amount = '1'] = parameter.split(':');
    const receiver = this.community.members.withNick(nick);
    const murvels = Number(amount);
    // Everything is checked before murvels move. Anna alone sends 1 and Anna:5 sends 5, while
    // Anna:2.5, Anna:-1 and Anna:x are refused. A missing balance counts as 0.
    if (
      !receiver ||
      receiver === sender ||
      !(Number.isInteger(murvels) && murvels > 0) ||
      (sender.murvelAmount ?? 0) < murvels
    )
      return 'InternalError';
    transferMurvels(this.community, sender, receiver, murvels);
    return 'Success';
  }
}

function parse(text: string): { name: string; parameter: string } {
  // The slash is optional and the parameter may span several lines. /P Anna:Hallo gives the name p
  // and the parameter Anna:Hallo.
  const [, name = '', parameter = ''] = /^\/?(\S*)\s*([\s\S]*)$/.exec(text.trim()) ?? [];
  return { name: name.toLowerCase(), parameter: parameter.trim() };
}
