import type { Disposable } from './disposable.ts';

type Handler<TArgs extends readonly unknown[]> = (...args: TArgs) => void;

/** The public side of an `EventEmitter`, which only allows subscriptions. */
export interface Event<TArgs extends readonly unknown[] = []> {
  /** Calls the handler for every event until the result is disposed. */
  sub(handler: Handler<TArgs>): Disposable;
  /** Calls the handler for the next event only. */
  one(handler: Handler<TArgs>): Disposable;
  /** Resolves to the first argument of the next event. */
  waitOne(): Promise<TArgs[0]>;
}

/**
 * Emits events. Services keep the emitter private and publish `asEvent()`. Handlers that are removed while an event is
 * being emitted are no longer called for it.
 */
export class EventEmitter<TArgs extends readonly [unknown?, unknown?] = []> implements Event<TArgs> {
  private readonly subscriptions = new Set<{ handler: Handler<TArgs>; isOnce: boolean }>();

  sub(handler: Handler<TArgs>): Disposable {
    return this.add(handler, false);
  }

  one(handler: Handler<TArgs>): Disposable {
    return this.add(handler, true);
  }

  waitOne(): Promise<TArgs[0]> {
    return new Promise(resolve => {
      this.one((...args) => resolve(args[0]));
    });
  }

  emit(...args: TArgs): void {
    for (const subscription of this.subscriptions) {
      if (subscription.isOnce) this.subscriptions.delete(subscription);
      subscription.handler(...args);
    }
  }

  asEvent(): Event<TArgs> {
    return this;
  }

  private add(handler: Handler<TArgs>, isOnce: boolean): Disposable {
    const subscription = { handler, isOnce };
    this.subscriptions.add(subscription);
    return { dispose: () => this.subscriptions.delete(subscription) };
  }
}
