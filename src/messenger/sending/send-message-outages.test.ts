/*
 * Tests the sending and receiving of messages against a simulated service whose requests, answers
 * and events can get lost. Each run draws its actions from a seeded random source: typing,
 * messages from others, retries, switching conversations, loading older pages and losing the
 * socket. After each step, the shown messages must have no gaps. At the end the connection is
 * repaired, and the client's state is compared with what the service has stored. The simulation
 * keeps its own list of messages, which serves as the truth for all comparisons.
 */
import { runInAction } from 'mobx';
import { expect, test } from 'vitest';
import {
  getConversation,
  getConversationWithoutMessages,
  messengerMarkConversationsAsRead,
  messengerOverview,
  messengerSendMessage,
  messengerSubscription,
} from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import { $props } from '#core/container/container.ts';
import { delay } from '#core/foundation/delay.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import { randomFrom } from '#testing/random-from.ts';
import { UnreliableLine } from '#testing/unreliable-line.ts';
import { ConversationBodyModel } from '../conversation/conversation-body-model.ts';
import { ConversationLoaderModel } from '../conversation/conversation-loader-model.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerService,
  $NewMessageService,
  $SendMessageService,
} from '../service-ids.ts';
import { anna, ben, startMessenger, textContent } from '../testing/start-messenger.ts';
import { unsentMessages } from './unsent-messages.ts';

interface Message {
  readonly id: string;
  readonly timestamp: string;
  readonly sender: typeof anna;
  readonly content: typeof textContent;
}

interface Talk {
  readonly id: string;
  readonly messages: Message[];
  /**
   * The number of messages, counted from the oldest, that anna has read. It equals
   * `messages.length` if nothing is unread.
   */
  readCount: number;
}

/**
 * The variables of all simulated operations in one type. Each operation sets only some of them.
 */
interface Variables {
  readonly id: string;
  readonly ids: readonly string[];
  readonly text: string;
  readonly messageCorrelationId: string;
  readonly beforeMessageId?: string;
  readonly filterByState: string;
}

/** The service returns at most this many messages, so that each conversation has several pages. */
const LARGEST_PAGE = 15;

/** Simulates the service with two conversations, and the client's connection to it. */
class SimulatedService {
  readonly talks: readonly Talk[] = ['c', 'd'].map(id => ({ id, messages: [], readCount: 0 }));
  /** The texts that the client has sent. */
  readonly stored: string[] = [];
  /** How many of 100 texts are refused. */
  refusedShare = 0;
  /** How many of 100 requests, and of 100 answers, are lost. */
  lostShare = 0;
  /** Carries requests and answers. */
  private readonly requests;
  /** Carries events. */
  private readonly socket;
  /**
   * The stored messages by correlation id. It lets the service recognize a text that is sent again
   * because the answer to the first request was lost.
   */
  private readonly sent = new Map<string, Message>();
  /**
   * Replaced when the client subscribes. Until then, events go nowhere.
   */
  private receive = (_event: object) => {};

  readonly connectionState = 'Authorized';
  readonly onReconnected = new EventEmitter();
  readonly currentMv3Client = {
    queryWithResultPromise: (operation: object, variables: Variables) => this.ask(operation, variables, 10_000),
    // Mutations have a much smaller limit for their duration than queries, so a text can overtake
    // a page that was requested before it.
    mutateWithResultPromise: (operation: object, variables: Variables) => this.ask(operation, variables, 500),
    subscribeToPrimaryData: (operation: object, _variables: object, handlers: { next(event: object): void }) => {
      if (operation === messengerSubscription) this.receive = handlers.next;
      return Disposable.empty;
    },
  };

  constructor(private readonly random: (limit: number) => number) {
    this.requests = new UnreliableLine(random);
    this.socket = new UnreliableLine(random);
    // Counts down to 0 inclusive, so even a draw of 0 stores one message and no conversation
    // starts empty. The messages are from ben, so they start as unread.
    for (const talk of this.talks) for (let count = random(80); count >= 0; count--) this.store(talk, ben);
  }

  write(talk: Talk, sender: typeof anna): void {
    this.announce(talk, this.store(talk, sender));
  }

  loseSocket(): void {
    this.socket.isBroken = true;
  }

  /**
   * The socket must work again before the event is emitted, because the client may react to it at
   * once.
   */
  reconnect(): void {
    this.socket.isBroken = false;
    this.onReconnected.emit();
  }

  private store(talk: Talk, sender: typeof anna): Message {
    // The id contains the position: the first message of conversation `c` is `c0`, the next one
    // `c1`.
    const id = `${talk.id}${talk.messages.length}`;
    const message = { id, timestamp: String(Date.now()), sender, content: textContent };
    talk.messages.push(message);
    // Writing a message marks the whole conversation as read for anna, also if she writes on
    // another device.
    if (sender === anna) talk.readCount = talk.messages.length;
    return message;
  }

