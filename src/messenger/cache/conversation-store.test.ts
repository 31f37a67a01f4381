/*
 * Runs a `ConversationStore` against a simulated service and compares what it holds with the
 * service's own data. Two tests take random steps from a seed: the service changes, events and
 * answers arrive late or get lost, and the line breaks. `comeToRest` then delivers what is left,
 * after which both sides have to agree as far back as the store has loaded. The last test checks
 * that a request is held back until the connection is ready for events.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { getConversationWithoutMessages } from '#connection/operations/messenger.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import { randomFrom } from '../../testing/random-from.ts';
import type { ListState } from './conversation-list.ts';
import { ConversationStore } from './conversation-store.ts';
import { isConversationUnread } from './is-conversation-unread.ts';
import type { Conversation, Message } from './records.ts';

type Visibility = Conversation['visibility'];

/**
 * The service's own state of a conversation, with the oldest message first. The tests compare the
 * store with it.
 */
interface Talk {
  readonly id: string;
  readonly messages: Message[];
  visibility: Visibility;
  unreadMessageCount: number;
  markedAsUnread: boolean;
}

/** The service returns at most this many entries, so that even short lists need several pages. */
const LARGEST_PAGE = 4;

/** Simulates a service with outages, whose answers are late, out of order or lost. */
class PretendedService {
  readonly talks: Talk[] = [];
  readonly connectionState = 'Authorized';
  readonly onReconnected = new EventEmitter();
  readonly currentMv3Client = {
    queryWithResultPromise: (operation: object, args: object) => this.ask(operation, args),
  };

  /**
   * Requests without a delivered answer. `write` computes the answer from the state at that moment
   * and `give` delivers it later, so that changes can happen in between and make the answer
   * outdated.
   */
  private readonly open: { answer?: Result<unknown, unknown>; write(): unknown; give(answer: unknown): void }[] = [];
  /**
   * Events that were sent but not yet delivered, oldest first.
   */
  private onTheLine: object[] = [];
  private isConnected = false;
  /**
   * Counts the interruptions. The first call of `switchLine` only connects and isn't counted.
   */
  losses = 0;
  private lastId = 0;

  /**
   * `random` has to return a whole number from 0 to `below - 1`, because its results are used as
   * indexes.
   */
  constructor(
    private readonly random: (below: number) => number,
    talks: number,
  ) {
    for (let id = 0; id < talks; id++) {
      this.talks.push({
        id: `c${id}`,
        messages: [],
        visibility: 'VISIBLE',
        unreadMessageCount: 0,
        markedAsUnread: false,
      });
    }
  }

  write(talk: Talk, messageCorrelationId?: string): void {
    this.lastId += 1;
    // Several messages of a conversation share the same time, but no two conversations have the same latest time.
    const timestamp = String(this.talks.length === 1 ? Math.floor(this.lastId / 3) : this.lastId);
    // With a single conversation, messages 3, 4 and 5 all get the time 1, so a history can't tell
    // its messages apart by time. With several conversations, message 5 has the time 5.
    const content = { __typename: 'ConversationTextMessageContent', formattedText: '', starred: false };
    const message = { id: `m${this.lastId}`, timestamp, sender: { id: 'partner' }, content } as Message;
    talk.messages.push(message);
    // A new message brings an archived or deleted conversation back to the normal list.
    talk.visibility = 'VISIBLE';
    talk.unreadMessageCount += 1;
    const conversation = { id: talk.id, visibility: 'VISIBLE' };
    this.push({
      __typename: 'MessengerMessageReceived',
      conversation,
      conversationMessage: message,
      messageCorrelationId,
    });
  }

  setVisibility(talk: Talk, visibility: Visibility): void {
    talk.visibility = visibility;
    this.push({ __typename: 'MessengerConversationVisibilityChanged', conversation: { id: talk.id, visibility } });
  }

