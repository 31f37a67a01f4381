/*
 * Checks mergeLists with strings in which each letter is an entry, so that a whole merge fits in
 * one row. The key ignores case: a and A are one entry in two states.
 */
import { expect, test } from 'vitest';
import { mergeLists } from './merge-lists.ts';

/** Each letter is an entry; a capital letter is switched on. */
const entries = (letters: string) => [...letters];
const idOf = (entry: string) => entry.toLowerCase();

// In the fourth row, the remote list supplies the capital A and the member's list supplies the
// order b, c, a, which gives bcA.
test.each([
  ['switches on an entry', 'abc', 'aBc', 'abc', 'aBc'],
  ['switches on an entry, and another device a different one', 'abc', 'aBc', 'abC', 'aBC'],
  ['switches on an entry that another device moves', 'abc', 'aBc', 'bca', 'Bca'],
  ['moves an entry that another device switches on', 'abc', 'bca', 'Abc', 'bcA'],
  ['moves an entry, and the service confirms it', 'abc', 'bca', 'bca', 'bca'],
  ['moves an entry, and the service adds one', 'abc', 'cab', 'abcd', 'cabd'],
  ['removes an entry, and another device adds one', 'ab', 'b', 'abc', 'bc'],
  ['adds an entry, and another device removes one', 'ab', 'abc', 'b', 'bc'],
])('merges the lists if the member %s', (_case, before, after, received, merged) => {
  expect(mergeLists(entries(before), entries(after), entries(received), idOf).join('')).toBe(merged);
});
