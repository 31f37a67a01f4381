import type { Message } from '../../cache/records.ts';

/** The stage of the relationship between two members. */
export type CommunicationRequestBoxType =
  'sender' | 'sender_no_response' | 'receiver' | 'potential_mentee' | 'sender_no_messages';

type SentMessage = { readonly sender: Pick<Message['sender'], 'id'> };

/** Two members know each other once the second one has answered this many times. */
const MIN_SENDER_SWITCHES = 3;

/** Counts the answers to the member who wrote first. Several messages in a row count as one answer. */
export function countSenderSwitches(messages: readonly SentMessage[]): number {
  const opener = messages[0]?.sender.id;
  return messages.filter(({ sender }, place) => sender.id !== opener && sender.id !== messages[place - 1]?.sender.id)
    .length;
}

export const doMembersKnowEachOther = (messages: readonly SentMessage[]): boolean =>
  countSenderSwitches(messages) >= MIN_SENDER_SWITCHES;

export function getCommunicationRequestBoxType(
  messages: readonly SentMessage[],
  activeUserId: string | undefined,
  hasMenteeStatus: boolean,
): CommunicationRequestBoxType {
  const [first] = messages;
  if (!first) return hasMenteeStatus ? 'potential_mentee' : 'sender_no_messages';
  if (first.sender.id !== activeUserId) return 'receiver';
  return messages.some(({ sender }) => sender.id !== activeUserId) ? 'sender' : 'sender_no_response';
}