  setRead(talk: Talk, isRead: boolean): void {
    // Marking as unread leaves the number of unread messages as it is, while reading resets both
    // values.
    talk.markedAsUnread = !isRead;
    if (isRead) talk.unreadMessageCount = 0;
    const { readState } = conversationOf(talk);
    this.push({ __typename: 'MessengerConversationReadStateChanged', conversation: { id: talk.id, readState } });
  }

  star(talk: Talk): void {
    const place = this.random(talk.messages.length);
    const message = talk.messages[place];
    if (!message) return;
    // Makes a copy, because an event that is still on the line may hold the old object. Changing
    // that one would reveal the star before its own event arrives.
    const starred = { ...message, content: { ...message.content, starred: true } as Message['content'] };
    talk.messages[place] = starred;
    const starredMessage = { conversation: { id: talk.id }, message: starred };
    this.push({ __typename: 'MessengerMessageStarredStateChanged', starredMessage });
  }

  deliverEvent(store: ConversationStore): void {
    const event = this.onTheLine.shift();
    if (event) store.take(event as Parameters<ConversationStore['take']>[0]);
  }

  /** Delivers the oldest events, so that a page always contains the messages of the remaining ones. */
  deliverLateEvents(store: ConversationStore): void {
    // At most three events stay on the line. With five waiting, two are delivered, and the
    // messages of the other three fit on a page of four.
    while (this.onTheLine.length > LARGEST_PAGE - 1) this.deliverEvent(store);
  }

  switchLine(): void {
    if (this.isConnected) this.losses += 1;
    this.isConnected = !this.isConnected;
    // Undelivered events are lost in both directions of the switch. Open requests remain, so an
    // answer written before an outage can still arrive after it.
    this.onTheLine = [];
    if (this.isConnected) this.onReconnected.emit();
  }

  writeAnswer(): void {
    const question = this.open[this.random(this.open.length)];
    // An answer that was already written stays as it is, even if the state has changed since.
    // About one in eight requests fails.
    if (question) question.answer ??= this.random(8) ? okResult(question.write()) : errorResult('lost');
  }

  giveAnswer(): void {
    // Each written answer is skipped half of the time, so a later one can overtake it. Nothing is
    // given if all are skipped.
    const place = this.open.findIndex(({ answer }) => answer && this.random(2));
    if (place >= 0) this.open.splice(place, 1).forEach(({ give, answer }) => void give(answer));
  }

  /** Delivers everything that is on its way, including repeated requests. */
  async comeToRest(store: ConversationStore): Promise<void> {
    if (!this.isConnected) this.switchLine();
    while (this.open.length + this.onTheLine.length + vi.getTimerCount() > 0) {
      this.deliverEvent(store);
      this.writeAnswer();
      this.giveAnswer();
      // Lets the store process the answer and send follow-up requests before the loop checks
      // whether anything is left. Timers run only when no request is open.
      await settled();
      if (this.open.length === 0) vi.runOnlyPendingTimers();
    }
  }

  private push(event: object): void {
    // The state of the service has already changed at this point. Without a connection, the store
    // can learn of the change only from a later answer.
    if (this.isConnected) this.onTheLine.push(event);
  }

  private ask(operation: object, args: object): Promise<unknown> {
    return new Promise(give => this.open.push({ write: () => this.answer(operation, args), give }));
  }

