import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { HistoryEntry, HistoryPluginBase } from './history-plugin.ts';
import type { RouteMap } from './route-config.ts';

type Stack = readonly HistoryEntry[];

/** Opens a route on top. A screen that already shows it with the same parameters gives way, except for the root. */
export function navigateInHistory(history: HistoryPluginBase, path: string, params?: object): void {
  const { stack } = history.getState();
  const showsIt = (entry: HistoryEntry) => entry.path === path && shallowEqual(entry.params, params);

  const top = stack.at(-1);
  if (top && showsIt(top)) return;
  const older = stack.slice(1).find(showsIt);
  if (older) history.popRouteWithKey(older.key);
  history.push({ path, params });
}

/** Which screens stand in the first column, and which beside it. */
export function splitStackForSplitView(stack: Stack, routes: RouteMap): { rootStack: Stack; splitStack: Stack } {
  const staysInRoot = (entry: HistoryEntry) => entry === stack[0] || !!routes.get(entry.path)?.preventSplitView;
  return { rootStack: stack.filter(staysInRoot), splitStack: stack.filter(entry => !staysInRoot(entry)) };
}
