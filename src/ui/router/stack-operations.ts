import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { HistoryEntry, HistoryPluginBase } from './history-plugin.ts';
import type { RouteMap } from './route-config.ts';

type Stack = readonly HistoryEntry[];

/**
 * Opens a screen on top. If the same screen with the same parameters is already open, it is removed first, unless it is
 * the root.
 */
export function navigateInHistory(history: HistoryPluginBase, path: string, params?: object): void {
  const { stack } = history.getState();
  const isTarget = (entry: HistoryEntry) => entry.path === path && shallowEqual(entry.params, params);

  const top = stack.at(-1);
  if (top && isTarget(top)) return;
  const older = stack.slice(1).find(isTarget);
  if (older) history.popRouteWithKey(older.key);
  history.push({ path, params });
}

/** Splits the stack into the screens of the first column and those of the side area. */
export function splitStackForSplitView(stack: Stack, routes: RouteMap): { rootStack: Stack; splitStack: Stack } {
  const staysInRoot = (entry: HistoryEntry) => entry === stack[0] || !!routes.get(entry.path)?.preventSplitView;
  return { rootStack: stack.filter(staysInRoot), splitStack: stack.filter(entry => !staysInRoot(entry)) };
}
