/*
 * Keeps the open subscriptions grouped by field and passes events to the ones concerned. Listening
 * registers a queue and returns an iterator over it; sending picks the matching listeners and
 * appends the event to their queues. Events for a field without listeners are dropped, so a late
 * subscriber learns about earlier ones only through onListen.
 */
import type {
  MultipleUserChangedConfig,
  Subscription,
  UserChangedConfig,
  UserField,
} from '#connection/schema.generated.ts';
import type { Member } from './member.ts';

export type PushField = Exclude<keyof Subscription, '__typename'>;

export interface Subscriber {
  readonly member: Member;
  readonly session?: string;
  /** The arguments of the subscription. */
  readonly args: Record<string, unknown>;
}

interface Listener extends Subscriber {
  deliver(event: unknown): void;
}

/** Sends events to the subscriptions of the members concerned. */
export class Pushes {
  private readonly listeners = new Map<string, Set<Listener>>();
  /** Called for each new subscription, to send it the current state. */
  onListen: ((field: string, subscriber: Subscriber) => void) | undefined;

  /**
   * A member reaches all of its own subscriptions to the field, while a function can also decide
   * by arguments and session.
   */
  send(field: PushField, event: unknown, concerns: Member | ((subscriber: Subscriber) => boolean)): void {
    for (const listener of this.listeners.get(field) ?? []) {
      const isConcerned = typeof concerns === 'function' ? concerns(listener) : listener.member === concerns;
      if (isConcerned) listener.deliver(event);
    }
  }

  /** Notifies the subscribers of a member that one of these fields has changed. */
  sendChange(member: Member, ...changed: UserField[]): void {
    // One field in common is enough. A call without changed fields notifies nobody.
    const isChanged = ({ fields }: { fields: UserField[] }) => fields.some(field => changed.includes(field));
    this.send('userChanged', member, ({ args }) => {
      const config = args.config as UserChangedConfig;
      return config.userId === member.id && isChanged(config);
    });
    this.send('multipleUserChanged', member, ({ args }) => {
      const config = args.config as MultipleUserChangedConfig;
      return config.userIds.includes(member.id) && isChanged(config);
    });
  }

  /** Whether a matching client of the member has an open subscription. */
  hasSubscription(member: Member, matches: (session: string | undefined) => boolean): boolean {
    const listeners = [...this.listeners.values()].flatMap(each => [...each]);
    return listeners.some(listener => listener.member === member && matches(listener.session));
  }

  /** Returns the events of a subscription until the iterator is closed. */
  listen(field: string, subscriber: Subscriber): AsyncIterableIterator<unknown> {
    const waiting: unknown[] = [];
    let wake: (() => void) | undefined;
    let ended = false;
    const listener: Listener = {
      member: subscriber.member,
      args: subscriber.args,
      // Reads the session from the subscriber each time instead of copying it, so hasSubscription
      // sees a session that is set or changed later.
      get session() {
        return subscriber.session;
      },
      deliver(event) {
        waiting.push(event);
        wake?.();
      },
    };
    const listeners = this.listeners.get(field) ?? new Set();
    this.listeners.set(field, listeners.add(listener));
    // Runs after the listener is registered, so events sent from within this call already reach
    // its queue.
    this.onListen?.(field, subscriber);
    const end = async () => {
      ended = true;
      listeners.delete(listener);
      // Without this call, a next() that is still waiting would never resolve.
      wake?.();
      return { done: true, value: undefined } as const;
    };
    return {
      async next() {
        while (!ended && waiting.length === 0) {
          await new Promise<void>(resolve => {
            // There is room for one waiting call, so a consumer must await next() before calling
            // it again.
            wake = resolve;
          });
        }
        // Closing takes precedence over the queue: events that are still waiting are discarded.
        return ended ? { done: true, value: undefined } : { done: false, value: waiting.shift() };
      },
      return: end,
      throw: end,
      [Symbol.asyncIterator]() {
        return this;
      },
    };
  }
}
