import type { HistoryStart } from '#ui/router/history-plugin.ts';
import type { Route, RouteViewState } from './route-view-state.ts';

/**
 * Returns the state with its complete stack: the first screen, and above it the one named in the URL. A view that was
 * waiting in the background restores the stack it had there.
 */
export function withCompleteStack<TState extends RouteViewState>(
  state: TState,
  { rootPath, initialPath = rootPath, routerConfig }: HistoryStart,
  ownStack: readonly Route[],
): TState {
  if (state.stack.length === 0) {
    if (ownStack.length > 0) return state.withStack(ownStack);
    const [named] = state.getStackFromPathItems();
    const isDeeper = named && named.path !== initialPath && routerConfig.has(named.path);
    const withRoot = state.withPath(initialPath);
    return isDeeper ? withRoot.withConfig(named) : withRoot;
  }
  if (state.stack[0]?.path === initialPath) return state;
  return state.withStack([state.createRoute({ path: initialPath }), ...state.stack]);
}
