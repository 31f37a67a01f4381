import type { Conversation } from '../../cache/records.ts';

/** Says who it is that one has just met. It stands above the first message. */
export function CommunicationRequestBox(_props: { conversation: Conversation }) {
  return null;
}
