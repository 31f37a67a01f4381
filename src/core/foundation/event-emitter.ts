import type { Disposable } from './disposable.ts';

type Handler<TArgs extends readonly unknown[]> = (...args: TArgs) => void;

/** The side of an emitter that others may see. */
export interface Event<TArgs extends readonly unknown[] = []> {
  /** Calls the handler at every emit until it is disposed. */
  sub(handler: Handler<TArgs>): Disposable;
  /** Calls the handler at the next emit only. */
  one(handler: Handler<TArgs>): Disposable;
  /** The first argument of the next emit. */
  waitOne(): Promise<TArgs[0]>;
}

/**
 * An event source. Services keep it private and publish `asEvent()`.
 * The emit walks the live subscriptions: one that was removed meanwhile isn't called any more.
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
