/*
 * Upgrades HTTP requests to WebSocket connections that run GraphQL subscriptions, and keeps a
 * state object for each until its socket closes. An upgrade goes through accept and welcome, which
 * ties the socket to the graphql-ws protocol; after that, incoming text passes receive and
 * outgoing frames pass Connection.send. Two timers run from construction until dispose: one closes
 * connections whose token no longer belongs to their member, the other terminates peers that leave
 * a ping unanswered. drop, refuse and freeze act on all open connections at once.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { execute, GraphQLError, subscribe } from 'graphql';
import { CloseCode, handleProtocols, makeServer } from 'graphql-ws';
import { type RawData, type WebSocket, WebSocketServer } from 'ws';
import { SECOND } from '../community/clock.ts';
import type { Member } from '../community/member.ts';
import type { RequestContext } from './executable-schema.ts';
import type { Service } from './service.ts';

const PING_INTERVAL = 12 * SECOND;

/** The connection of a client and its state. */
class Connection {
  token = '';
  /**
   * Undefined until onConnect finds a member. A later token update doesn't change it, so the new
   * token has to belong to the same member.
   */
  member: Member | undefined;
  isAlive = true;
  readonly subscriptions = new Map<string, string>();
  /** Messages held back while the connection is frozen. */
  frozen: string[] | undefined;

  constructor(
    readonly socket: WebSocket,
    readonly origin: string,
  ) {}

  /**
   * Queues the frame while frozen. Otherwise a frame for a socket that isn't open is dropped
   * silently.
   */
  send(frame: string): void {
    if (this.frozen) this.frozen.push(frame);
    else if (this.socket.readyState === this.socket.OPEN) this.socket.send(frame);
  }
}

/**
 * Sends events to the clients over WebSockets. In addition to the standard protocol, it accepts messages with a new
 * token.
 */
export class SubscriptionSockets {
  private readonly server = new WebSocketServer({ noServer: true, handleProtocols });
  private readonly connections = new Set<Connection>();
  private readonly watch = setInterval(() => this.closeExpired(), SECOND);
  private readonly heartbeat = setInterval(() => this.ping(), PING_INTERVAL);
  private readonly protocol;
  private refusedUntil = 0;

  constructor(private readonly service: Service) {
    this.protocol = makeServer<{ authToken?: string }, { connection: Connection }>({
      connectionInitWaitTimeout: 10 * SECOND,
      // Passed explicitly, because a test runner may load the package twice, and a second copy rejects the schema.
      execute,
      subscribe,
      // Returning false makes graphql-ws close the socket with 4403.
      onConnect: ({ connectionParams, extra: { connection } }) => {
        const { members, tokens } = service.community;
        connection.token = String(connectionParams?.authToken ?? '');
        connection.member = members.get(tokens.memberIdOf(connection.token));
        return connection.member !== undefined;
      },
      // A returned array reaches the client as the errors of this subscription. Returned arguments
      // are executed as they are, without another validation by graphql-ws, so the document's
      // errors must be handled here.
      onSubscribe: ({ extra: { connection } }, id, { query, variables }) => {
        const { document, errors, name } = service.documents.read(query);
        if (errors.length > 0) return errors;
        const { member: viewer, origin } = connection;
        if (!viewer || !this.isEntitled(connection)) {
          connection.socket.close(CloseCode.Forbidden, 'Forbidden');
          return [new GraphQLError('The token is not valid any more')];
        }
        connection.subscriptions.set(id, name);
        service.journal.note(name, viewer.nick, variables);
        const { community } = service;
        const contextValue: RequestContext = {
          community,
          viewer,
          origin,
          // A getter, because the token can be replaced while the subscription runs; a copied
          // session would stay that of the old token.
          get session() {
            return community.tokens.sessionOf(connection.token);
          },
        };
        return { schema: service.schema, document, variableValues: variables, contextValue };
      },
      onComplete: ({ extra: { connection } }, id) => void connection.subscriptions.delete(id),
    });
  }

