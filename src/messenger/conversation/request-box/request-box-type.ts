import type { Message } from '../../cache/records.ts';

/** How far two members have come with each other. */
export type CommunicationRequestBoxType =
  'picoraMatch' | 'sender' | 'sender_no_response' | 'receiver' | 'potential_mentee' | 'sender_no_messages';

type SentMessage = { readonly sender: Pick<Message['sender'], 'id'> };

/** So often whoever didn't begin has to answer: then the two know each other. */
const TURNS_TO_KNOW = 3;

/** Counts how often somebody has answered whoever wrote first. Several messages in a row are one answer. */
export function countSenderSwitches(messages: readonly SentMessage[]): number {
  const opener = messages[0]?.sender.id;
  return messages.filter(({ sender }, place) => sender.id !== opener && sender.id !== messages[place - 1]?.sender.id)
    .length;
}

export const doMembersKnowEachOther = (messages: readonly SentMessage[]): boolean =>
  countSenderSwitches(messages) >= TURNS_TO_KNOW;

export function getCommunicationRequestBoxType(
  messages: readonly SentMessage[],
  activeUserId: string | undefined,
  { isNewMatch, hasMenteeStatus }: { readonly isNewMatch: boolean; readonly hasMenteeStatus: boolean },
): CommunicationRequestBoxType {
  if (isNewMatch) return 'picoraMatch';
  const [first] = messages;
  if (!first) return hasMenteeStatus ? 'potential_mentee' : 'sender_no_messages';
  if (first.sender.id !== activeUserId) return 'receiver';
  return messages.some(({ sender }) => sender.id !== activeUserId) ? 'sender' : 'sender_no_response';
}
