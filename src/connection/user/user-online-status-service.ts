import { observeEffect } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { keepCurrent } from '../client/keep-current.ts';
import type { Mv3Client } from '../client/mv3-client.ts';
import {
  multipleUserOnlineOrChannelUpdated,
  multipleUserOnlineUpdated,
  userIsOnline,
} from '../operations/user-data.ts';
import { $AuthenticatedClientService } from '../service-ids.ts';
import { BatchedUserSubscription } from './batched-user-subscription.ts';
import { UserOnlineStatusWatcher } from './user-online-status-watcher.ts';

/** Keeps the online status of all members up to date who are visible or in a list. */
export class UserOnlineStatusService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  private readonly watchers = new Map<string, UserOnlineStatusWatcher>();
  private readonly onlineChanges = this.dispose.track(
    new BatchedUserSubscription(ids => this.client.subscribeToPrimaryData(multipleUserOnlineUpdated, { ids })),
  );
  private readonly channelChanges = this.dispose.track(
    new BatchedUserSubscription(ids => this.client.subscribeToPrimaryData(multipleUserOnlineOrChannelUpdated, { ids })),
  );

  constructor(private readonly connection: AuthenticatedClientService) {}

  /**
   * Subscribes to a member's status. Returns a function that ends the subscription. After an outage, the status is
   * loaded again.
   */
  subscribeToOnlineStatus(userId: string): () => void {
    this.onlineChanges.subscribe(userId);
    return keepCurrent(this.connection, userIsOnline, { id: userId }, { firstQuery: 'never' }).dispose;
  }

  /**
   * Keeps the status of listed members up to date, also while the list isn't visible. Otherwise, they would later be
   * shown with the status from when the list was loaded. `getUsers` is observed.
   */
  followList(getUsers: () => readonly { readonly id: string }[]): Disposable {
    return Disposable.create(
      observeEffect({ name: 'Follow the online status of listed members' }, () => {
        for (const { id } of getUsers()) this.onlineChanges.subscribe(id);
      }),
    );
  }

  getUserWithOnlineChannel(userId: string): UserOnlineStatusWatcher {
    let watcher = this.watchers.get(userId);
    if (!watcher) {
      watcher = this.dispose.track(new UserOnlineStatusWatcher(this.connection, userId));
      this.watchers.set(userId, watcher);
      this.channelChanges.subscribe(userId);
    }
    return watcher;
  }

  private get client(): Mv3Client {
    return this.connection.currentMv3Client;
  }
}
