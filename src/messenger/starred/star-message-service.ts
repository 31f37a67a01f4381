/*
 * Sends star changes to the server and holds the list of starred messages, loaded page by page.
 * Sending doesn't touch the list: it changes when the messenger service reports a new starred
 * state, whichever way that came about. Such changes are also noted while a page is being
 * requested and applied to its answer, so an older answer can't undo them. After a reconnection a
 * list that was loaded before is requested again.
 */
import { action, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { starMessengerMessage, starredMessages, unStarMessengerMessage } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { MessengerService, StarredStateChange } from '../messenger-service.ts';
import { $MessengerService } from '../service-ids.ts';
import { insertStarredMessage, mergeStarredMessagesPage, type StarredMessageList } from './starred-message-list.ts';

export type StarredMessage = PrimaryDataOf<typeof starredMessages>['messages'][number];

const PAGE_SIZE = 20;

/** Stars messages, and keeps the list of starred ones up to date. */
export class StarMessageService {
  static readonly inject = [$SnackbarService, $AuthenticatedClientService, $MessengerService] as const;

  readonly dispose = Disposable.fn();

  /** Newest first. Undefined until the member has opened the list. */
  @observableRef accessor starredMessages: StarredMessageList | undefined;
  @observable accessor isLoading = false;
  @observable private accessor hasFailed = false;
  /**
   * Changes are kept as functions from list to list, so they can be repeated on an answer that
   * arrives later.
   */
  private readonly changes = new RecentChanges<StarredMessageList>();

  constructor(
    private readonly snackbars: SnackbarService,
    private readonly connection: AuthenticatedClientService,
    messenger: MessengerService,
  ) {
    this.dispose.track([
      messenger.onMessageStarStateChanged.sub(event => this.handleStarStateChanged(event)),
      connection.onReconnected.sub(() => {
        // Changes may have been missed while the connection was down. A list that hasn't been
        // loaded needs no repair.
        if (this.starredMessages) this.load();
      }),
    ]);
  }

  /**
   * A loaded list stays known even if a later reload fails; the failure then shows up as a
   * snackbar only.
   */
  get answer(): AnswerState {
    if (this.starredMessages) return 'known';
    return this.hasFailed ? 'failed' : 'loading';
  }

  starMessage(id: string): Promise<void> {
    return this.send(starMessengerMessage, id);
  }

  unStarMessage(id: string): Promise<void> {
    return this.send(unStarMessengerMessage, id);
  }

  /** Reloads as many messages as are shown, starting with the newest. */
  async load(): Promise<void> {
    // With 45 messages shown it asks for 45, so the list doesn't shrink under a member who has
    // scrolled down. With none or few it asks for a full page of 20.
    const limit = Math.max(PAGE_SIZE, this.starredMessages?.messages.length ?? 0);
    await this.fetchPage(limit, undefined, answer => answer);
  }

  async loadMore(): Promise<void> {
    const { messages, hasMore } = this.starredMessages ?? {};
    // A second call during a request would ask for the same page again.
    if (!messages || !hasMore || this.isLoading) return;
    // The timestamp of the last, oldest message marks where the next page starts. The merge reads
    // the list when the answer arrives, not the one from before the request, so changes made in
    // between are kept.
    await this.fetchPage(PAGE_SIZE, messages.at(-1)?.message.timestamp, answer =>
      mergeStarredMessagesPage(this.starredMessages, answer),
    );
  }

  /**
   * Resolves after a failed result too, so callers can't tell from the promise whether the star
   * was set.
   */
  private async send(operation: typeof starMessengerMessage | typeof unStarMessengerMessage, id: string) {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      operation as typeof starMessengerMessage,
      { id },
    );
    if (!result.isOk() && !this.dispose.disposed) this.snackbars.showGenericError();
  }

  private async fetchPage(
    limit: number,
    before: string | undefined,
    take: (answer: StarredMessageList) => StarredMessageList,
  ): Promise<void> {
    this.setLoading(true, false);
    // Has to be called before the request starts, or changes that arrive during it would be
    // missing from the result. With loadMore a change can meet a list that already contains it, so
    // it has to bear being applied twice.
    const makeNewerChanges = this.changes.expect();
    // The answer has to come from a request of its own. A cached one, or one shared with an
    // earlier query, could be older than changes noted before this point.
    const result = await this.connection.currentMv3Client.queryWithResultPromise(
      starredMessages,
      { limit, before, pixelDensity: getPixelDensity() },
      'network-only',
      { queryDeduplication: false },
    );
    if (this.dispose.disposed) return;
    this.setLoading(false, result.isError());
    if (result.isOk()) this.setStarredMessages(makeNewerChanges(take(result.value)));
    else this.snackbars.showGenericError();
  }

  private handleStarStateChanged({ starredMessage }: StarredStateChange): void {
    const { content, id } = starredMessage.message;
    // Some kinds of content have no starred field, and their messages are skipped.
    if (!('starred' in content)) return;
    // Returns a new list instead of editing the old one, because starredMessages is observed by
    // reference.
    const changeList = (list: StarredMessageList) =>
      content.starred
        ? insertStarredMessage(list, starredMessage)
        : { ...list, messages: list.messages.filter(({ message }) => message.id !== id) };
    // Noted even without a list, because the first page may be on its way. The list itself isn't
    // created from a single change, as it would then count as completely known.
    this.changes.note(changeList);
    if (this.starredMessages) this.setStarredMessages(changeList(this.starredMessages));
  }

  @action('Set the starred messages') private setStarredMessages(list: StarredMessageList): void {
    this.starredMessages = list;
  }

  /**
   * Sets both flags in one action, so observers don't see a finished request without its failure.
   */
  @action private setLoading(isLoading: boolean, hasFailed: boolean): void {
    this.isLoading = isLoading;
    this.hasFailed = hasFailed;
  }
}
