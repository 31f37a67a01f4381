/*
 * Pins down that masking works per run of digits: in '+49 151 2345' just the 2 has three digits
 * directly after it.
 */
import { expect, test } from 'vitest';
import { maskPhoneNumber } from './mask-phone-number.ts';

test.each([
  ['+4915123456742', '+**********742'],
  ['+49 151 2345', '+49 151 *345'],
  ['1234', '*234'],
  ['123', '123'],
  ['', ''],
])('%s is shown as %s', (number, shown) => {
  expect(maskPhoneNumber(number)).toBe(shown);
});
