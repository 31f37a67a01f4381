import { action, computed, observable } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Conversation } from '../cache/records.ts';
import type { ReadSystemService } from '../receiving/read-system-service.ts';
import { $ConversationStore, $ReadSystemService } from '../service-ids.ts';

export interface ConversationLoaderProps {
  readonly conversationId: string;
  readonly scrollToMessageId?: string;
}

/** The page size while looking for an older message. */
const SEARCH_PAGE_SIZE = 200;
/** A conversation with more unread messages than this opens at its end. */
const MAX_UNREAD_LOADED = 200;

/**
 * Loads the messages of a conversation while it is shown: first the newest, older ones on demand, and missed ones after
 * an outage.
 */
export class ConversationLoaderModel {
  static readonly inject = [
    props,
    $ConversationStore,
    $AuthenticatedClientService,
    $SnackbarService,
    $ReadSystemService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observable private accessor isOpening = false;
  /** The message at which the conversation will open, once it is loaded. */
  @observable private accessor soughtMessageId: string | undefined;
  @observable private accessor isFetchingMessages = false;

  private readonly id: string;

  constructor(
    { conversationId, scrollToMessageId }: ConversationLoaderProps,
    private readonly store: ConversationStore,
    connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly reads: ReadSystemService,
  ) {
    this.id = conversationId;
    this.dispose.track(connection.onReconnected.sub(() => this.loadNewest()));
    this.dispose.track(store.onMessageMissed.sub(id => id === conversationId && this.loadNewest()));
    this.dispose.track(this.history.show());
    this.open(scrollToMessageId);
  }

  @computed get conversation(): Conversation | undefined {
    return this.store.conversationOf(this.id);
  }

  /** True while messages are requested, and until the first page of them is there. */
  get isLoading(): boolean {
    return this.isOpening || this.isFetchingMessages || !this.history.list;
  }

  /** True while older messages are loaded because the conversation opens at one of them. */
  @computed get isSeekingMessage(): boolean {
    return this.isOpening && this.soughtMessageId !== undefined && this.isMissing(this.soughtMessageId);
  }

  get history() {
    return this.store.historyOf(this.id);
  }

  readonly fetchMoreMessages = async (): Promise<void> => {
    if (this.isFetchingMessages || !this.history.list?.hasMore) return;
    this.setFetchingMessages(true);
    if (!(await this.store.loadOlder(this.id))) console.error('Failed fetching more messages:', this.id);
    this.setFetchingMessages(false);
  };

  private async open(scrollToMessageId: string | undefined): Promise<void> {
    // Read first, because opening the conversation marks it as read.
    const lastReadId = this.findLastReadMessage();
    this.setOpening(true, scrollToMessageId);
    if (this.history.isOutdated || !this.conversation) await this.loadNewest();
    // The answer is also empty if the conversation no longer exists.
    if (!this.history.list && !this.dispose.disposed) this.snackbars.showGenericError();
    if (scrollToMessageId) await this.loadBackTo(scrollToMessageId);
    else await this.loadUnreadMessages(lastReadId ?? this.findLastReadMessage());
    this.setOpening(false);
  }

  /** Loads only one page, because the last read message may no longer exist. */
  private async loadUnreadMessages(lastReadId: string | undefined): Promise<void> {
    if (!lastReadId || !this.isMissing(lastReadId) || !this.history.list?.hasMore) return;
    this.setOpening(true, lastReadId);
    await this.store.loadOlder(this.id, MAX_UNREAD_LOADED);
  }

  /** Returns the last message before the unread ones. Undefined if there are none, or too many to load. */
  private findLastReadMessage(): string | undefined {
    const readState = this.conversation?.readState;
    if (!readState || readState.unreadMessageCount === 0 || readState.unreadMessageCount > MAX_UNREAD_LOADED) return;
    return readState.lastReadConversationMessage?.id;
  }

  /**
   * Loads the newest messages, for example after an outage. Those that are added to a visible conversation count as new.
   * The scroll position doesn't change.
   */
  private loadNewest(): Promise<boolean> {
    const loading = this.store.loadNewest(this.id);
    // This request may fail and be repeated later. Until one is answered, no messages are added.
    if (this.conversation) {
      this.dispose.track(this.history.onMessagesListed.one(() => this.reads.handleMissedMessages(this.id)));
    }
    return loading;
  }

  private async loadBackTo(messageId: string): Promise<void> {
    while (this.isMissing(messageId) && this.history.list?.hasMore && !this.dispose.disposed) {
      if (!(await this.store.loadOlder(this.id, SEARCH_PAGE_SIZE))) return;
    }
  }

  private isMissing(messageId: string): boolean {
    return !this.history.list?.messages.some(({ id }) => id === messageId);
  }

  @action('Set whether the conversation is being opened')
  private setOpening(isOpening: boolean, soughtMessageId?: string): void {
    this.isOpening = isOpening;
    this.soughtMessageId = soughtMessageId;
  }

  @action private setFetchingMessages(isFetching: boolean): void {
    this.isFetchingMessages = isFetching;
  }
}
