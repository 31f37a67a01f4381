import type { Conversation } from '../../cache/records.ts';

/** Why a conversation can't go on as usual. */
export type IgnoreType =
  | 'automaticComplaintWithButton'
  | 'automaticComplaintWithoutButton'
  | 'block'
  | 'ignore'
  | 'privateIgnore'
  | 'receiver'
  | 'contactFilter';

/** Says why the conversation can't go on, and what can be done about it. */
export function IgnorePanel(_props: { conversation: Conversation; kind: IgnoreType }) {
  return null;
}
