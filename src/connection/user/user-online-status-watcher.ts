import { createAtom } from 'mobx';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { type FollowedAnswer, followAnswer } from '../client/follow-answer.ts';
import type { PrimaryDataOf } from '../client/graphql-operation.ts';
import { userIsOnlineInChannel } from '../operations/user-data.ts';

type OnlineUser = PrimaryDataOf<typeof userIsOnlineInChannel>;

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
  private answer: FollowedAnswer<OnlineUser> | undefined;
  private readonly observation;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly id: string,
  ) {
    this.observation = createAtom(
      'UserOnlineStatusWatcher',
      () => {
        const firstQuery = this.readCached() === undefined ? undefined : 'never';
        this.answer = followAnswer(connection, userIsOnlineInChannel, { id }, { firstQuery });
      },
      () => this.dispose(),
    );
  }

  get userWithOnlineChannelName(): UserWithOnlineChannel {
    const user = this.observation.reportObserved() ? this.answer?.value : this.readCached();
    return user?.isOnline ? { isOnline: true, currentOnlineChannelName: user.currentOnlineChannelName } : offline;
  }

  dispose(): void {
    this.answer?.dispose();
    this.answer = undefined;
  }

  private readCached(): OnlineUser | undefined {
    const { currentClient } = this.connection;
    return currentClient.readQuery({ query: userIsOnlineInChannel.document, variables: { id: this.id } })?.user.user;
  }
}