  private announce({ id }: Talk, conversationMessage: Message, messageCorrelationId?: string): void {
    const conversation = { id, visibility: 'VISIBLE' };
    this.tell({ __typename: 'MessengerMessageReceived', conversation, conversationMessage, messageCorrelationId });
  }

  private tell(event: object): void {
    // The handler is looked up on delivery, not when the event is sent.
    void this.socket.tell(() => this.receive(event), 2000);
  }

  /** Like the real connection, sends a request again if there is no answer. */
  private ask(operation: object, variables: Variables, longest: number): Promise<Result<unknown, unknown>> {
    // If only the answer is lost, the service has already handled the request, so the second try
    // reaches it as a repetition. A second failure becomes an error result instead of a rejection.
    const send = () => this.requests.ask(() => this.answer(operation, variables), longest, this.lostShare);
    return send()
      .catch(() => delay(1000).then(send))
      .catch(error => errorResult({ kind: 'NetworkError', error }));
  }

  private answer(operation: object, variables: Variables): Result<unknown, unknown> {
    // Undefined for operations without an id, such as the overview. Only the cases that get an id
    // may use it.
    const talk = this.talks.find(({ id }) => id === variables.id)!;
    switch (operation) {
      case messengerSendMessage:
        return this.take(talk, variables);
      case messengerMarkConversationsAsRead:
        for (const each of this.talks) if (variables.ids.includes(each.id)) this.markAsRead(each);
        return okResult({});
      case getConversationWithoutMessages:
        return okResult(recordOf(talk));
      case getConversation: {
        // Without `beforeMessageId` the index is -1, and the page ends with the newest message.
        // With 40 messages and `c25`, 25 older ones remain: the page has `c10` to `c24`, and
        // `hasMore` is true. Before `c10` there are 10, so `hasMore` is false.
        const end = talk.messages.findIndex(({ id }) => id === variables.beforeMessageId);
        const messages = end < 0 ? talk.messages : talk.messages.slice(0, end);
        const page = { messages: messages.slice(-LARGEST_PAGE), hasMore: messages.length > LARGEST_PAGE };
        return okResult({ ...recordOf(talk), conversationMessages: page });
      }
      case messengerOverview: {
        const { filterByState: state } = variables;
        const isListed = ({ messages, readCount }: Talk) =>
          state === 'NOT_ARCHIVED' || (state === 'UNREAD' && readCount < messages.length);
        return okResult({ conversations: this.talks.filter(isListed).map(recordOf), hasMore: false });
      }
      default:
        return okResult([]);
    }
  }

  /** Stores a text. One that is sent again is only announced again. */
  private take(talk: Talk, { text, messageCorrelationId }: Variables): Result<unknown, unknown> {
    let message = this.sent.get(messageCorrelationId);
    if (!message) {
      // A refused text isn't remembered, so another try is drawn again. A text that was stored is
      // never refused later.
      if (this.random(100) < this.refusedShare) {
        // One type is final and returns the text through `onRefused`. The other isn't in the
        // client's table of refusals, so it can be retried.
        const type = this.random(2) ? 'POSTBOX_IS_FULL' : 'FAILED';
        return errorResult({ kind: 'DomainError', error: { type } });
      }
      message = this.store(talk, anna);
      this.sent.set(messageCorrelationId, message);
      this.stored.push(text);
    }
    // Event and answer travel on different lines, so the client can't rely on their order, and one
    // may arrive without the other.
    this.announce(talk, message, messageCorrelationId);
    return okResult({});
  }

  private markAsRead(talk: Talk): void {
    talk.readCount = talk.messages.length;
    const { id, readState } = recordOf(talk);
    this.tell({ __typename: 'MessengerConversationReadStateChanged', conversation: { id, readState } });
  }
}

/**
 * The conversation as the client's operations return it. With 18 messages of which 15 are read,
 * the unread count is 3.
 */
const recordOf = ({ id, messages, readCount }: Talk) => ({
  id,
  visibility: 'VISIBLE',
  otherParticipants: [ben],
  readState: { markedAsUnread: false, unreadMessageCount: messages.length - readCount },
  latestConversationMessage: messages.at(-1),
});

const idsOf = (messages: readonly { readonly id: string }[]) => messages.map(({ id }) => id);

