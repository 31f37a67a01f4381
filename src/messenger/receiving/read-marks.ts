import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { OutOfReachError } from '#connection/client/call-errors.ts';
import { messengerMarkConversationsAsRead } from '#connection/operations/messenger.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';

const RETRY_MS = 5000;
/** The shortest time in ms between two reports about messages that the member sees arriving. */
const SEEN_INTERVAL_MS = 1000;

/** Tells the service which conversations have been read. During an outage, this waits until the connection is back. */
export class ReadMarks {
  readonly dispose = Disposable.fn();

  /** The conversations that still have to be reported, with the latest message read in each. */
  private readonly unreported = new Map<string, string | undefined>();
  private readonly seen = this.dispose.track(new Bursts<string>(ids => this.reportSeen(ids), SEEN_INTERVAL_MS));
  private retry = Disposable.empty;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly store: ConversationStore,
    private readonly onRefused: (ids: readonly string[]) => void,
  ) {
    this.dispose.track(connection.onReconnected.sub(() => this.reportUnreported()));
    this.dispose.track(() => this.retry.dispose());
  }

  /** Returns true if the whole conversation has been read, although the service may still count it as unread. */
  has(id: string): boolean {
    return this.unreported.has(id) && this.unreported.get(id) === this.latestIdOf(id);
  }

  /** Call this when the conversation becomes unread again. */
  forget(id: string): void {
    this.unreported.delete(id);
  }

  /** Marks the conversations as read here immediately, and reports them to the service. */
  add(ids: readonly string[]): Promise<void> {
    this.markHere(ids);
    return this.report(ids);
  }

  /** Call this when a message has arrived in view of the member. Many such messages are reported together. */
  addSeen(id: string): void {
    this.markHere([id]);
    this.seen.add(id);
  }

  private markHere(ids: readonly string[]): void {
    for (const id of ids) {
      this.unreported.set(id, this.latestIdOf(id));
      this.store.changeConversation(id, known => ({
        ...known,
        readState: {
          ...known.readState,
          markedAsUnread: false,
          unreadMessageCount: 0,
          lastReadConversationMessage: known.latestConversationMessage,
        },
      }));
    }
  }

  /** Skips conversations that contain a newer message, because the service would mark it as read, too. */
  private reportSeen(ids: readonly string[]): void {
    const read = [...new Set(ids)].filter(id => this.has(id));
    if (read.length > 0) this.report(read);
  }

  private async report(ids: readonly string[]): Promise<void> {
    const reported = new Map(ids.map(id => [id, this.unreported.get(id)]));
    if (!(await this.isConnected())) return;
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      messengerMarkConversationsAsRead,
      { ids: [...ids] },
      repeatable,
    );
    if (this.dispose.disposed) return;
    if (result.isError() && result.value.kind === 'NetworkError' && result.value.error instanceof OutOfReachError) {
      this.reportLater();
      return;
    }
    // Messages read in the meantime are reported by a request of their own, which may still fail.
    for (const [id, latestId] of reported) if (this.unreported.get(id) === latestId) this.unreported.delete(id);
    if (!result.isOk()) this.onRefused(ids);
  }

  /** Reports the waiting conversations. Skips those with newer messages, which the member hasn't seen yet. */
  private async reportUnreported(): Promise<void> {
    if (this.unreported.size === 0 || !(await this.isConnected())) return;
    const ids = [...this.unreported.keys()];
    const isLoaded = await Promise.all(ids.map(id => this.store.loadConversation(id)));
    if (this.dispose.disposed) return;
    const known = ids.filter((_, place) => isLoaded[place]);
    const read = known.filter(id => this.has(id));
    for (const id of known) this.unreported.delete(id);
    if (read.length > 0) this.add(read);
    if (known.length < ids.length) this.reportLater();
  }

  private reportLater(): void {
    this.retry.dispose();
    this.retry = disposableTimeout(RETRY_MS, () => this.reportUnreported());
  }

  private latestIdOf(id: string): string | undefined {
    return this.store.conversationOf(id)?.latestConversationMessage?.id;
  }

  /** Waits for the first events, because the service accepts requests before it sends events. */
  private async isConnected(): Promise<boolean> {
    const { connection } = this;
    if (connection.connectionState !== 'Authorized') await connection.readyForEvents;
    return connection.connectionState === 'Authorized' && !this.dispose.disposed;
  }
}
