import { createAtom } from 'mobx';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { keepCurrent } from '../client/keep-current.ts';
import type { ObservableQueryValue } from '../client/observable-query-value.ts';
import type { UserIsOnlineInChannelQuery } from '../operations/user-data.generated.ts';
import { userIsOnlineInChannel } from '../operations/user-data.ts';

export interface UserWithOnlineChannel {
  readonly isOnline: boolean;
  /** Name of the channel that the member is in. Null if there is none or the member is offline. */
  readonly currentOnlineChannelName: string | null;
}

const offline: UserWithOnlineChannel = { isOnline: false, currentOnlineChannelName: null };

/**
 * The online status and the channel of a member. Only watches the cache while it is observed, because every write to
 * the cache checks all watchers.
 */
export class UserOnlineStatusWatcher {
  private query: ObservableQueryValue<UserIsOnlineInChannelQuery> | undefined;
  private updates = Disposable.empty;
  private readonly observation;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly id: string,
  ) {
    this.observation = createAtom(
      'UserOnlineStatusWatcher',
      () => {
        this.query = connection.currentMv3Client.watchQuery(userIsOnlineInChannel, { id }, 'cache-first');
        this.updates = keepCurrent(connection, userIsOnlineInChannel, { id });
      },
      () => this.dispose(),
    );
  }

  get userWithOnlineChannelName(): UserWithOnlineChannel {
    const value = this.observation.reportObserved() ? this.query?.value : this.readCached();
    const user = typeof value === 'object' ? value?.user.user : undefined;
    return user?.isOnline ? { isOnline: true, currentOnlineChannelName: user.currentOnlineChannelName } : offline;
  }

  dispose(): void {
    this.updates.dispose();
    this.query?.dispose();
    this.query = undefined;
  }

  private readCached(): UserIsOnlineInChannelQuery | null {
    const { currentClient } = this.connection;
    return currentClient.readQuery({ query: userIsOnlineInChannel.document, variables: { id: this.id } });
  }
}