test('on a bad connection, no text is lost or sent twice, and no message is missing from its conversation', {
  timeout: 60_000,
}, async () => {
  // The seed is part of the failure messages, so a failed run can be repeated by itself.
  for (let seed = 1; seed <= 100; seed++) {
    const random = randomFrom(seed);
    const { get, make, provide, pass, shown } = startMessenger();
    const service = new SimulatedService(random);
    const { talks } = service;
    const anyTalk = () => talks[random(2)]!;
    provide($AuthenticatedClientService, service as never);
    provide($UserService, {
      currentUser: anna as never,
      getCurrentUser: async () => anna as never,
      isCurrentUser: id => id === anna.id,
    });
    get($NewMessageService);
    // The service may announce a message several times if its text is sent again. The client must
    // report it only once, which is checked at the end.
    const announced: string[] = [];
    get($MessengerService).onNewMessage.sub(({ conversationMessage }) => announced.push(conversationMessage.id));
    const store = get($ConversationStore);
    for (const { id } of talks) store.loadNewest(id);
    await pass(10_000);

    let loader: ConversationLoaderModel | undefined;
    // The previous loader is disposed first. The props must be provided before the models are
    // made, because `make` gets no conversation here.
    const open = ({ id }: Talk) => {
      loader?.dispose();
      runInAction(() => shown.set(id));
      provide($props, { conversationId: id, conversation: { id } });
      loader = make(ConversationLoaderModel);
      make(ConversationBodyModel);
    };
    const typed: string[] = [];
    const returned: string[] = [];
    const type = () => {
      // The number makes each text unique, so a lost or doubled text shows up when the lists are
      // compared.
      const text = `Text ${typed.length}`;
      typed.push(text);
      get($SendMessageService).sendMessage(shown.get()!, text, { onRefused: () => returned.push(text) });
    };
    const entriesOf = ({ id }: Talk) =>
      get($MessengerConversationService).getOrCreateClientConversationState(id).sendingMessages;
    const sendAgain = () => {
      // `flatMap` collects the entries in a new array first, so a retry may change the lists
      // during the loop.
      for (const entry of talks.flatMap(entriesOf)) if (entry.canRetry) entry.retry();
    };
    const shownIn = ({ id }: Talk) => idsOf(store.historyOf(id).list!.messages);

    open(anyTalk());
    service.lostShare = 35;
    service.refusedShare = 10;
    // One entry is drawn per step, so `type`, listed three times, comes up more often than the
    // others. `random(3) ||` lets an action run only if 0 is drawn, about every third time.
    const steps = [
      type,
      type,
      type,
      () => service.write(anyTalk(), ben),
      () => service.write(anyTalk(), ben),
      () => random(3) || service.write(anyTalk(), anna), // on another device
      () => random(3) || sendAgain(),
      () => random(3) || open(anyTalk()),
      () => store.loadOlder(anyTalk().id),
      () => service.loseSocket(),
      () => service.reconnect(),
    ];
    for (let step = 0; step < 100; step++) {
      steps[random(steps.length)]!();
      // Much shorter than the longest query, so the next step often starts while answers are still
      // on their way.
      await pass(random(1500));
      for (const talk of talks) {
        const ids = shownIn(talk);
        // The list may lack the newest messages for now, but must match a continuous part of the
        // stored ones. If it starts with `c20` and has 15 messages, it is compared with `c20` to
        // `c34`. An empty list is compared with an empty slice.
        const first = talk.messages.findIndex(({ id }) => id === ids[0]);
        expect(ids, `run ${seed}, step ${step}`).toEqual(idsOf(talk.messages.slice(first, first + ids.length)));
      }
    }

    service.lostShare = 0;
    service.refusedShare = 0;
    // Repairs the socket and tells the client, which has to catch up on the events it missed.
    service.reconnect();
    await pass(60_000);
    // Some of these texts have been stored, but the client couldn't know. Then they disappear now.
    sendAgain();
    await pass(60_000);
    // Each typed text must be either stored or returned, and just once. A lost text is missing on
    // the left, and one that was stored and also returned appears there twice.
    expect([...service.stored, ...returned].sort(), `run ${seed}`).toEqual(typed.sort());
    expect(announced, `run ${seed}`).toEqual([...new Set(announced)]);
    for (const talk of talks) {
      open(talk);
      await pass(20_000);
      const ids = shownIn(talk);
      // Stricter than the check after each step: the list must now end with the newest message. An
      // empty list fails, because `slice(-0)` returns all messages and there is at least one.
      expect(ids, `run ${seed}`).toEqual(idsOf(talk.messages.slice(-ids.length)));
      expect(entriesOf(talk), `run ${seed}`).toEqual([]);
      const { unreadMessageCount } = store.conversationOf(talk.id)!.readState;
      // Opening the conversation must have marked it as read on both sides: nothing unread in the
      // client, and everything read in the service.
      expect([unreadMessageCount, talk.readCount], `run ${seed}`).toEqual([0, talk.messages.length]);
    }
    // This store is imported and not created for each run, so its entries would otherwise reach
    // the next seed.
    unsentMessages.clear();
  }
});
