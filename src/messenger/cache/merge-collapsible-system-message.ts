import type { Message } from './records.ts';

/** Birthdays and new nicks only count once; other notices say for themselves whether they may stand in for their like. */
function repeats({ content: latest }: Message, { content: next }: Message): boolean {
  switch (next.__typename) {
    case 'ConversationBirthdayMessageContent':
    case 'ConversationNicknameChangeMessageContent':
      return latest.__typename === next.__typename;
    case 'ConversationPrivateSystemMessageContent':
      return latest.__typename === next.__typename && next.collapse && latest.formattedText === next.formattedText;
    default:
      return false;
  }
}

/** The messages as they stand before a new one: a notice that it repeats makes room for it. */
export function mergeCollapsibleSystemMessage(messages: readonly Message[], next: Message): readonly Message[] {
  const latest = messages.at(-1);
  return latest && repeats(latest, next) ? messages.slice(0, -1) : messages;
}
