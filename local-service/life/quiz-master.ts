/*
 * Runs a quiz with one open question at a time. Asking stores the expected answer, and hearing
 * compares messages with it until somebody is right or the next question replaces it.
 */
import type { Channel } from '../areas/channels.ts';
import { transferMurvels } from '../areas/murvels.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { quiz } from '../seed/quiz.ts';

/** A bot that asks questions and pays a Murvel for each correct answer. */
export class QuizMaster {
  private round = 0;
  private awaited: string | undefined;

  constructor(
    private readonly community: Community,
    private readonly host: Member,
  ) {}

  isIn({ participants }: Channel): boolean {
    return participants.includes(this.host);
  }

  ask(channel: Channel): void {
    // Starts over after the last question: with 10 questions, round 10 gives index 0 again.
    const [question, answer] = quiz[this.round++ % quiz.length] ?? ['', ''];
    const before = this.awaited ? `Zu spät! Die Antwort war: ${this.awaited}.#` : '';
    this.awaited = answer;
    this.community.channels.say(this.host, channel, `${before}:detektiv: ${question}`);
  }

  hear(channel: Channel, member: Member, text: string): void {
    // Case is ignored, and the answer may be part of a longer sentence.
    if (!this.awaited || !text.toLowerCase().includes(this.awaited.toLowerCase())) return;
    // Cleared before the delay, so a second correct answer within it earns nothing.
    this.awaited = undefined;
    // Gives the host the Murvel that it passes on below.
    this.host.murvelAmount = (this.host.murvelAmount ?? 0) + 1;
    this.community.later(700, () => {
      this.community.channels.say(this.host, channel, `Richtig, ${member.nick}! Ein Murvel für dich. :party:`);
      transferMurvels(this.community, this.host, member, 1);
    });
  }
}
