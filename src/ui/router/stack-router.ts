import type { HistoryEntry, HistoryPluginBase } from './history-plugin.ts';
import { NavBarConfigs } from './nav-bar-configs.ts';
import type { RouteMap } from './route-config.ts';
import type { NavigateOptions, RouterHandle } from './router-context.ts';
import { navigateInHistory, splitStackForSplitView } from './stack-operations.ts';

/** The one column of a router, or one of the two that it has in a split view. */
export type StackColumn = 'single' | 'root' | 'side';

/** What the screens of one router share. It stays the same object for the router's life, so no screen waits for news. */
export class StackRouter {
  readonly navBars = new NavBarConfigs();
  routes: RouteMap = new Map();
  onClose: (() => void) | undefined;
  /** While a screen is leaving, another press on a back icon is meant for that one. */
  isRemoving = false;

  constructor(readonly history: HistoryPluginBase) {}

  readonly navigate = (path: string, { params }: NavigateOptions = {}) => navigateInHistory(this.history, path, params);

  createHandle({ key, params }: HistoryEntry, column: StackColumn): RouterHandle {
    return {
      screenKey: key,
      navigate: this.navigate,
      pop: () => this.pop(key, column),
      getParamsFor: () => params,
      configureNavBar: config => this.navBars.configure(key, config),
      updateNavBar: config => this.navBars.update(key, config),
    };
  }

  /** A screen that has left meanwhile, say while it was saving, must not take the next one with it. */
  private pop(fromKey: string, column: StackColumn): void {
    const { stack } = this.history.getState();
    if (!stack.some(entry => entry.key === fromKey)) return;
    if (column === 'single') this.history.pop();
    else {
      const { rootStack, splitStack } = splitStackForSplitView(stack, this.routes);
      const top = column === 'side' ? splitStack.at(-1) : rootStack.slice(1).at(-1);
      if (top) this.history.popRouteWithKey(top.key);
    }
  }
}
