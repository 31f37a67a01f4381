import { castTalk } from '../areas/channels.ts';
import { textContent } from '../areas/conversations.ts';
import { DAY, HOUR } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import { Random } from '../community/random.ts';
import { smallTalk } from './small-talk.ts';

export interface ArchiveOrder {
  readonly nick: string;
  readonly conversations?: number;
  /** Number of messages in each conversation. */
  readonly messages?: number;
  /** Age of the oldest message in days. */
  readonly days?: number;
}

/**
 * Creates old conversations with simulated members, all of them read. Returns the nicks of the partners, latest first.
 */
export function fillArchive(
  community: Community,
  { nick, conversations: count = 1, messages = 100, days = 365 }: ArchiveOrder,
): string[] {
  const { clock, conversations, members } = community;
  const random = new Random('archive');
  const member = members.named(nick);
  const now = clock.now();
  return community.addSimulatedMembers(count).map((partner, place) => {
    const conversation = conversations.between(member, partner);
    const end = HOUR + (place / count) * days * DAY;
    const step = (days * DAY + HOUR - end) / messages;
    let lines: ReturnType<typeof castTalk>[number][] = [];
    for (let left = messages; left > 0; left--) {
      if (lines.length === 0) lines = [...castTalk(random.pick(smallTalk), conversation.members, random)];
      const [sender, text] = lines.shift() ?? [partner, 'Hallo!'];
      const timestamp = String(Math.round(now - end - (left - 1) * step));
      conversations.add(conversation, { sender, content: textContent(text), timestamp });
    }
    for (const state of conversation.states.values()) state.lastReadId = conversation.messages.at(-1)?.id;
    return partner.nick;
  });
}
