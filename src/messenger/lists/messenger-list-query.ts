import { action, computed, observable } from 'mobx';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';
import { watchTruthy } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { ListState } from '../cache/conversation-list.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Conversation } from '../cache/records.ts';

export type FetchStatus = 'initiallyFetching' | 'fetchingMore' | 'doneFetching' | 'error';

const moreConversationsTrace = createPerformanceTrace('Messenger', 'MoreConversations');

/** One of the member's lists of conversations, loaded page by page. */
export class MessengerListQuery {
  readonly dispose = Disposable.fn();

  @observable private accessor isFetchingMore = false;
  @observable private accessor hasFailed = false;

  constructor(
    private readonly store: ConversationStore,
    private readonly snackbars: SnackbarService,
    private readonly filterByState: ListState,
  ) {
    this.dispose.track(
      watchTruthy(
        { name: 'Load the next conversations when none is left to show', fireImmediately: true },
        () => this.isEmptySoFar,
        () => this.fetchFirst(),
      ),
    );
  }

  /** Newest first. Conversations without another participant are left out, because they can't be shown. */
  @computed get conversations(): readonly Conversation[] {
    return this.list.conversations.filter(({ otherParticipants }) => otherParticipants.length > 0);
  }

  get hasMore(): boolean {
    return this.list.hasMore;
  }

  /** A failed page is requested again automatically, which resets the error. */
  @computed get fetchStatus(): FetchStatus {
    if (this.isEmptySoFar) return this.hasFailed ? 'error' : 'initiallyFetching';
    return this.isFetchingMore ? 'fetchingMore' : 'doneFetching';
  }

  /** Loads the next page. After an error, tries the first one again. */
  fetchMoreConversations(): Promise<void> | undefined {
    if (this.fetchStatus === 'error') return this.fetchFirst();
    return this.fetchStatus === 'doneFetching' && this.hasMore ? this.fetchMore() : undefined;
  }

  private get list() {
    return this.store.lists[this.filterByState];
  }

  /**
   * True if no conversation is known although the service may have some: before the first page has arrived, or after
   * all loaded conversations have left the list.
   */
  @computed private get isEmptySoFar(): boolean {
    return this.conversations.length === 0 && this.hasMore;
  }

  private async fetchFirst(): Promise<void> {
    this.setFailed(false);
    while (this.isEmptySoFar && !this.dispose.disposed) {
      if (await this.store.loadMore(this.filterByState)) continue;
      this.setFailed(true);
      this.snackbars.showGenericError();
      return;
    }
  }

  private async fetchMore(): Promise<void> {
    moreConversationsTrace.start();
    this.setFetchingMore(true);
    await this.store.loadMore(this.filterByState);
    moreConversationsTrace.stop();
    this.setFetchingMore(false);
  }

  @action('Set whether the messenger list has failed') private setFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @action('Set whether the messenger list fetches more') private setFetchingMore(isFetchingMore: boolean): void {
    this.isFetchingMore = isFetchingMore;
  }
}
