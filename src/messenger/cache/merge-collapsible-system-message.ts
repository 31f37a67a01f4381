import type { Message } from './records.ts';

/**
 * Returns true if a notice replaces the previous one. Birthdays and new nicks always do; other notices only if they
 * have the same text and are marked as collapsible.
 */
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

/** Returns the messages that remain before a new one. A notice that repeats the last one replaces it. */
export function mergeCollapsibleSystemMessage(messages: readonly Message[], next: Message): readonly Message[] {
  const latest = messages.at(-1);
  return latest && repeats(latest, next) ? messages.slice(0, -1) : messages;
}
