/*
 * Takes the types of friend requests from the query's result, so they follow its fields. A user
 * has the same type in both lists.
 */
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { friendRequests } from '#connection/operations/contacts.ts';

type FriendRequestList = 'sentFriendRequests' | 'receivedFriendRequests';

export type FriendRequestUser = PrimaryDataOf<typeof friendRequests>[FriendRequestList][number];
export type FriendRequestLists = Readonly<Record<FriendRequestList, readonly FriendRequestUser[]>>;

export interface FriendRequest {
  readonly user: FriendRequestUser;
}
