import { action } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { CallContext } from '#connection/client/call-context.ts';
import type { PrimaryDataOf, QueryOperation } from '#connection/client/graphql-operation.ts';
import type { FullConversationFragment } from '#connection/operations/fragments/messenger.generated.ts';
import {
  getConversation,
  getConversationWithoutMessages,
  messengerOverview,
  type messengerSubscription,
} from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { Result } from '#core/foundation/result.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { ConversationHistory } from './conversation-history.ts';
import type { ListState } from './conversation-list.ts';
import { ConversationRecords } from './conversation-records.ts';
import { countsAsUnread } from './message-kinds.ts';
import type { MessageList } from './message-list.ts';
import { PendingRequests } from './pending-requests.ts';
import { readConversation } from './read-records.ts';
import type { Conversation, Message } from './records.ts';

type MessengerEvent = PrimaryDataOf<typeof messengerSubscription>;
type MessageReceived = Extract<MessengerEvent, { __typename: 'MessengerMessageReceived' }>;

interface SentRequest<TAnswer> {
  readonly answer: PromiseLike<Result<TAnswer, unknown>>;
  /** Takes over the answer. Returns false if it was outdated. */
  readonly take: (answer: TAnswer) => boolean;
}

const FIRST_PAGE_SIZE = 20;
const FURTHER_PAGE_SIZE = 50;

/**
 * The member's conversations and their messages, kept up to date by the messenger's events. They aren't stored in the
 * GraphQL cache, because each write there notifies all its watchers.
 */
export class ConversationStore {
  static readonly inject = [$AuthenticatedClientService, $UserService] as const;

  readonly dispose = Disposable.fn();

  private readonly records = new ConversationRecords();
  private readonly histories = new Map<string, ConversationHistory>();
  private readonly requests = this.dispose.track(new PendingRequests());

  readonly lists = this.records.lists;

