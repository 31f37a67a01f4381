import { action, observableRef } from 'mobx';
import type { FriendRequest, FriendRequestUser } from './friend-request.ts';

/** A request or a new friendship stands in the conversation with the other member, and counts as unread there. */
export interface ConversationFriendRequest extends FriendRequest {
  /** When it was heard of, in ms. */
  readonly timestamp: number;
  readonly isAccepted: boolean;
  readonly readState: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean };
}

/** What the messenger shows of friend requests, since the login. */
export class ConversationFriendRequests {
  /** The latest last. */
  @observableRef accessor requests: readonly ConversationFriendRequest[] = [];

  constructor(private readonly countsAsUnread: boolean) {}

  /** Tells whether the request is new here. */
  @action('Add friend request to conversation') add(user: FriendRequestUser): boolean {
    if (this.requestsOf(user.id).some(({ isAccepted }) => !isAccepted)) return false;
    this.requests = [...this.requests, this.create(user, { isAccepted: false, isNews: true })];
    return true;
  }

  /** A friendship stays, although its request has gone. */
  @action('Remove friend request from conversation') remove(userId: string): void {
    this.requests = this.requests.filter(({ user, isAccepted }) => isAccepted || user.id !== userId);
  }

  /** Whoever of the two has asked. It is no news to a member who has just accepted it. */
  @action('Add friendship to conversation') addFriendship(user: FriendRequestUser, wasAccepted: boolean): void {
    const known = this.requestsOf(user.id);
    if (known.some(({ isAccepted }) => isAccepted)) return;
    const isNews = known.length === 0 && !wasAccepted;
    this.requests = [
      ...this.requests.filter(request => !known.includes(request)),
      this.create(user, { isAccepted: true, isNews }),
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
    { isAccepted, isNews }: { isAccepted: boolean; isNews: boolean },
  ): ConversationFriendRequest {
    return { user, timestamp: Date.now(), isAccepted, readState: toReadState(isNews && this.countsAsUnread ? 1 : 0) };
  }

  private change(userId: string, change: Partial<ConversationFriendRequest>): void {
    this.requests = this.requests.map(request => (request.user.id === userId ? { ...request, ...change } : request));
  }
}

const toReadState = (unreadMessageCount: number) => ({ unreadMessageCount, markedAsUnread: false });
