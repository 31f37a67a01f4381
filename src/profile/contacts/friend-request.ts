import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { friendRequests } from '#connection/operations/contacts.ts';

export type FriendRequestLists = Pick<
  PrimaryDataOf<typeof friendRequests>,
  'sentFriendRequests' | 'receivedFriendRequests'
>;
export type FriendRequestUser = FriendRequestLists[keyof FriendRequestLists][number];

export interface FriendRequest {
  readonly user: FriendRequestUser;
}