  private readonly missed = new EventEmitter<[conversationId: string]>();
  /** Emitted if the event of a new message couldn't be read. Open conversations then load their newest messages. */
  readonly onMessageMissed = this.missed.asEvent();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
  ) {
    this.dispose.track(connection.onReconnected.sub(() => this.suspend()));
  }

  /** Returns a conversation without its messages. Undefined if it isn't known. */
  conversationOf(id: string): Conversation | undefined {
    return this.records.get(id);
  }

  historyOf(id: string): ConversationHistory {
    let history = this.histories.get(id);
    if (!history) {
      history = new ConversationHistory();
      this.histories.set(id, history);
    }
    return history;
  }

  /** Applies an event. Call this before other services handle it. */
  @action('Take a messenger event')
  take(event: MessengerEvent): void {
    switch (event.__typename) {
      case 'MessengerMessageReceived':
        this.takeMessage(event);
        break;
      case 'MessengerMessageStarredStateChanged': {
        const { conversation, message } = event.starredMessage;
        if (!('starred' in message.content)) break;
        const { starred } = message.content;
        this.changeMessage(conversation.id, message.id, known => ({
          ...known,
          content: { ...known.content, starred } as Message['content'],
        }));
        break;
      }
      case 'MessengerMessageChanged': {
        const { id, content } = event.conversationMessage;
        if ('__typename' in content) {
          this.changeMessage(event.conversationId, id, known => ({ ...known, content: content as Message['content'] }));
        }
        break;
      }
      case 'MessengerConversationReadStateChanged':
      case 'MessengerConversationVisibilityChanged':
        this.changeConversation(event.conversation.id, known => readConversation({ ...known, ...event.conversation }));
    }
  }

  /** Called if the event of a new message can't be read. The message itself may be intact, so it is loaded. */
  reloadMissedMessage(id: string): void {
    this.historyOf(id).suspend();
    this.loadConversation(id);
    this.missed.emit(id);
  }

  /** Changes a known conversation. An unknown one is loaded instead; its record already contains the change. */
  changeConversation(id: string, change: (conversation: Conversation) => Conversation): void {
    if (!this.records.change(id, change)) this.loadConversation(id);
  }

  /** Changes a member in their conversations, which contain copies of the member's record in the GraphQL cache. */
  changePartner(change: { readonly id: string } & Partial<Conversation['otherParticipants'][number]>): void {
    for (const conversationId of this.records.idsWith(change.id)) {
      this.changeConversation(conversationId, known => ({
        ...known,
        otherParticipants: known.otherParticipants.map(user => (user.id === change.id ? { ...user, ...change } : user)),
      }));
    }
  }

  /** Loads the next page of a list. */
  async loadMore(state: ListState): Promise<boolean> {
    await this.reload(state);
    return this.requests.run(`more of ${state}`, () => this.loadPage(state));
  }

  loadConversation(id: string): Promise<boolean> {
    return this.requests.run(`head of ${id}`, () =>
      this.load(() => {
        const { takeConversation } = this.records.expect();
        return {
          answer: this.query(getConversationWithoutMessages, { id }),
          take: conversation => !conversation || takeConversation(conversation),
        };
      }),
    );
  }

  /** Loads a conversation with its newest messages. Needed if its history is outdated. */
  loadNewest(id: string): Promise<boolean> {
    return this.requests.run(`newest of ${id}`, () =>
      this.load(() => {
        const { takeConversation } = this.records.expect();
        const takeNewest = this.historyOf(id).expectNewest();
        return {
          answer: this.query(getConversation, { id }),
          take: conversation => !conversation || this.takeWithMessages(conversation, takeConversation, takeNewest),
        };
      }),
    );
  }

  /** Loads the page before the oldest known message. */
  loadOlder(id: string, messageCount = 50): Promise<boolean> {
    return this.requests.run(`older of ${id}`, () =>
      this.load(() => {
        const history = this.historyOf(id);
        const takeOlder = history.expectOlder();
        return {
          // Not cached: the members are known already, and writing long pages into the cache takes longer than
          // everything else.
          answer: this.query(
            getConversation,
            { id, messageCount, beforeMessageId: history.list?.messages[0]?.id },
            'no-cache',
          ),
          take: answer => {
            if (answer) takeOlder(answer.conversationMessages);
            return true;
          },
        };
      }),
    );
  }

  /** Loads a single message again, for example a picture that the service has only now released. */
  async reloadMessage(id: string, messageId: string): Promise<boolean> {
    const history = this.historyOf(id);
    const messages = history.list?.messages ?? [];
    const next = messages[messages.findLastIndex(message => message.id === messageId) + 1];
    const result = await this.query(getConversation, { id, messageCount: 1, beforeMessageId: next?.id });
    const message = result.isOk() && result.value?.conversationMessages.messages.find(each => each.id === messageId);
    if (!message || this.dispose.disposed) return false;
    this.changeMessage(id, messageId, () => message);
    return true;
  }

  @action('Take a conversation with its messages')
  private takeWithMessages(
    { conversationMessages, ...conversation }: FullConversationFragment,
    takeConversation: (conversation: Conversation) => boolean,
    takeNewest: (page: MessageList) => boolean,
  ): boolean {
    // An event has overtaken the answer, so its conversation record is ignored. It is loaded again if it contains
    // another latest message.
    const { id, latestConversationMessage: latest } = conversation;
    if (!takeConversation(conversation) && latest?.id !== this.conversationOf(id)?.latestConversationMessage?.id) {
      this.loadConversation(id);
    }
    return takeNewest(conversationMessages);
  }

  private takeMessage({ conversation, conversationMessage, messageCorrelationId }: MessageReceived): void {
    this.historyOf(conversation.id).receive(conversationMessage, messageCorrelationId);
    const adds = countsAsUnread(conversationMessage, this.users.currentUser?.id) ? 1 : 0;
    const latest = this.conversationOf(conversation.id)?.latestConversationMessage;
    const isOvertaken = Boolean(latest && !isLater(conversationMessage, latest));
    this.changeConversation(conversation.id, known => ({
      ...known,
      visibility: conversation.visibility,
      ...(!isOvertaken && {
        latestConversationMessage: conversationMessage,
        readState: { ...known.readState, unreadMessageCount: known.readState.unreadMessageCount + adds },
      }),
    }));
    // An answer has contained the message before its event arrived. It is unknown whether its unread count includes the
    // message.
    if (isOvertaken) this.loadConversation(conversation.id);
  }

  private changeMessage(conversationId: string, id: string, change: (message: Message) => Message): void {
    this.historyOf(conversationId).change(id, change);
    const latest = this.conversationOf(conversationId)?.latestConversationMessage;
    if (latest?.id === id)
      this.changeConversation(conversationId, known => ({ ...known, latestConversationMessage: change(latest) }));
  }

  /** Called after an outage. Reloads the lists; open conversations load their newest messages themselves. */
  private suspend(): void {
    this.records.suspend();
    for (const history of this.histories.values()) history.suspend();
    for (const state of ['NOT_ARCHIVED', 'UNREAD', 'ARCHIVED'] as const) this.reload(state);
  }

  /** Loads page by page, as far back as the list reached before. */
  private reload(state: ListState): Promise<boolean> {
    const list = this.lists[state];
    return this.requests.run(`${state} again`, async () => {
      while (!this.dispose.disposed && list.pagedTo > list.from) {
        if (!(await this.loadPage(state))) return false;
      }
      return true;
    });
  }

  private loadPage(state: ListState): Promise<boolean> {
    return this.load(() => {
      const { pagedTo } = this.lists[state];
      const { takePage } = this.records.expect();
      const isFirst = pagedTo === Infinity;
      return {
        answer: this.query(
          messengerOverview,
          {
            filterByState: state,
            limit: isFirst ? FIRST_PAGE_SIZE : FURTHER_PAGE_SIZE,
            before: isFirst ? null : String(pagedTo),
          },
          'network-only',
          { waitsForStart: true },
        ),
        take: page => takePage(state, page, pagedTo),
      };
    });
  }

  /** Repeats the request until its answer isn't outdated by an event that arrived in the meantime. */
  private async load<TAnswer>(send: () => SentRequest<TAnswer>): Promise<boolean> {
    if (this.connection.connectionState !== 'Authorized') await this.connection.readyForEvents;
    for (;;) {
      const { answer, take } = send();
      const result = await answer;
      if (this.dispose.disposed) return true;
      if (!result.isOk()) return false;
      if (take(result.value)) return true;
    }
  }

  /**
   * Always asks the service, because events don't update cached answers. Equal requests aren't shared either: one sent
   * before an outage may return an outdated answer.
   */
  private query<TPrimary, TData, TVariables extends { pixelDensity: number }>(
    operation: QueryOperation<TPrimary, TData, TVariables>,
    variables: Omit<TVariables, 'pixelDensity'>,
    fetchPolicy: 'network-only' | 'no-cache' = 'network-only',
    context?: CallContext,
  ) {
    const all = { ...variables, pixelDensity: getPixelDensity() } as TVariables;
    return this.connection.currentMv3Client.queryWithResultPromise(operation, all, fetchPolicy, {
      ...context,
      queryDeduplication: false,
    });
  }
}

const isLater = (message: Message, latest: Message) =>
  message.id !== latest.id && Number(message.timestamp) >= Number(latest.timestamp);