  private answer(
    operation: object,
    args: {
      id?: string;
      filterByState?: ListState;
      before?: string | null;
      beforeMessageId?: string;
    },
  ): unknown {
    if (args.filterByState) {
      // Only conversations strictly older than `before` are returned. Without it, the page starts
      // with the newest one.
      const list = this.list(args.filterByState).filter(
        talk => !args.before || Number(talk.messages.at(-1)?.timestamp) < Number(args.before),
      );
      return { conversations: list.slice(0, LARGEST_PAGE).map(conversationOf), hasMore: list.length > LARGEST_PAGE };
    }
    const talk = this.talks.find(({ id }) => id === args.id)!;
    if (operation === getConversationWithoutMessages) return conversationOf(talk);
    // Without a known `beforeMessageId`, the result is -1 and the newest page is returned. With
    // ten messages and m7 given, `end` is 6, so the page holds m3 to m6 and `hasMore` is true.
    const end = talk.messages.findIndex(({ id }) => id === args.beforeMessageId);
    const messages = end < 0 ? talk.messages : talk.messages.slice(0, end);
    const conversationMessages = {
      messages: structuredClone(messages.slice(-LARGEST_PAGE)),
      hasMore: messages.length > LARGEST_PAGE,
    };
    return { ...conversationOf(talk), conversationMessages };
  }

  /**
   * Serves both the answers and the expectations of the tests. Conversations without messages
   * belong to no list. The filters create a new array, so sorting doesn't reorder `talks`.
   */
  list(state: ListState): Talk[] {
    return this.talks
      .filter(
        ({ messages, visibility }) => messages.length && visibility === (state === 'ARCHIVED' ? state : 'VISIBLE'),
      )
      .filter(talk => state !== 'UNREAD' || isConversationUnread(conversationOf(talk).readState))
      .sort((one, other) => Number(other.messages.at(-1)?.timestamp) - Number(one.messages.at(-1)?.timestamp));
  }
}

const conversationOf = ({ id, messages, visibility, markedAsUnread, unreadMessageCount }: Talk) =>
  ({
    id,
    visibility,
    otherParticipants: [] as Conversation['otherParticipants'],
    readState: { markedAsUnread, unreadMessageCount },
    latestConversationMessage: messages.at(-1) ?? null,
  }) as Conversation;

/**
 * Resolves after the promise callbacks that are already due, including those that they queue
 * themselves.
 */
const settled = () => new Promise(setImmediate);

const users = { currentUser: { id: 'me' } } as UserService;

