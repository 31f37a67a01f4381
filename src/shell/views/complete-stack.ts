import type { HistoryStart } from '#ui/router/history-plugin.ts';
import type { Route, RouteViewState } from './route-view-state.ts';

/**
 * The state with a whole stack: the first screen at the bottom, and above it what a pasted address names.
 * A view that was waiting behind the others brings the stack it has shown there.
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
