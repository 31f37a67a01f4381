import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { HistoryPluginBase, type HistoryStart, type HistoryUpdate } from '#ui/router/history-plugin.ts';
import { splitStackForSplitView } from '#ui/router/stack-operations.ts';
import { withCompleteStack } from './complete-stack.ts';
import { type Route, RouteViewState } from './route-view-state.ts';
import type { ViewService } from './view-service.ts';
import type { OpenViewOptions } from './visible-view.ts';

/** Stores the stack of a view's router in the state of the view, and therefore in the URL. */
export class ViewHistoryPlugin extends HistoryPluginBase {
  private start!: HistoryStart;
  /** The stack that the router shows. Kept while the view is in the background. */
  private stack: readonly Route[] = [];

  constructor(
    private readonly viewId: ViewId<RouteViewState>,
    private readonly views: ViewService,
    readonly isLayer: boolean,
  ) {
    super();
  }

  init(start: HistoryStart): HistoryUpdate {
    this.start = start;
    this.stack = withCompleteStack(this.shownState ?? new RouteViewState(), start, []).stack;
    return this.getState();
  }

  getState(): HistoryUpdate {
    return { stack: this.stack, rootViewVisible: this.stack.at(-1)?.path === this.start.rootPath };
  }

  /**
   * Starts to follow the view's state with the first subscription, because the state must not be changed during
   * rendering.
   */
  override subscribe(listener: (update: HistoryUpdate) => void): () => void {
    const unsubscribe = super.subscribe(listener);
    const stopFollowing = observeEffect({ name: 'View Updates' }, () => {
      const state = this.shownState;
      if (state) runNamedAction('Follow view state', () => this.follow(state));
    });
    return () => {
      stopFollowing();
      unsubscribe();
    };
  }

  push(route: Omit<Route, 'key'>): void {
    const { reuseEqualRoutes } = this.views.getRegisteredViewConfig(this.viewId);
    this.open(state => {
      const known = reuseEqualRoutes && state.stack.find(({ path }) => path === route.path);
      if (!known) return state.withConfig(route);
      return state.withStack([...state.stack.filter(other => other !== known), { ...known, params: route.params }]);
    });
  }

  pop(): void {
    const top = this.stack.at(-1);
    if (top && this.stack.length > 1) this.popRouteWithKey(top.key);
  }

  /**
   * If the removed screen was covered by others, no history entry is added. Otherwise "back" would have no visible
   * effect.
   */
  popRouteWithKey(key: string): void {
    const columns = Object.values(splitStackForSplitView(this.stack, this.start.routerConfig));
    const isSeen = columns.some(column => column.at(-1)?.key === key);
    this.open(state => state.withStack(state.stack.filter(route => route.key !== key)), {
      keepInBackground: true,
      locationUpdateMode: isSeen ? 'push' : 'replace',
    });
  }

  private follow(state: RouteViewState): void {
    const complete = withCompleteStack(state, this.start, this.stack);
    if (complete !== state) {
      this.open(() => complete, { locationUpdateMode: 'replace' });
      return;
    }
    this.stack = state.stack;
    this.notifyObservers(this.getState());
  }

  private open(effect: (state: RouteViewState) => RouteViewState, options: OpenViewOptions = {}): void {
    const request = this.viewId.with(effect);
    if (this.isLayer) this.views.openViewAsOverlay(request, options.locationUpdateMode);
    else this.views.openView(request, options);
  }

  private get shownState(): RouteViewState | undefined {
    const view = this.isLayer
      ? this.views.findViewInOverlay(this.viewId)
      : this.views.findView(this.viewId)?.visibleView;
    return view?.state as RouteViewState | undefined;
  }
}
