import { computed } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { messengerOverview } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { debounce } from '#core/foundation/debounce.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { MessengerService } from './messenger-service.ts';
import { $MessengerService } from './service-ids.ts';

export type ListedConversation = PrimaryDataOf<typeof messengerOverview>['conversations'][number];

/** Knows the member's unread conversations. */
export class MessengerListService {
  static readonly inject = [$AuthenticatedClientService, $MessengerService] as const;

  readonly dispose = Disposable.fn();

  private readonly unread;

  constructor(connection: AuthenticatedClientService, messenger: MessengerService) {
    this.unread = this.dispose.track(
      connection.currentMv3Client.watchQuery(messengerOverview, {
        filterByState: 'UNREAD',
        pixelDensity: getPixelDensity(),
      }),
    );
    const refetchSoon = debounce(() => this.refetchUnread());
    this.dispose.track([
      messenger.onNewMessage.sub(refetchSoon),
      messenger.onConversationReadStateChanged.sub(refetchSoon),
      messenger.onConversationVisibilityChanged.sub(refetchSoon),
      connection.onReconnected.sub(refetchSoon),
    ]);
  }

  /** Nothing until the service has answered. */
  @computed get unreadConversations() {
    const { value } = this.unread;
    return typeof value === 'object' ? value.messenger.conversations.conversations : undefined;
  }

  @computed get unarchivedConversations(): readonly ListedConversation[] {
    return this.unreadConversations?.filter(({ visibility }) => visibility === 'VISIBLE') ?? [];
  }

  private refetchUnread(): void {
    if (!this.dispose.disposed) this.unread.observableQuery.refetch().catch(() => {}); // the next event asks again
  }
}
