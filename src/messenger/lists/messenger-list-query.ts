import { action, computed, observable } from 'mobx';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { ListState } from '../cache/conversation-list.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Conversation } from '../cache/records.ts';

export type FetchStatus = 'initiallyFetching' | 'fetchingMore' | 'doneFetching' | 'error';

const moreConversationsTrace = createPerformanceTrace('Messenger', 'MoreConversations');

/** One of the member's lists of conversations, which grows page by page. */
export class MessengerListQuery {
  @observable private accessor isFetchingMore = false;
  @observable private accessor hasFailed = false;

  constructor(
    private readonly store: ConversationStore,
    private readonly snackbars: SnackbarService,
    private readonly filterByState: ListState,
  ) {
    this.fetchFirst();
  }

  /** The latest first. A conversation with nobody can't be shown. */
  @computed get conversations(): readonly Conversation[] {
    return this.list.conversations.filter(({ otherParticipants }) => otherParticipants.length > 0);
  }

  get hasMore(): boolean {
    return this.list.hasMore;
  }

  /** A first page that failed is asked for again by itself, and its answer ends the error. */
  @computed get fetchStatus(): FetchStatus {
    if (this.isFetchingMore) return 'fetchingMore';
    if (this.list.from !== Infinity) return 'doneFetching';
    return this.hasFailed ? 'error' : 'initiallyFetching';
  }

  fetchMoreConversations(): Promise<void> | undefined {
    return this.fetchStatus === 'doneFetching' && this.hasMore ? this.fetchMore() : undefined;
  }

  private get list() {
    return this.store.lists[this.filterByState];
  }

  private async fetchFirst(): Promise<void> {
    if (await this.store.loadMore(this.filterByState)) return;
    this.setFailed();
    this.snackbars.showGenericError();
  }

  private async fetchMore(): Promise<void> {
    moreConversationsTrace.start();
    this.setFetchingMore(true);
    await this.store.loadMore(this.filterByState);
    moreConversationsTrace.stop();
    this.setFetchingMore(false);
  }

  @action('Note that the messenger list failed') private setFailed(): void {
    this.hasFailed = true;
  }

  @action('Set whether the messenger list fetches more') private setFetchingMore(isFetchingMore: boolean): void {
    this.isFetchingMore = isFetchingMore;
  }
}
