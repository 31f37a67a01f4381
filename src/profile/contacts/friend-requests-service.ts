import { computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { friendRequestEvents, friendRequests, friendStateChangedEvent } from '#connection/operations/contacts.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

type RequestLists = Pick<PrimaryDataOf<typeof friendRequests>, 'sentFriendRequests' | 'receivedFriendRequests'>;
type RequestList = keyof RequestLists;
type RequestUser = RequestLists[RequestList][number];

/** A request that arrived while the member is here stands in the conversation with its sender, and counts as unread. */
interface ConversationFriendRequest {
  readonly user: RequestUser;
  readonly readState: { readonly unreadMessageCount: number; readonly markedAsUnread: boolean };
}

/** Keeps the friend requests that the member has sent and received. */
export class FriendRequestsService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor friendRequestsForConversation: readonly ConversationFriendRequest[] = [];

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

  @computed get receivedFriendRequests(): readonly { readonly user: RequestUser }[] {
    const { value } = this.lists;
    return typeof value === 'object' ? value.contacts.receivedFriendRequests.map(user => ({ user })) : [];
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
        break;
      case 'ReceivedFriendRequestRemovedEvent':
        this.changeList('receivedFriendRequests', event.user, 'remove');
        this.removeFromConversation(event.user);
    }
  }

  /** The cached answer is the only place where the lists are kept. */
  private changeList(list: RequestList, user: RequestUser, change: 'add' | 'remove'): void {
    const changed = (users: readonly RequestUser[]) => {
      const others = users.filter(({ id }) => id !== user.id);
      return change === 'add' ? [user, ...others] : others;
    };
    this.connection.currentMv3Client.client.cache.updateQuery(
      { query: friendRequests.document, variables: this.variables },
      data => data && { ...data, contacts: { ...data.contacts, [list]: changed(data.contacts[list]) } },
    );
  }

  private addToConversation(user: RequestUser): void {
    runNamedAction('Add friend request to conversation', () => {
      this.friendRequestsForConversation = [
        ...this.friendRequestsForConversation,
        { user, readState: { unreadMessageCount: 1, markedAsUnread: false } },
      ];
    });
  }

  private removeFromConversation({ id }: RequestUser): void {
    runNamedAction('Remove friend request from conversation', () => {
      this.friendRequestsForConversation = this.friendRequestsForConversation.filter(({ user }) => user.id !== id);
    });
  }
}
