/*
 * Checks that mergeQueryData merges nested records, replaces lists and null, and spares its
 * inputs.
 */
import { expect, test } from 'vitest';
import { mergeQueryData } from './merge-query-data.ts';

test('a patch replaces what it names, to any depth, and nothing else', () => {
  const base = { user: { user: { id: '1', channel: 'Flirt' as string | null, teams: ['a', 'b'] } }, other: { id: 2 } };
  const merged = mergeQueryData(base, { user: { user: { channel: null, teams: ['c'] } } });

  expect(merged).toEqual({ user: { user: { id: '1', channel: null, teams: ['c'] } }, other: { id: 2 } });
  // Compares by identity: a branch that the patch doesn't name is reused, not copied.
  expect(merged.other).toBe(base.other);
  expect(base.user.user).toEqual({ id: '1', channel: 'Flirt', teams: ['a', 'b'] });
});
