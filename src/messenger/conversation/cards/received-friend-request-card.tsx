import type { ReceivedFriendRequestItem } from '../history/history-items.ts';

/** The partner asks to be friends, or the two have become friends. */
export function ReceivedFriendRequestCard(_props: { request: ReceivedFriendRequestItem['request'] }) {
  return null;
}
