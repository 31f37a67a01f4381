import { action, runInAction } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import {
  getConversation,
  getConversationWithoutMessages,
  messengerOverview,
  type messengerSubscription,
} from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { LazyMap } from '#core/foundation/caches.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { Result } from '#core/foundation/result.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { ConversationHistory } from './conversation-history.ts';
import type { ListState } from './conversation-list.ts';
import { ConversationRecords } from './conversation-records.ts';
import { OpenQuestions } from './open-questions.ts';
import type { Conversation, Message } from './records.ts';
import { countsAsUnread } from './unread-message.ts';

type MessengerEvent = PrimaryDataOf<typeof messengerSubscription>;
type EventOf<TName> = Extract<MessengerEvent, { __typename: TName }>;

interface Question<TAnswer> {
  readonly answer: PromiseLike<Result<TAnswer, unknown>>;
  /** Says whether the answer was still of use. */
  readonly take: (answer: TAnswer) => boolean;
}

const FIRST_PAGE_SIZE = 20;
const FURTHER_PAGE_SIZE = 50;

/**
 * The member's conversations and their messages, kept current by the messenger's events.
 * They don't live in the cache of the service's answers, where every row would be visited with each new message.
 */
export class ConversationStore {
  static readonly inject = [$AuthenticatedClientService, $UserService] as const;

  readonly dispose = Disposable.fn();

  private readonly records = new ConversationRecords();
  private readonly histories = new Map<string, ConversationHistory>();
  private readonly questions = this.dispose.track(new OpenQuestions());

  readonly lists = this.records.lists;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
  ) {
    this.dispose.track(connection.onReconnected.sub(() => this.suspend()));
  }

  /** A conversation without its messages, if it is known. */
  headOf(id: string): Conversation | undefined {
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

  /** Brings everything in step with an event, before anybody else hears of it. */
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
        this.tell(event.conversation.id, known => ({ ...known, ...event.conversation }));
    }
  }

  /** Changes what is known of a conversation. One that is unknown comes whole from the service, with the change. */
  tell(id: string, change: (conversation: Conversation) => Conversation): void {
    if (!this.records.tell(id, change)) this.loadHead(id);
  }

  /** Loads the next page of a list. */
  async loadMore(state: ListState): Promise<boolean> {
    await this.reload(state);
    return this.questions.ask(`more of ${state}`, () => this.loadPage(state));
  }

  loadHead(id: string): Promise<boolean> {
    return this.questions.ask(`head of ${id}`, () =>
      this.load(() => {
        const { takeConversation } = this.records.expect();
        return {
          answer: this.query(getConversationWithoutMessages, { id }),
          take: conversation => !conversation || takeConversation(conversation),
        };
      }),
    );
  }

  /** Loads a conversation with its newest messages. Needed when its history is outdated. */
  loadNewest(id: string): Promise<boolean> {
    return this.questions.ask(`newest of ${id}`, () =>
      this.load(() => {
        const { takeConversation } = this.records.expect();
        const takeNewest = this.historyOf(id).expectNewest();
        return {
          answer: this.query(getConversation, { id }),
          take: action('Take a conversation with its messages', answer => {
            if (!answer) return true;
            const { conversationMessages, ...conversation } = answer;
            // A head that is late was told of meanwhile, and is known or asked for by itself.
            takeConversation(conversation);
            return takeNewest(conversationMessages);
          }),
        };
      }),
    );
  }
}
