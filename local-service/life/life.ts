/*
 * Makes members without a client behave as if somebody were using them. Message hooks lead to
 * delayed answers, while repeating timers start talks, ask quiz questions and change who is
 * online. The settings are read at each message or tick, so a change applies from the next one,
 * but what is already scheduled still happens. Random choices come from one seeded generator, so
 * an additional draw shifts all later ones.
 */
import { type Channel, castTalk } from '../areas/channels.ts';
import { type Conversation, type Message, partnerOf } from '../areas/conversations.ts';
import { transferMurvels } from '../areas/murvels.ts';
import { SECOND } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { openers, replies, smallTalk, themeTalk } from '../seed/small-talk.ts';
import { Crowd } from './crowd.ts';
import { QuizMaster } from './quiz-master.ts';

const WISH = /\bmurvel bitte\b/i;
const GIFT = 20;

export interface LifeSettings {
  /** Whether simulated members answer messages. */
  readonly answers: boolean;
  /** Whether simulated members write, join and leave by themselves. */
  readonly bustle: boolean;
}

/** Controls all members without a client. */
export class Life {
  private readonly random = new Random('life');
  private readonly quizMaster: QuizMaster;
  readonly crowd: Crowd;

  constructor(
    private readonly community: Community,
    public settings: LifeSettings,
  ) {
    // Each hook holds a single function, so assigning another one elsewhere would silence the
    // answers.
    community.conversations.onMessage = (conversation, message) => this.answerPrivately(conversation, message);
    community.channels.onMessage = (channel, sender) => this.answerInChannel(channel, sender);
    this.crowd = new Crowd(community);
    this.quizMaster = new QuizMaster(community, community.members.named('Quizzo'));
    community.repeat(30 * SECOND, () => this.askQuestions());
    community.repeat(9 * SECOND, () => this.talk());
    community.repeat(7 * SECOND, () => this.moveSomebody());
  }

  private isSimulated(member: Member): boolean {
    // Evaluated anew on each call: a member stops being simulated as soon as a client connects.
    // Members who are refused at login don't act either.
    return !this.community.presence.hasClient(member) && !member.loginRefusal;
  }

  private answerPrivately(conversation: Conversation, message: Message): void {
    const { conversations } = this.community;
    const bot = partnerOf(message.sender, conversation);
    // Ignoring simulated senders also keeps two simulated members from answering each other
    // without end.
    if (!this.settings.answers || !this.isSimulated(bot) || this.isSimulated(message.sender)) return;
    const text = message.content.formattedText ?? '';
    const typing = { user: bot, conversation, willReceiveStopEvent: true };
    this.community.later(500, () => {
      this.community.presence.arrive(bot);
      conversations.tell(message.sender, { __typename: 'MessengerUserTypingStarted', ...typing });
    });
    // The shortest delay, 1200, is longer than the 500 above, so typing is announced before the
    // reply arrives.
    this.community.later(this.random.between(1200, 2000), () => {
      if (WISH.test(text)) transferMurvels(this.community, bot, message.sender, GIFT);
      conversations.sendText(bot, conversation, this.replyTo(text));
    });
  }

  private answerInChannel(channel: Channel, sender: Member) {
    const others = channel.participants.filter(member => member !== sender && this.isSimulated(member));
    if (!this.settings.answers || this.isSimulated(sender) || others.length === 0) return;
    // Takes the newest message as the one just sent, so the hook must run after the message was
    // added to the channel.
    const text = channel.messages.at(-1)?.formattedText ?? '';
    // Where the quiz master is present, it handles the message alone and nobody else replies.
    if (this.quizMaster.isIn(channel)) return this.quizMaster.hear(channel, sender, text);
    this.community.later(this.random.between(1000, 2000), () => {
      this.community.channels.say(this.random.pick(others), channel, this.replyTo(text));
    });
  }

  private replyTo(text: string): string {
    // The first matching entry wins, so the order of the replies matters. Without a match, the
    // answer is 'Hm?'.
    const [, answers] = replies.find(([words]) => words.test(text)) ?? [];
    return answers ? this.random.pick(answers) : 'Hm?';
  }

  /** Lets simulated members write. Skips channels without a real member. */
  private talk(): void {
    if (!this.settings.bustle) return;
    for (const channel of this.community.channels.all) {
      const simulated = channel.participants.filter(member => this.isSimulated(member));
      // A talk needs two speakers and somebody to read it. With 3 simulated members out of 3 the
      // channel is skipped, with 3 out of 4 it isn't.
      if (simulated.length < 2 || simulated.length === channel.participants.length) continue;
      const talks = [...smallTalk, ...(themeTalk[channel.group.plan.category] ?? [])];
      if (this.random.chance(0.6)) this.perform(channel, castTalk(this.random.pick(talks), simulated, this.random));
    }
  }

  private perform(channel: Channel, lines: readonly (readonly [Member, string])[]): void {
    for (const [place, [speaker, text]] of lines.entries()) {
      this.community.later(place * 3 * SECOND + this.random.between(0, 1500), () => {
        // Checked when the line is due, because the speaker may have left since the talk began.
        if (channel.participants.includes(speaker)) this.community.channels.say(speaker, channel, text);
      });
    }
  }

  private askQuestions() {
    for (const channel of this.community.channels.all) {
      const hasListeners = channel.participants.some(member => !this.isSimulated(member));
      if (this.settings.bustle && this.quizMaster.isIn(channel) && hasListeners) this.quizMaster.ask(channel);
    }
  }

  /** Lets a member come online or go offline. Prefers friends of logged-in members, who notice the change. */
  private moveSomebody() {
    if (!this.settings.bustle) return;
    const { channels, contacts, members, presence } = this.community;
    const hosts = members.all.filter(member => presence.hasClient(member));
    // Members with ids up to 2000 are never moved by this timer, even if they are simulated.
    const crowd = members.all.filter(member => Number(member.id) > 2000 && this.isSimulated(member));
    // A member in the lists of two hosts appears twice here and is picked more often.
    const known = hosts.flatMap(host => contacts.list(host)).filter(member => crowd.includes(member));
    const member = this.random.pick(known.length > 0 && this.random.chance(0.3) ? known : crowd);
    // Checking for hosts first matters, since picking from an empty list would give undefined.
    if (hosts.length > 0 && this.random.chance(0.2)) return this.approach(this.random.pick(hosts), member);
    if (member.isOnline) return presence.leave(member);
    // The member has to be online before joining the channel where it was last.
    presence.arrive(member);
    channels.join(member, channels.named(member.latestOnlineChannelName ?? ''), { confirmed: true });
  }

  private approach(host: Member, member: Member) {
    const { contacts, conversations, relations, visitors } = this.community;
    const asked = relations.membersWith(host, ({ friendState }) => friendState === 'REQUEST_INITIATED');
    // The oldest request comes first, because membersWith returns the latest last. The friend
    // found here needn't be the member passed in.
    const friend = asked.find(other => this.isSimulated(other));
    // While a request is pending, 0.2 × 0.4 = 8% of the ticks accept it, which takes about 90
    // seconds on average.
    if (friend && this.random.chance(0.4)) return contacts.settle(host, friend, true);
    // Members who aren't friends only leave a visit; friends write a message.
    if (relations.of(member, host).friendState !== 'FRIENDS') return visitors.note(member, host);
    conversations.sendText(member, conversations.between(member, host), this.random.pick(openers));
  }
}