  get open(): { member?: string; subscriptions: string[] }[] {
    return [...this.connections].map(connection => ({
      member: connection.member?.nick,
      subscriptions: [...connection.subscriptions.values()],
    }));
  }

  accept(request: IncomingMessage, stream: Duplex, head: Buffer): void {
    if (Date.now() < this.refusedUntil) return void stream.destroy();
    this.server.handleUpgrade(request, stream, head, socket => this.welcome(socket, `http://${request.headers.host}`));
  }

  /** Closes all connections without a message, as if the network had failed. */
  drop(): void {
    for (const { socket } of this.connections) socket.terminate();
  }

  /**
   * Drops the connections and destroys new upgrades for the given milliseconds. With 0 it only
   * lifts an earlier refusal and leaves connections open.
   */
  refuse(duration: number): void {
    this.refusedUntil = Date.now() + duration;
    if (duration > 0) this.drop();
  }

  /** Holds back all data in both directions while the connections stay open. */
  freeze(isFrozen: boolean): void {
    for (const connection of this.connections) {
      const held = connection.frozen;
      // Freezing twice keeps the frames already held. When thawing, this must be cleared before
      // the loop below, or send would push each frame back onto the very array being iterated.
      connection.frozen = isFrozen ? (held ?? []) : undefined;
      if (isFrozen) connection.socket.pause();
      else connection.socket.resume();
      if (!isFrozen) for (const frame of held ?? []) connection.send(frame);
    }
  }

  dispose(): void {
    clearInterval(this.watch);
    clearInterval(this.heartbeat);
    for (const { socket } of this.connections) socket.close(1001, 'Going away');
    // Closing alone would wait for each client to answer the closing handshake.
    this.drop();
    this.server.close();
  }

  private welcome(socket: WebSocket, origin: string): void {
    const connection = new Connection(socket, origin);
    this.connections.add(connection);
    // Does nothing until the protocol registers its callback through onMessage. The message
    // listener reads the variable anew for each message.
    let pass: (text: string) => Promise<void> = async () => {};
    const closed = this.protocol.opened(
      {
        protocol: socket.protocol,
        send: frame => connection.send(frame),
        close: (code, reason) => socket.close(code, reason),
        onMessage: callback => {
          pass = callback;
        },
      },
      { connection },
    );
    socket.on('message', data => this.receive(connection, data, pass));
    socket.on('pong', () => {
      connection.isAlive = true;
    });
    // Without a listener, an error event would be thrown and could end the process.
    socket.on('error', () => socket.terminate());
    socket.on('close', (code, reason) => {
      this.connections.delete(connection);
      closed(code, String(reason));
    });
  }

  private async receive(connection: Connection, data: RawData, pass: (text: string) => Promise<void>): Promise<void> {
    const text = String(data);
    try {
      // The text search only spares most messages a second parsing. A subscription that merely
      // contains these words is parsed too, but has another type and is passed on.
      const update = text.includes('"update_token"') && JSON.parse(text);
      if (update?.type === 'update_token') connection.token = String(update.payload?.token ?? '');
      else await pass(text);
    } catch (error) {
      console.error(error);
      connection.socket.terminate();
    }
  }

  private isEntitled({ token, member }: Connection): boolean {
    return member !== undefined && this.service.community.tokens.memberIdOf(token) === member.id;
  }

  /** Closes the connections of clients that haven't sent a new token in time. They have to connect again. */
  private closeExpired(): void {
    for (const connection of this.connections) {
      // Connections without a member are still in their handshake, which has its own time limit.
      if (connection.member && !this.isEntitled(connection)) connection.socket.close(CloseCode.Forbidden, 'Forbidden');
    }
  }

  private ping(): void {
    for (const connection of this.connections) {
      // A connection has one full interval to answer: the flag is cleared with each ping, set by
      // the pong, and if it is still false at the next round, the socket is terminated.
      if (!connection.isAlive) connection.socket.terminate();
      connection.isAlive = false;
      connection.socket.ping();
    }
  }
}
