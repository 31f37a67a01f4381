/*
 * Checks the wording of message times, last-online times and shortened numbers against a clock
 * that stands at noon on 10 June 2024 in Berlin. The inputs are date strings without an offset, so
 * they are read as local time, just like the clock itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { formatAbbreviatedNumber } from './abbreviated-number.ts';
import { formatLastOnline } from './day-texts.ts';
import { I18n } from './i18n.ts';
import { deDE, enUS } from './locale-id.ts';
import { MessageFormatProvider } from './message-format-provider.ts';
import { formatMessageTimestamp } from './message-time.ts';

const german = new I18n(deDE, enUS, new MessageFormatProvider());
const english = new I18n(enUS, enUS, new MessageFormatProvider());

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  // Must follow the time zone, because this string is parsed as local time.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-06-10T12:00') });
});

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

const inList = { showTodayMoreSpecific: true };
const inTitle = { alwaysShowTime: true, showTodayMoreSpecific: true, noUpperCase: true };

// 11:57 is 180,000 ms ago, within the window of 300,000 ms, so the age is shown; 11:54 is 360,000
// ms ago and gets the time. 23:59 is only twelve hours old but on another day, which skips that
// branch and ends in upper case.
test.each([
  ['2024-06-10T11:59:50', inList, 'jetzt'],
  ['2024-06-10T11:57', inList, 'vor 3 Minuten'],
  ['2024-06-10T11:54', inList, '11:54'],
  ['2024-06-09T23:59', inList, 'GESTERN'],
  ['2024-06-10T12:00:01', inList, 'jetzt'],
  ['2024-06-11T00:00', undefined, 'HEUTE'],
  ['2024-06-10T00:00', undefined, 'HEUTE'],
  ['2024-06-08T23:59', undefined, '08.06.24'],
  ['2024-06-09T18:30', inTitle, 'gestern um 18:30'],
  ['2024-06-01T18:30', inTitle, '01.06.24 um 18:30'],
  ['2024-06-10T08:00', { alwaysShowTime: true }, 'HEUTE UM 08:00'],
])('at noon, the time of a message from %s with %o is "%s"', (time, options, text) => {
  expect(formatMessageTimestamp(Number(new Date(time)), german, options)).toBe(text);
});

// 09:30 is two and a half hours ago and counts as 2. Day 14 is still counted, day 15 becomes a
// date.
test.each([
  ['2024-06-10T12:00:01', 'vor 0 min'],
  ['2024-06-10T11:01', 'vor 59 min'],
  ['2024-06-10T09:30', 'vor 2h'],
  ['2024-06-09T23:00', 'gestern'],
  ['2024-05-27T12:00', 'vor 14 Tagen'],
  ['2024-05-26T12:00', 'am 26.05.24'],
])('a member who was last online at %s was here "%s"', (time, text) => {
  expect(formatLastOnline(Number(new Date(time)), german)).toBe(text);
});

// 99,960 keeps its decimal although it rounds to 100.0, whereas 123,456 has none.
test.each([
  [9999, 'full', '9.999', '9,999'],
  [12_345, 'full', '12,3 k', '12.3 k'],
  [99_960, 'full', '100,0 k', '100.0 k'],
  [123_456, 'full', '123 k', '123 k'],
  [999_999, 'millionOnly', '999.999', '999,999'],
  [2_500_000, 'millionOnly', '2,5 M', '2.5 M'],
  [2_500_000, 'none', '2.500.000', '2,500,000'],
] as const)('%i in the mode "%s" is "%s" in German and "%s" in English', (value, mode, inGerman, inEnglish) => {
  expect([german, english].map(i18n => formatAbbreviatedNumber(value, mode, i18n))).toEqual([inGerman, inEnglish]);
});
