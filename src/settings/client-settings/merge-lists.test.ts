import { expect, test } from 'vitest';
import { mergeLists } from './merge-lists.ts';

/** Each letter is an entry; a capital letter is switched on. */
const entries = (letters: string) => [...letters];
const idOf = (entry: string) => entry.toLowerCase();

test.each([
  ['switches one on', 'abc', 'aBc', 'abc', 'aBc'],
  ['switches one on, the other device another', 'abc', 'aBc', 'abC', 'aBC'],
  ['switches one on, the other device moves it', 'abc', 'aBc', 'bca', 'Bca'],
  ['moves one, the other device switches it on', 'abc', 'bca', 'Abc', 'bcA'],
  ['moves one, and the service confirms it', 'abc', 'bca', 'bca', 'bca'],
  ['moves one, the service knows a new one', 'abc', 'cab', 'abcd', 'cabd'],
  ['takes one out, the other device puts one in', 'ab', 'b', 'abc', 'bc'],
  ['puts one in, the other device takes one out', 'ab', 'abc', 'b', 'bc'],
])('the member %s', (_case, before, after, told, merged) => {
  expect(mergeLists(entries(before), entries(after), entries(told), idOf).join('')).toBe(merged);
});
