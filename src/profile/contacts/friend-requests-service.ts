import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { followAnswer } from '#connection/client/follow-answer.ts';
import type { MutationOperation, PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import {
  acceptFriendRequest,
  cancelFriendRequest,
  cancelFriendship,
  declineFriendRequest,
  friendRequestEvents,
  friendRequests,
  friendStateChangedEvent,
} from '#connection/operations/contacts.ts';
import { sendFriendRequest } from '#connection/operations/profile.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { $SoundService } from '#shell/service-ids.ts';
import type { SoundService } from '#shell/sounds/sound-service.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { type ConversationFriendRequest, ConversationFriendRequests } from './conversation-friend-requests.ts';
import type { FriendRequest, FriendRequestLists, FriendRequestUser } from './friend-request.ts';
import { friendRequestRefusal, friendRequestSentSnackbar } from './friend-request-answers.ts';

type Answer = PrimaryDataOf<typeof cancelFriendship>;

/** Keeps the friend requests that the member has sent and received, and answers them. */
export class FriendRequestsService {
  static readonly inject = [$AuthenticatedClientService, $Environment, $SnackbarService, $I18n, $SoundService] as const;

  readonly dispose = Disposable.fn();

  /** The requests that were accepted in the contacts since the login, the latest first. */
  @observableRef accessor acceptedFriendRequests: readonly FriendRequest[] = [];

  private readonly receivedAdded = new EventEmitter<[FriendRequestUser]>();
  readonly onReceivedFriendRequestAdded = this.receivedAdded.asEvent();

  private readonly inConversations;
  private readonly answer;
  /** The members whose requests were accepted, on any screen, until they are friends. */
  private readonly acceptedUserIds = new Set<string>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    environment: Environment,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly sounds: SoundService,
  ) {
    this.inConversations = new ConversationFriendRequests(!environment.isOspraSidebarOverview);
    const { currentMv3Client } = connection;
    const variables = { pixelDensity: getPixelDensity() };
    this.answer = this.dispose.track(followAnswer(connection, friendRequests, variables));
    this.dispose.track([
      currentMv3Client.subscribeToPrimaryData(friendRequestEvents, variables, {
        next: event => this.handleEvent(event),
      }),
      // Needs no handler: the cache updates the friend state of its records from each event.
      currentMv3Client.subscribeToPrimaryData(friendStateChangedEvent),
    ]);
    this.dispose.track(
      watchValue(
        { name: 'Notice friend requests that came and went during an outage' },
        () => this.lists?.receivedFriendRequests,
        (received, before) => {
          if (received && before) this.compareReceived(received, before);
        },
      ),
    );
  }

  /** True once the first query has finished. If it has failed, there are no requests. */
  get isLoaded(): boolean {
    return this.answer.state !== 'loading';
  }

  @computed get sentFriendRequests(): readonly FriendRequest[] {
    return this.lists?.sentFriendRequests.map(user => ({ user })) ?? [];
  }

  @computed get receivedFriendRequests(): readonly FriendRequest[] {
    return this.lists?.receivedFriendRequests.map(user => ({ user })) ?? [];
  }

  /**
   * Repeats the query after an error. Does nothing once the requests are known, because events keep them up to date.
   */
  fetchMissing(): void {
    if (this.answer.state === 'failed') this.answer.refetch();
  }

  get friendRequestsForConversation(): readonly ConversationFriendRequest[] {
    return this.inConversations.requests;
  }

  setRequestForConversationAccepted(userId: string, isAccepted: boolean): void {
    this.inConversations.setAccepted(userId, isAccepted);
  }

  markFriendRequestAsRead(userId: string): void {
    this.inConversations.markAsRead(userId);
  }

  /** Keeps an accepted request visible in the contacts until the member leaves the tab. */
  @action('Set friend request accepted') setFriendRequestAccepted(user: FriendRequestUser, isAccepted: boolean): void {
    const others = this.acceptedFriendRequests.filter(request => request.user.id !== user.id);
    this.acceptedFriendRequests = isAccepted ? [{ user }, ...others] : others;
  }

  onFriendAdded(friend: Omit<FriendRequestUser, 'age' | 'gender'>): void {
    const wasAccepted = this.acceptedUserIds.delete(friend.id);
    this.inConversations.addFriendship({ ...friend, age: null, gender: 'UNKNOWN' }, wasAccepted);
  }

  /** Sends a request and shows the outcome. Resolves to true if it was sent. */
  async sendFriendRequest(userId: string, track?: (item: string) => void): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(sendFriendRequest, { userId });
    if (this.dispose.disposed) return false;
    const answer = result.isOk() ? result.value.__typename : undefined;
    if (answer === 'Success') {
      track?.('SendFriendRequestSuccess');
      this.snackbars.showSnackbar(friendRequestSentSnackbar(this.i18n));
      return true;
    }
    const { item, snackbar } = friendRequestRefusal(answer);
    if (item) track?.(item);
    if (result.isError()) this.snackbars.showChangeError(result.value);
    else this.snackbars.showErrorSnackbarWithDefaults(snackbar?.(this.i18n) ?? { subtext: undefined });
    return false;
  }

  /** Plays its sound at once, before the service has answered. */
  acceptFriendRequest(userId: string): Promise<boolean> {
    this.sounds.playSound('FriendRequestAccepted');
    this.acceptedUserIds.add(userId);
    return this.send(acceptFriendRequest, userId);
  }

  declineFriendRequest(userId: string): Promise<boolean> {
    return this.send(declineFriendRequest, userId);
  }

  /** Withdraws a request that the member has sent. */
  cancelFriendRequest(userId: string): Promise<boolean> {
    return this.send(cancelFriendRequest, userId);
  }

  cancelFriendship(userId: string): Promise<boolean> {
    return this.send(cancelFriendship, userId);
  }

  /** Resolves to true on success. Otherwise it shows an error. The lists are updated by events. */
  private async send<TData>(
    operation: MutationOperation<Answer, TData, { userId: string }>,
    userId: string,
  ): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(operation, { userId });
    const isDone = result.isOk() && result.value.__typename === 'Success';
    if (this.dispose.disposed) return isDone;
    if (result.isError()) this.snackbars.showChangeError(result.value);
    else if (!isDone) this.snackbars.showGenericError();
    return isDone;
  }

  @computed private get lists(): FriendRequestLists | undefined {
    const { value } = this.answer;
    return (
      value && {
        sentFriendRequests: onlyRecords(value.sentFriendRequests),
        receivedFriendRequests: onlyRecords(value.receivedFriendRequests),
      }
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
        this.addReceived(event.user);
        break;
      case 'ReceivedFriendRequestRemovedEvent':
        this.changeList('receivedFriendRequests', event.user, 'remove');
        this.inConversations.remove(event.user.id);
    }
  }

  private changeList(list: keyof FriendRequestLists, user: FriendRequestUser, change: 'add' | 'remove'): void {
    const changed = (users: readonly FriendRequestUser[]) => {
      const others = onlyRecords(users).filter(({ id }) => id !== user.id);
      return change === 'add' ? [user, ...others] : others;
    };
    this.answer.change(lists => ({ ...lists, [list]: changed(lists[list]) }));
  }

  private compareReceived(now: readonly FriendRequestUser[], before: readonly FriendRequestUser[]): void {
    const idsNow = new Set(now.map(({ id }) => id));
    const idsBefore = new Set(before.map(({ id }) => id));
    for (const id of idsBefore) if (!idsNow.has(id)) this.inConversations.remove(id);
    for (const user of now) if (!idsBefore.has(user.id)) this.addReceived(user);
  }

  /** Can be called twice for the same request: by its event and by the changed list. */
  private addReceived(user: FriendRequestUser): void {
    if (!this.inConversations.add(user)) return;
    this.setFriendRequestAccepted(user, false); // an earlier request of the same member may have been accepted
    this.receivedAdded.emit(user);
  }
}
