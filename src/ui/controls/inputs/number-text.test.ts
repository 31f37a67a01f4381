/*
 * Checks formatting, parsing and key filtering of number text under fixed browser locales. Each
 * case stubs the global Intl before calling a function, because those functions look up the locale
 * on every call, and the stub is removed after each test.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { formatNumberText, isNumberKey, parseNumberText } from './number-text.ts';

/**
 * Taken before any stubbing, so that the class below extends the real formatter and not an earlier
 * stub.
 */
const { NumberFormat } = Intl;

/** Makes `Intl.NumberFormat` use the given locale by default, as a browser in that language does. */
function setBrowserLocale(locale: string) {
  const inLocale = class extends NumberFormat {
    /**
     * Ignores the requested locale, since the code under test passes undefined there.
     */
    constructor(_: unknown, options?: Intl.NumberFormatOptions) {
      super(locale, options);
    }
  };
  vi.stubGlobal('Intl', { NumberFormat: inLocale });
}
afterEach(() => vi.unstubAllGlobals());

describe('number text', () => {
  test.each([
    ['de', 1234567.25, 1, '1.234.567,3'],
    ['en', 1234567.25, 1, '1,234,567.3'],
    ['de', -10, 0, '-10'],
    ['es', 1000, 0, '1.000'],
    ['pl', 10000, 0, '10\u00a0000'],
  ])('%s writes %d and reads it again', (locale, value, digits, text) => {
    setBrowserLocale(locale);
    expect(formatNumberText(value, digits, true)).toBe(text);
    expect(parseNumberText(text, digits)).toBeCloseTo(Number(value.toFixed(digits)));
  });

  // German groups with dots and has a decimal comma, so "1.2.3" loses its dots and becomes 123,
  // while "12,345" is read as 12.345 and rounded to one digit.
  test.each([
    ['', undefined],
    ['-', undefined],
    ['abc', undefined],
    ['0', 0],
    ['1.2.3', 123],
    ['12,345', 12.3],
  ])('reads "%s" as %s', (text, value) => {
    setBrowserLocale('de');
    expect(parseNumberText(text, 1)).toBe(value);
  });

  test.each([
    ['7', '', 0, true],
    ['Backspace', '12', 0, true],
    ['a', '12', 0, false],
    ['.', '12', 2, false],
    [',', '12', 0, false],
    [',', '12', 2, true],
    [',', '1,2', 2, false],
  ])('key "%s" in "%s" with %d fraction digits: %s', (key, text, digits, isAllowed) => {
    setBrowserLocale('de');
    expect(isNumberKey(key, text, digits)).toBe(isAllowed);
  });
});
