import { expect, it } from 'vitest';
import { evaluateShowIf } from './show-if.ts';

it.each([
  [true, 'EQUALS', 'true', true],
  [false, 'EQUALS', 'false', true],
  [false, 'EQUALS', 'true', false],
  [16, 'EQUALS', '16', true],
  ['play', 'EQUALS', 'play', true],
  [undefined, 'EQUALS', 'false', false],
  [9, 'LARGER_THAN', '15', false],
  ['b', 'LARGER_THAN', 'a', true],
  [undefined, 'LARGER_THAN', '-1', false],
  [undefined, 'SMALLER_THAN', '16', false],
  [15, 'SMALLER_THAN', '16', true],
] as const)('%s %s "%s": %s', (answer, operator, value, outcome) => {
  expect(evaluateShowIf(answer, operator, value)).toBe(outcome);
});
