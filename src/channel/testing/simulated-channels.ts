import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { CallContext } from '#connection/client/call-context.ts';
import {
  channelEvents,
  getChannelForCurrentSession,
  joinChannelById,
  joinChannelByName,
  sendMessage,
} from '#connection/operations/channel.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { delay } from '#core/foundation/delay.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { errorResult, okResult, type Result } from '#core/foundation/result.ts';
import { UnreliableLine } from '../../testing/unreliable-line.ts';

interface User {
  readonly id: string;
  readonly nick: string;
}

interface Message {
  readonly id: string;
  readonly sender: User;
  readonly text: string;
}

export const anna: User = { id: '1', nick: 'Anna' };
const basti: User = { id: '2', nick: 'Basti' };
const guests: readonly User[] = ['Clara', 'Dora', 'Elbkind'].map((nick, index) => ({ id: `${index + 3}`, nick }));

/** Number of messages in the record of a channel. */
const RECENT_MESSAGES = 30;

/** A channel as the service keeps it. */
class SimulatedChannel {
  readonly messages: Message[] = [];
  readonly participants = new Map([anna, basti, ...guests].map(user => [user.id, user]));

  constructor(
    readonly id: string,
    private readonly tell: (channel: SimulatedChannel, event: object) => void,
  ) {}

  get record() {
    const { id } = this;
    const participants = [...this.participants.values()].map(user => ({ user, nicklistPriority: null }));
    const recentMessages = this.messages.slice(-RECENT_MESSAGES).map(toRecord);
    return { id, name: id, groupInfo: {}, participants, recentMessages };
  }

  say(text: string, sender = basti): void {
    const message = { id: `${this.messages.length + 1}`, sender, text };
    this.messages.push(message);
    this.tell(this, { __typename: 'ChannelMessageReceived', msg: toRecord(message) });
  }

  /** Makes one of the guests leave the channel, or come back. */
  comeOrGo(guest: number): void {
    const user = guests[guest % guests.length]!;
    if (this.participants.delete(user.id)) this.tell(this, { __typename: 'ChannelUserLeft', user });
    else {
      this.participants.set(user.id, user);
      this.tell(this, { __typename: 'ChannelUserJoined', participant: { user, nicklistPriority: null } });
    }
  }
}

/** The service replaces smileys with pictures. */
const toRecord = ({ id, sender, text }: Message) => ({
  ...{ __typename: 'ChannelMsgPublic', id, sender },
  formattedText: JSON.stringify({ text: { text: text.replace(/:\w+:/g, '') } }),
});

/** A service with two channels, and Anna's connection to it. It knows what it has stored. Joins by name are refused. */
export class SimulatedChannels {
  readonly channels = ['Flirt', 'Quiz'].map(id => new SimulatedChannel(id, (from, event) => this.tell(from, event)));
  /** The channel that Anna is in. */
  current = this.channels[0]!;
  /** Number of messages in this channel when Anna entered it. Her client has to show all later ones. */
  countBefore = 0;
  /** The private messages that Anna has sent. */
  readonly whispered: string[] = [];
  /** How many of 100 requests, and of 100 answers, are lost although the connection isn't broken. */
  lostShare = 0;
  /** When the connection was last interrupted. */
  brokenSince = Number.POSITIVE_INFINITY;

  private readonly events = new EventEmitter<[object]>();
  private readonly disconnected = new EventEmitter();
  private readonly reconnected = new EventEmitter();
  private readonly line: UnreliableLine;
  /** Replaced with every connection. The events of a lost one don't arrive any more. */
  private socket: object | undefined;
  private readonly ready = new Deferred();
  /** Events that Anna's client doesn't show yet. It may wait 50 ms for an earlier message. */
  private readonly newEvents = new Set<object>();
  private readonly runningQueries = new Set<Promise<unknown>>();

  constructor(private readonly random: (limit: number) => number) {
    this.line = new UnreliableLine(random);
  }

  /** Whether Anna's client should know everything. */
  get isQuiet(): boolean {
    const isConnected = this.connection.connectionState === 'Authorized' && !this.line.isBroken;
    return isConnected && this.newEvents.size + this.runningQueries.size === 0;
  }

