import type { FriendRequest } from '../friend-request.ts';

export interface ShownRequest extends FriendRequest {
  readonly isAccepted?: boolean;
}

/** Puts new requests first, and keeps accepted ones, which the service has removed from its list. */
export function mergeShownRequests(
  shown: readonly ShownRequest[],
  received: readonly FriendRequest[],
  accepted: readonly FriendRequest[],
): readonly ShownRequest[] {
  const shownIds = idsOf(shown);
  const keptIds = idsOf([...received, ...accepted]);
  return [
    ...received.filter(({ user }) => !shownIds.has(user.id)),
    ...shown.filter(({ user }) => keptIds.has(user.id)),
  ];
}

const idsOf = (requests: readonly FriendRequest[]) => new Set(requests.map(({ user }) => user.id));
