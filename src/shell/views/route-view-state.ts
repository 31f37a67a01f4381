import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import { lastOrUndefined } from '#core/foundation/lists.ts';
import { makeRandomId } from '#core/foundation/make-random-id.ts';
import type { PersistedViewState, ViewState } from '#core/modules/view-config.ts';
import type { HistoryEntry } from '#ui/router/history-plugin.ts';

/**
 * A screen that is open inside a view. Its parameters must be plain data, because they are stored in the browser's
 * history.
 */
export type Route = HistoryEntry;

type RouteConfig = Pick<Route, 'path' | 'params'>;
type StateClass<TState> = new (stack: readonly Route[], pathItems: readonly string[]) => TState;

/** The stack of screens inside a view, starting with the root. Immutable. */
export class RouteViewState implements ViewState {
  constructor(
    readonly stack: readonly Route[] = [],
    /**
     * The screens named in a URL that was opened directly. The view creates its stack from them when it is first shown.
     */
    readonly pathItems: readonly string[] = [],
  ) {}

  withPath(path: string): this {
    return this.withConfig({ path });
  }

  withConfig(config: RouteConfig, { mayReplaceTopOfStack = false } = {}): this {
    const top = this.topOfStack();
    const isSamePath = top?.path === config.path;
    if (isSamePath && !mayReplaceTopOfStack && shallowEqual(top.params, config.params)) return this;
    const below = isSamePath && mayReplaceTopOfStack ? this.stack.slice(0, -1) : this.stack;
    return this.withStack([...below, this.createRoute(config)]);
  }

  withStack(stack: readonly Route[]): this {
    return new (this.constructor as StateClass<this>)(stack, this.pathItems);
  }

  root(): this {
    const [first] = this.stack;
    return first && this.topOfStack()?.path !== first.path ? this.withStack([first]) : this;
  }

  withOnlyRootViewOpened(): this {
    return this.root();
  }

  onOpenByMenu(): this {
    return this.root();
  }

  topOfStack(): Route | undefined {
    return lastOrUndefined(this.stack);
  }

  /** Creates a screen with a unique key. If two screens had the same key, going back would close both. */
  createRoute({ path, params }: RouteConfig): Route {
    let key: string;
    do key = makeRandomId('RouteViewState');
    while (this.stack.some(route => route.key === key));
    return { path, params, key };
  }

  mapPathItemToRoute(item: string): Route | undefined {
    return this.createRoute({ path: item });
  }

  getStackFromPathItems(): readonly Route[] {
    return this.pathItems.map(item => this.mapPathItemToRoute(item)).filter(route => route !== undefined);
  }

  /** Returns the original path items until the view has created its screens. */
  getPathItems(): readonly string[] {
    const top = this.topOfStack();
    return top ? [top.path] : this.pathItems;
  }

  persist(): PersistedViewState {
    return { pathItems: this.getPathItems(), state: { stack: this.stack } };
  }
}

/** Returns the `loadState` function for a view with this kind of state. */
export function routeViewStateLoader<TState extends RouteViewState>(State: StateClass<TState>) {
  return ({ pathItems, state }: PersistedViewState): TState => {
    const stack = (state as { stack?: readonly Route[] } | undefined)?.stack;
    return new State(stack ?? [], pathItems);
  };
}
