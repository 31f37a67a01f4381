import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { friendRequestEvents, friendRequests, friendStateChangedEvent } from '#connection/operations/contacts.ts';
import { sendFriendRequest } from '#connection/operations/profile.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

type RequestLists = Pick<PrimaryDataOf<typeof friendRequests>, 'sentFriendRequests' | 'receivedFriendRequests'>;
type RequestList = keyof RequestLists;
export type FriendRequestUser = RequestLists[RequestList][number];

/** A request that arrived while the member is here stands in the conversation with its sender, and counts as unread. */
interface ConversationFriendRequest {
  readonly user: FriendRequestUser;
  readonly timestamp: number;
  readonly isAccepted: boolean;
  readonly readState: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean };
}

/** Keeps the friend requests that the member has sent and received. */
export class FriendRequestsService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor friendRequestsForConversation: readonly ConversationFriendRequest[] = [];

  private readonly receivedAdded = new EventEmitter<[FriendRequestUser]>();
  readonly onReceivedFriendRequestAdded = this.receivedAdded.asEvent();

  private readonly lists;
  private readonly variables = { pixelDensity: getPixelDensity() };

  constructor(private readonly connection: AuthenticatedClientService) {
    const { currentMv3Client } = connection;
    this.lists = this.dispose.track(currentMv3Client.watchQuery(friendRequests, this.variables));
    this.dispose.track([
      currentMv3Client.subscribeToPrimaryData(friendRequestEvents, this.variables, {
        next: event => this.handleEvent(event),
      }),
      // the cache takes over from each event who is a friend now
      currentMv3Client.subscribeToPrimaryData(friendStateChangedEvent),
    ]);
  }

  @computed get receivedFriendRequests(): readonly { readonly user: FriendRequestUser }[] {
    const { value } = this.lists;
    return typeof value === 'object' ? value.contacts.receivedFriendRequests.map(user => ({ user })) : [];
  }

  /** Tells whether the request has gone out, and says it to the member. */
  async sendFriendRequest(userId: string): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(sendFriendRequest, { userId });
    return result.isOk();
  }

  @action('Set friend request accepted') setRequestForConversationAccepted(userId: string, isAccepted: boolean): void {
    this.changeRequest(userId, { isAccepted });
  }

  @action('Mark friend request as read') markFriendRequestAsRead(userId: string): void {
    this.changeRequest(userId, { readState: { unreadMessageCount: 0, markedAsUnread: false } });
  }

  private changeRequest(userId: string, change: Partial<ConversationFriendRequest>): void {
    this.friendRequestsForConversation = this.friendRequestsForConversation.map(request =>
      request.user.id === userId ? { ...request, ...change } : request,
    );
  }

  private handleEvent(event: PrimaryDataOf<typeof friendRequestEvents>): void {
    switch (event.__typename) {
      case 'SentFriendRequestAddedEvent':
        this.changeList('sentFriendRequests', event.user, 'add');
        break;
      case 'SentFriendRequestRemovedEvent':
        this.changeList('sentFriendRequests', event.user, 'remove');
        break;
      case 'ReceivedFriendRequestAddedEvent':
        this.changeList('receivedFriendRequests', event.user, 'add');
        this.addToConversation(event.user);
        this.receivedAdded.emit(event.user);
        break;
      case 'ReceivedFriendRequestRemovedEvent':
        this.changeList('receivedFriendRequests', event.user, 'remove');
        this.removeFromConversation(event.user);
    }
  }

  /** The cached answer is the only place where the lists are kept. */
  private changeList(list: RequestList, user: FriendRequestUser, change: 'add' | 'remove'): void {
    const changed = (users: readonly FriendRequestUser[]) => {
      const others = users.filter(({ id }) => id !== user.id);
      return change === 'add' ? [user, ...others] : others;
    };
    this.connection.currentMv3Client.client.cache.updateQuery(
      { query: friendRequests.document, variables: this.variables },
      data => data && { ...data, contacts: { ...data.contacts, [list]: changed(data.contacts[list]) } },
    );
  }

  private addToConversation(user: FriendRequestUser): void {
    runNamedAction('Add friend request to conversation', () => {
      this.friendRequestsForConversation = [
        ...this.friendRequestsForConversation,
        { user, timestamp: Date.now(), isAccepted: false, readState: { unreadMessageCount: 1, markedAsUnread: false } },
      ];
    });
  }

  private removeFromConversation({ id }: FriendRequestUser): void {
    runNamedAction('Remove friend request from conversation', () => {
      this.friendRequestsForConversation = this.friendRequestsForConversation.filter(({ user }) => user.id !== id);
    });
  }
}