beforeEach(() => {
  // `setImmediate` has to stay real, because `settled` would otherwise never resolve.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.stubGlobal('window', {});
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const RUNS = 300;

test('a history stays complete and in order despite outages, late answers and older pages', async () => {
  for (let seed = 1; seed <= RUNS; seed++) {
    const random = randomFrom(seed);
    const service = new PretendedService(random, 1);
    const talk = service.talks[0]!;
    // Written before the line is connected, so no events are sent and the store can get these
    // messages only from pages.
    for (let written = random(15); written > 0; written--) service.write(talk);
    service.switchLine();
    const store = new ConversationStore(service as unknown as AuthenticatedClientService, users);
    const history = store.historyOf(talk.id);
    service.onReconnected.sub(() => store.loadNewest(talk.id));
    store.loadNewest(talk.id);

    // Steps that are listed twice are chosen twice as often. The line switches in one of 44 steps
    // on average, which is slightly more than once per run.
    const steps = [
      () => service.write(talk),
      () => service.write(talk),
      () => service.star(talk),
      () => service.deliverEvent(store),
      () => service.deliverEvent(store),
      () => service.writeAnswer(),
      () => service.giveAnswer(),
      () => service.giveAnswer(),
      () => history.list && store.loadOlder(talk.id),
      () => random(4) || service.switchLine(),
      () => random(8) || history.forgetOlder(),
    ];
    for (let step = 0; step < 60; step++) {
      steps[random(steps.length)]!();
      service.deliverLateEvents(store);
      await settled();
      const shown = history.list?.messages.map(({ id }) => id) ?? [];
      const all = talk.messages.map(({ id }) => id);
      const first = all.indexOf(shown[0] ?? '');
      // The shown messages have to be an unbroken part of the conversation. With m1 to m6 written,
      // m3 and m4 are accepted, but m3 and m5 are not. The newest may be missing while their
      // events are on the way.
      expect(shown, `run ${seed}, step ${step}`).toEqual(first < 0 ? [] : all.slice(first, first + shown.length));
    }
    await service.comeToRest(store);
    const { messages, hasMore } = history.list!;
    expect(messages.map(({ id }) => id)).toEqual(talk.messages.slice(-messages.length).map(({ id }) => id));
    // Stars set during an outage are only visible on the newest page.
    const current = service.losses ? LARGEST_PAGE : messages.length;
    // The first `slice` limits the comparison to what the history holds, the second to the newest
    // page if there was an outage. With nine messages held and one loss, the last four are
    // compared.
    expect(messages.slice(-current), `run ${seed}`).toEqual(talk.messages.slice(-messages.length).slice(-current));
    expect(hasMore, `run ${seed}`).toBe(messages.length < talk.messages.length);
    store.dispose();
  }
});

test('the three lists match those of the service, as far back as they were loaded', async () => {
  const states = ['NOT_ARCHIVED', 'ARCHIVED', 'UNREAD'] as const;
  for (let seed = 1; seed <= RUNS; seed++) {
    const random = randomFrom(seed);
    const service = new PretendedService(random, 16);
    const anyTalk = () => service.talks[random(16)]!;
    // Twenty messages are spread at random over 16 conversations, so some may have none and must
    // not appear in a list.
    for (let written = 20; written > 0; written--) service.write(anyTalk());
    for (let archived = 6; archived > 0; archived--) service.setVisibility(anyTalk(), 'ARCHIVED');
    service.switchLine();
    const store = new ConversationStore(service as unknown as AuthenticatedClientService, users);
    for (const state of states) store.loadMore(state);

    const steps = [
      () => service.write(anyTalk()),
      () => service.setRead(anyTalk(), random(3) > 0),
      () => service.setVisibility(anyTalk(), (['VISIBLE', 'ARCHIVED', 'DELETED'] as const)[random(3)]!),
      () => service.deliverEvent(store),
      () => service.deliverEvent(store),
      () => service.writeAnswer(),
      () => service.writeAnswer(),
      () => service.giveAnswer(),
      () => service.giveAnswer(),
      () => store.loadMore(states[random(3)]!),
      () => store.loadNewest(anyTalk().id),
      () => random(4) || service.switchLine(),
    ];
    for (let step = 0; step < 60; step++) {
      steps[random(steps.length)]!();
      service.deliverLateEvents(store);
      await settled();
    }
    await service.comeToRest(store);
    for (const state of states) {
      const { conversations, from } = store.lists[state];
      // `from` is the time of the oldest loaded entry, or -Infinity once the list is complete. If
      // it is 12 and the latest times are 20, 15, 12 and 9, the first three are expected.
      const expected = service.list(state).filter(({ messages }) => Number(messages.at(-1)?.timestamp) >= from);
      expect(conversations, `run ${seed}, ${state}`).toEqual(expected.map(conversationOf));
    }
    // After a logout during the reload, no requests may be repeated.
    service.switchLine();
    // The first call has cut the line, and this one restores it, which starts the reload that
    // `dispose` interrupts.
    service.switchLine();
    store.dispose();
    await service.comeToRest(store);
  }
});

test('requests wait until events arrive, because a message in between would be missed', async () => {
  const readyForEvents = new Deferred<void>();
  const ask = vi.fn(async () => errorResult('lost'));
  const connection = {
    connectionState: 'Connecting',
    readyForEvents: readyForEvents.promise,
    onReconnected: new EventEmitter(),
    currentMv3Client: { queryWithResultPromise: ask },
  };
  const store = new ConversationStore(connection as unknown as AuthenticatedClientService, users);
  const loading = store.loadMore('NOT_ARCHIVED');
  await settled();
  // The store has had time to send the request by now, so this shows that it is really waiting.
  expect(ask).not.toHaveBeenCalled();
  readyForEvents.resolve();
  await loading;
  // The answer is an error, but no fake timer runs here, so a delayed repetition can't add a
  // second call.
  expect(ask).toHaveBeenCalledOnce();
});
