import { action, observableRef } from 'mobx';
import type { FriendRequest, FriendRequestUser } from './friend-request.ts';

/** A friend request or new friendship, as shown in the conversation with the other member. */
export interface ConversationFriendRequest extends FriendRequest {
  /** When the client received it, in ms. */
  readonly timestamp: number;
  readonly isAccepted: boolean;
  readonly readState: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean };
}

/** The friend requests and new friendships since the login that conversations show. */
export class ConversationFriendRequests {
  /** Ordered by time, the latest last. */
  @observableRef accessor requests: readonly ConversationFriendRequest[] = [];

  constructor(private readonly countsAsUnread: boolean) {}

  /** Returns false if the request was already there. */
  @action('Add friend request to conversation') add(user: FriendRequestUser): boolean {
    if (this.requestsOf(user.id).some(({ isAccepted }) => !isAccepted)) return false;
    this.requests = [...this.requests, this.create(user, { isAccepted: false, isNew: true })];
    return true;
  }

  /** Removes an open request. A friendship stays. */
  @action('Remove friend request from conversation') remove(userId: string): void {
    this.requests = this.requests.filter(({ user, isAccepted }) => isAccepted || user.id !== userId);
  }

  /**
   * Adds a friendship, no matter which member requested it. It doesn't count as unread if the member has just accepted
   * it.
   */
  @action('Add friendship to conversation') addFriendship(user: FriendRequestUser, wasAccepted: boolean): void {
    const known = this.requestsOf(user.id);
    if (known.some(({ isAccepted }) => isAccepted)) return;
    const isNew = known.length === 0 && !wasAccepted;
    this.requests = [
      ...this.requests.filter(request => !known.includes(request)),
      this.create(user, { isAccepted: true, isNew }),
    ];
  }

  @action('Set friend request in conversation accepted') setAccepted(userId: string, isAccepted: boolean): void {
    this.change(userId, { isAccepted });
  }

  @action('Mark friend request as read') markAsRead(userId: string): void {
    this.change(userId, { readState: toReadState(0) });
  }

  private requestsOf(userId: string): readonly ConversationFriendRequest[] {
    return this.requests.filter(({ user }) => user.id === userId);
  }

  private create(
    user: FriendRequestUser,
    { isAccepted, isNew }: { isAccepted: boolean; isNew: boolean },
  ): ConversationFriendRequest {
    return { user, timestamp: Date.now(), isAccepted, readState: toReadState(isNew && this.countsAsUnread ? 1 : 0) };
  }

  private change(userId: string, change: Partial<ConversationFriendRequest>): void {
    this.requests = this.requests.map(request => (request.user.id === userId ? { ...request, ...change } : request));
  }
}

const toReadState = (unreadMessageCount: number) => ({ unreadMessageCount, markedAsUnread: false });
