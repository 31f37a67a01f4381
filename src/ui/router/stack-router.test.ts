/*
 * Runs the stack router on an in-memory history, without rendering anything. Screens are opened
 * from short texts and the resulting stack is turned back into text, so each case compares two
 * readable strings. Index 0 of a stack is the root, and handles are created from entries read out
 * of the history. The last group checks the title bar values stored under a screen's key.
 */
import { describe, expect, it } from 'vitest';
import { MemoryHistoryPlugin } from './memory-history-plugin.ts';
import type { RouteConfig } from './route-config.ts';
import { type StackColumn, StackRouter } from './stack-router.ts';

/**
 * Only archive stays in the first column. The stack root, album 1, archive, album 2 therefore
 * splits into root, archive and album 1, album 2.
 */
const routes = new Map<string, RouteConfig>([
  ['root', { path: 'root' }],
  ['album', { path: 'album' }],
  ['archive', { path: 'archive', preventSplitView: true }],
]);

/** Opens screens one after the other. For example, `album 1` opens the album with the parameter 1. */
function openScreens(...screens: string[]) {
  const history = new MemoryHistoryPlugin();
  history.init({ routerConfig: routes, rootPath: 'root' });
  const router = new StackRouter(history);
  // Needed before a pop in a split column: with an empty route map, archive would count as a side
  // screen.
  router.routes = routes;
  for (const screen of screens) {
    // A screen without a number is opened without parameters, so `show` prints its path alone.
    const [path = '', id] = screen.split(' ');
    router.navigate(path, id ? { params: { id } } : undefined);
  }
  return { history, router };
}

const show = (history: MemoryHistoryPlugin) =>
  history
    .getState()
    .stack.map(({ path, params }) => [path, ...Object.values(params ?? {})].join(' '))
    .join(', ');

describe('navigate', () => {
  // The search for an older copy skips index 0, so opening the root from archive pushes a second
  // root instead of moving the first.
  it.each([
    { opens: 'another screen on top', screens: ['album 1', 'archive'], stack: 'root, album 1, archive' },
    { opens: 'no screen that is already on top', screens: ['album 1', 'album 1'], stack: 'root, album 1' },
    { opens: 'the same path with other parameters', screens: ['album 1', 'album 2'], stack: 'root, album 1, album 2' },
    {
      opens: 'an older screen by moving it to the top',
      screens: ['album 1', 'archive', 'album 1'],
      stack: 'root, archive, album 1',
    },
    { opens: 'the root a second time', screens: ['archive', 'root'], stack: 'root, archive, root' },
  ])('opens $opens', ({ screens, stack }) => {
    expect(show(openScreens(...screens).history)).toBe(stack);
  });
});

describe('pop', () => {
  // `from` is the index of the screen whose handle is used, which needn't be the one that closes.
  // In the side row it is album 1, but album 2 closes as the top of that column.
  it.each<{ column: StackColumn; from: number; stack: string }>([
    { column: 'single', from: 3, stack: 'root, album 1, archive' },
    { column: 'root', from: 2, stack: 'root, album 1, album 2' },
    { column: 'side', from: 1, stack: 'root, album 1, archive' },
  ])('closes the top screen of the $column column', ({ column, from, stack }) => {
    const { history, router } = openScreens('album 1', 'archive', 'album 2');
    router.createHandle(history.getState().stack[from]!, column).pop();
    expect(show(history)).toBe(stack);
  });

  // In the root column, the root itself is never a candidate, so album 1 stays open as well. The
  // single column calls the history's own pop, so that case depends on the plugin keeping its last
  // entry.
  it.each<{ column: StackColumn; others: string[]; stack: string }>([
    { column: 'single', others: [], stack: 'root' },
    { column: 'root', others: ['album 1'], stack: 'root, album 1' },
  ])('keeps the last screen of the $column column', ({ column, others, stack }) => {
    const { history, router } = openScreens(...others);
    router.createHandle(history.getState().stack[0]!, column).pop();
    expect(show(history)).toBe(stack);
  });

  // The handle remembers the key of album 2. At the second call this key is no longer in the
  // stack, so album 1 stays open.
  it('closes no other screen if its own has already been closed', () => {
    const { history, router } = openScreens('album 1', 'album 2');
    const handle = router.createHandle(history.getState().stack[2]!, 'single');
    handle.pop();
    handle.pop();
    expect(show(history)).toBe('root, album 1');
  });
});

describe('title bars', () => {
  it('restores the previous values, except those that were changed in the meantime', () => {
    const { history, router } = openScreens('album 1');
    const { key } = history.getState().stack[1]!;
    const handle = router.createHandle(history.getState().stack[1]!, 'single');
    handle.configureNavBar({ title: 'Album', subtitle: '3 Fotos' });

    const undo = handle.updateNavBar({ subtitle: 'lädt', subtitleAdornment: '…' });
    expect(router.navBars.get(key)).toEqual({ title: 'Album', subtitle: 'lädt', subtitleAdornment: '…' });
    // Changes only the title, which the pending undo doesn't cover. The undo then puts back '3
    // Fotos' and clears the adornment, and the new title survives.
    handle.configureNavBar({ title: 'Urlaub' });
    undo();
    expect(router.navBars.get(key)).toEqual({ title: 'Urlaub', subtitle: '3 Fotos' });

    const undoSecond = handle.updateNavBar({ subtitle: 'lädt' });
    // Overwrites the very field that was updated, so the undo must leave '4 Fotos' alone rather
    // than bring back '3 Fotos'. The title stays too, because configuring one field keeps the
    // others.
    handle.configureNavBar({ subtitle: '4 Fotos' });
    undoSecond();
    expect(router.navBars.get(key)).toEqual({ title: 'Urlaub', subtitle: '4 Fotos' });
  });
});
