/*
 * Checks RouteViewState on its own and together with its loader and withCompleteStack. The tests
 * cover pushing a screen, going back to the root, storing and restoring the stack, and filling in
 * missing screens. Several of them compare with toBe, because returning the same object is how the
 * state reports that nothing has changed.
 */
import { expect, test } from 'vitest';
import type { HistoryStart } from '#ui/router/history-plugin.ts';
import { withCompleteStack } from './complete-stack.ts';
import { type Route, RouteViewState, routeViewStateLoader } from './route-view-state.ts';

/**
 * Shared by reference between the state and the first row. The parameters are compared shallowly,
 * so the equal copy in the second row counts as different and pushes another b.
 */
const nested = { zip: 1 };
const route = (path: string, params?: object): Route => ({ path, params, key: `${path}-key` });
const paths = ({ stack }: RouteViewState) => stack.map(({ path }) => path);

test.each<[pushed: Pick<Route, 'path' | 'params'>, mayReplaceTopOfStack: boolean, becomes: string[] | 'same']>([
  [{ path: 'b', params: { x: 1, nested } }, false, 'same'],
  [{ path: 'b', params: { x: 1, nested: { zip: 1 } } }, false, ['a', 'b', 'b']],
  [{ path: 'b' }, true, ['a', 'b']],
  [{ path: 'c' }, true, ['a', 'b', 'c']],
])('pushing %j (replacing: %s) gives %j', (pushed, mayReplaceTopOfStack, becomes) => {
  const state = new RouteViewState([route('a'), route('b', { x: 1, nested })]);
  const next = state.withConfig(pushed, { mayReplaceTopOfStack });
  if (becomes === 'same') expect(next).toBe(state);
  else {
    expect(paths(next)).toEqual(becomes);
    // A replaced top must be a new screen with a new key, even though its path is still b.
    expect(next.topOfStack()?.key).not.toBe('b-key');
  }
});

test('only keeps the root with its key, and returns the same state if only the root is open', () => {
  const deep = new RouteViewState([route('a'), route('b'), route('c')]);
  expect(deep.root().stack).toEqual([route('a')]);
  // The top is compared with the root by path alone, so a, b, a counts as being at the root and
  // keeps its three screens.
  const back = new RouteViewState([route('a'), route('b'), route('a')]);
  expect(back.root()).toBe(back);
});

test('restores the same screens from the URL and the history', () => {
  const load = routeViewStateLoader(RouteViewState);
  const state = new RouteViewState([route('a'), route('b')]);
  expect(state.persist().pathItems).toEqual(['b']);
  expect(load(state.persist()).stack).toEqual(state.stack);
  // Without a stored stack, the items from the URL are returned until screens exist.
  expect(load({ pathItems: ['b'] }).persist().pathItems).toEqual(['b']);
});

test.each<[what: string, stack: string[], address: string[], own: string[], complete: string[]]>([
  ['a view opened without a path', [], [], [], ['root']],
  ['a pasted address', [], ['account'], [], ['root', 'account']],
  ['an address of the first screen', [], ['root'], [], ['root']],
  ['an address of an unknown screen', [], ['nonsense'], [], ['root']],
  ['a view that was waiting in the background', [], [], ['root', 'account'], ['root', 'account']],
  ['a screen opened from elsewhere', ['account'], [], [], ['root', 'account']],
])('%s gets a complete stack', (_what, stack, address, own, complete) => {
  const start = { rootPath: 'root', routerConfig: new Map([['account', { path: 'account' }]]) } satisfies HistoryStart;
  const state = new RouteViewState(
    stack.map(path => route(path)),
    address,
  );
  const completed = withCompleteStack(
    state,
    start,
    own.map(path => route(path)),
  );
  expect(paths(completed)).toEqual(complete);
  // A second pass must return the same object: ViewHistoryPlugin writes the state back whenever
  // the result is a different one.
  expect(withCompleteStack(completed, start, [])).toBe(completed);
});