  /** The client's side of the connection. */
  readonly connection = {
    currentMv3Client: {
      onDisconnectedFirst: this.disconnected,
      subscribeToPrimaryData: (operation: unknown, _variables: object, { next }: { next: (event: object) => void }) =>
        operation === channelEvents ? this.events.sub(next) : { dispose() {} },
      mutateWithResultPromise: (operation: unknown, variables: { channelId: string; text: string }) => {
        if (operation === joinChannelById) return this.join(variables.channelId);
        if (operation === joinChannelByName) return toResult(this.line.ask(() => ({ error: 'CHANNEL_IS_FULL' })));
        if (operation === sendMessage) return toResult(this.line.ask(() => this.store(variables), 500, this.lostShare));
        throw new Error('This mutation is not simulated');
      },
      queryWithResultPromise: (operation: unknown, _variables: object, _policy: string, context?: CallContext) =>
        operation === getChannelForCurrentSession ? this.findCurrent(context) : okResult(null),
    },
    onReconnected: this.reconnected,
    connectionState: 'Connecting',
    readyForEvents: this.ready.promise,
    firstScreen: { show() {} },
  } as unknown as AuthenticatedClientService;

  /** Opens a socket. Its first events arrive before the client knows that it is connected. */
  async connect(): Promise<void> {
    await delay(this.random(2000));
    this.socket = {};
    await delay(this.random(500));
    this.setState('Authorized');
    this.ready.resolve();
  }

  /** Interrupts the connection for up to 40 s. The client notices this up to 12 s later. */
  async breakLine(): Promise<void> {
    this.brokenSince = Date.now();
    this.line.isBroken = true;
    const duration = this.random(40_000);
    const unnoticed = Math.min(duration, this.random(12_000));
    await delay(unnoticed);
    this.socket = undefined;
    this.newEvents.clear();
    this.disconnected.emit();
    this.setState('Offline');
    await delay(duration - unnoticed);
    this.line.isBroken = false;
    await this.connect();
    this.reconnected.emit();
  }

  /** Removes Anna from her channel. */
  removeAnna(): void {
    this.current = new SimulatedChannel('none', () => {});
  }

  private setState(connectionState: AuthenticatedClientService['connectionState']): void {
    Object.assign(this.connection, { connectionState });
  }

  private tell(from: SimulatedChannel, event: object): void {
    const { socket } = this;
    if (from !== this.current || !socket) return;
    this.newEvents.add(event);
    const receive = () => {
      if (socket !== this.socket) return;
      this.events.emit({ ...event, channel: { id: from.id } });
      setTimeout(() => this.newEvents.delete(event), 100);
    };
    this.line.tell(receive, this.chooseDuration(10));
  }

  private store({ channelId, text }: { readonly channelId: string; readonly text: string }): { error?: string } {
    if (channelId !== this.current.id) return { error: 'NOT_IN_CHANNEL' };
    if (this.random(30) === 0) return { error: 'FORBIDDEN' };
    if (text.startsWith('/p ')) this.whispered.push(text);
    else this.current.say(text, anna);
    return {};
  }

  private findCurrent(context?: CallContext): Promise<unknown> {
    // The real client sends the same query only once at a time, unless it is told otherwise.
    const [running] = context?.queryDeduplication === false ? [] : this.runningQueries;
    if (running) return running;
    const answer = toResult(this.line.ask(() => this.current.record, this.chooseDuration(3), this.lostShare));
    this.runningQueries.add(answer);
    return answer.finally(() => this.runningQueries.delete(answer));
  }

  /** Joins are repeated until they are answered. It may take 30 s to notice that one was lost. */
  private async join(id: string): Promise<Result<object, unknown>> {
    const enter = () => {
      const channel = this.channels.find(other => other.id === id)!;
      if (channel !== this.current) {
        this.countBefore = channel.messages.length;
        this.current = channel;
        this.tell(channel, { __typename: 'ChannelUserJoined', participant: { user: anna, nicklistPriority: null } });
      }
      return { channel: channel.record };
    };
    const result = await toResult(this.line.ask(enter, this.chooseDuration(3)));
    if (result.isOk()) return result;
    await delay(this.random(30_000));
    return this.join(id);
  }

  /** Returns the longest time that something may take, in ms. One of `slowShare` requests or events is slow. */
  private chooseDuration(slowShare: number): number {
    return this.random(slowShare) === 0 ? 8000 : 300;
  }
}

async function toResult(request: Promise<object>): Promise<Result<object, unknown>> {
  try {
    const answer: { error?: unknown } = await request;
    return answer.error ? errorResult({ kind: 'DomainError', error: answer.error }) : okResult(answer);
  } catch (error) {
    return errorResult({ kind: 'NetworkError', error });
  }
}
