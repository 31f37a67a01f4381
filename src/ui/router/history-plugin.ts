import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { makeRandomId } from '#core/foundation/make-random-id.ts';
import type { RouteMap } from './route-config.ts';

export interface HistoryEntry {
  readonly path: string;
  readonly params?: object;
  readonly key: string;
}

export interface HistoryUpdate {
  /** The screens of the router, starting with the root. */
  readonly stack: readonly HistoryEntry[];
  readonly rootViewVisible: boolean;
}

export interface HistoryStart {
  readonly routerConfig: RouteMap;
  readonly rootPath: string;
  /** A screen to open on top of the root at the start. */
  readonly initialPath?: string;
}

/** Stores the stack of one router. Subclasses decide whether to keep it in memory or in the URL. */
export abstract class HistoryPluginBase {
  private readonly updates = new EventEmitter<[HistoryUpdate]>();

  abstract init(start: HistoryStart): HistoryUpdate;
  abstract getState(): HistoryUpdate;
  abstract push(route: Omit<HistoryEntry, 'key'>): void;
  abstract pop(): void;
  abstract popRouteWithKey(key: string): void;

  /** Returns a function that ends the subscription. */
  subscribe(listener: (update: HistoryUpdate) => void): () => void {
    const subscription = this.updates.sub(listener);
    return () => subscription.dispose();
  }

  protected notifyObservers(update: HistoryUpdate): void {
    this.updates.emit(update);
  }

  /** The random part is short, so a key may already be in use and has to be generated again. */
  protected generateKey(): string {
    const { stack } = this.getState();
    let key: string;
    do key = makeRandomId('history_plugin');
    while (stack.some(entry => entry.key === key));
    return key;
  }
}
