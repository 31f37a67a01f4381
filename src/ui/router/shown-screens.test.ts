/*
 * Checks the step from one stack to the next as short drawings. Each table row shows `from`,
 * applies `to`, and draws the result twice: while removed screens are still leaving, and after
 * they are dropped. The tests below the table look at what a drawing can't show, namely the order
 * of the list and the identity and parameters of the entries.
 */
import { describe, expect, it } from 'vitest';
import type { HistoryEntry } from './history-plugin.ts';
import { dropLeavingScreens, type ShownScreen, showStack } from './shown-screens.ts';

/**
 * Each character is one key, from bottom to top, so 'ab' gives /a below /b and '' gives an empty
 * stack.
 */
const stackOf = (keys: string): HistoryEntry[] => [...keys].map(key => ({ path: `/${key}`, key }));

/** Lists the screens from bottom to top: `>` slides in, `(…)` is covered, `-` is leaving. */
const draw = (shown: readonly ShownScreen[]) =>
  shown
    .toSorted((a, b) => a.position - b.position)
    .map(({ entry, isCovered, isLeaving, slidesIn }) => {
      const text = `${slidesIn ? '>' : ''}${isLeaving ? '-' : ''}${entry.key}`;
      return isCovered ? `(${text})` : text;
    })
    .join(' ');

describe('showStack', () => {
  it.each([
    { change: 'the first stack is shown without an animation', from: '', to: 'ab', drawn: '(a) b', after: '(a) b' },
    { change: 'a new screen slides over the old one', from: 'a', to: 'ab', drawn: '(a) >b', after: '(a) >b' },
    { change: 'the top screen slides out', from: 'ab', to: 'a', drawn: 'a -b', after: 'a' },
    { change: 'only the top removed screen slides out', from: 'abc', to: 'a', drawn: 'a (-b) -c', after: 'a' },
    {
      change: 'a replaced screen stays below the new one',
      from: 'ab',
      to: 'ac',
      drawn: '(a) (-b) >c',
      after: '(a) >c',
    },
    { change: 'a covered screen disappears at once', from: 'abc', to: 'ac', drawn: '(a) (-b) c', after: '(a) c' },
    { change: 'a replaced root is removed at once', from: 'ab', to: 'c', drawn: 'c', after: 'c' },
    { change: 'a screen is brought to the top', from: 'abc', to: 'acb', drawn: '(a) (c) b', after: '(a) (c) b' },
  ])('$change', ({ from, to, drawn, after }) => {
    // With an empty `from`, the second call still has no shown screens, so nothing slides in.
    const shown = showStack(showStack([], stackOf(from)), stackOf(to));
    expect(draw(shown)).toBe(drawn);
    expect(draw(dropLeavingScreens(shown))).toBe(after);
  });

  // The parameters are new but equal objects, so the known entry must be reused. The list stays a,
  // b, c although the stack is now a, c, b; only the positions change.
  it('keeps the order of the elements, and the same object for unchanged entries', () => {
    const before = showStack([], [{ path: '/a', key: 'a', params: { user: { id: '1' } } }, ...stackOf('bc')]);
    const after = showStack(before, [{ path: '/a', key: 'a', params: { user: { id: '1' } } }, ...stackOf('cb')]);
    expect(after.map(screen => screen.entry)).toEqual(before.map(screen => screen.entry));
    expect(after[0]?.entry).toBe(before[0]?.entry);
  });

  // An equal key isn't enough to keep the old entry: the differing id makes the new one replace
  // it.
  it('uses the new parameters of a screen that keeps its key', () => {
    const before = showStack([], [{ path: '/a', key: 'a', params: { id: '1' } }]);
    const after = showStack(before, [{ path: '/a', key: 'a', params: { id: '2' } }]);
    expect(after[0]?.entry.params).toEqual({ id: '2' });
  });
});
