/*
 * Checks spreadDigits with a table of cases: separators between digits, digits beyond the last
 * field, a partial overwrite, and texts that yield undefined.
 */
import { expect, it } from 'vitest';
import { spreadDigits } from './spread-digits.ts';

const empty = ['', '', '', ''];

it.each([
  [empty, ' 12-34 ', 0, ['1', '2', '3', '4']],
  [['1', '2', '', ''], '567', 2, ['1', '2', '5', '6']],
  [['1', '2', '3', ''], '0', 0, ['0', '2', '3', '']],
  [empty, '12345', 0, undefined],
  [empty, 'PIN', 0, undefined],
])('given %j, "%s" is filled in from position %i', (places, text, from, digits) => {
  expect(spreadDigits(places, text, from)?.digits).toEqual(digits);
});
