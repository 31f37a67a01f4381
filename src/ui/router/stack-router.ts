import type { HistoryEntry, HistoryPluginBase } from './history-plugin.ts';
import { NavBarConfigs } from './nav-bar-configs.ts';
import type { RouteMap } from './route-config.ts';
import type { NavigateOptions, RouterHandle } from './router-context.ts';
import { navigateInHistory, splitStackForSplitView } from './stack-operations.ts';

/** A router has a single column, or a root and a side column in a split view. */
export type StackColumn = 'single' | 'root' | 'side';

/**
 * The state that the screens of a router share. It is the same object for as long as the router is mounted, so it never
 * causes a render.
 */
export class StackRouter {
  readonly navBars = new NavBarConfigs();
  routes: RouteMap = new Map();
  onClose: (() => void) | undefined;
  /**
   * True while a screen is leaving. Another press on a "back" icon is ignored during this time, because it was meant
   * for that screen.
   */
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

  /**
   * Does nothing if the screen has already been closed, for example while it was saving. Otherwise the next screen
   * would be closed instead.
   */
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
