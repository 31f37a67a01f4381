/*
 * Tests `I18n` together with its parts: parsing of locale codes, the order in which the sources of
 * a text are tried, structured texts, relative times and the cache of formatters. Tests of texts
 * build their `I18n` from a locale code and catalogs with `createI18n`. Spies on the console both
 * silence and count the expected messages, and are removed after each test along with the changed
 * time zone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { defineTexts } from './define-texts.ts';
import { I18n } from './i18n.ts';
import { enUS, LocaleId } from './locale-id.ts';
import { memoizeConstructor } from './memoize-constructor.ts';
import { declareMessage } from './message-descriptor.ts';
import { createFormatProvider, MessageFormatProvider } from './message-format-provider.ts';
import { relativeAmount } from './relative-time.ts';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllEnvs();
});

const greeting = declareMessage({ id: 'test.greeting', defaultFormat: 'Hello {name}' });
const visitors = declareMessage({
  id: 'test.visitors',
  defaultFormat: '{count, plural, one {# visit} other {# visits}}',
});

/**
 * Returns the provider of catalogs too, so that a test can register further ones later. English is
 * the fallback locale, and also replaces a code that can't be parsed.
 */
function createI18n(localeCode: string, ...providers: ConstructorParameters<typeof MessageFormatProvider>) {
  const formats = new MessageFormatProvider(...providers);
  return { formats, i18n: new I18n(LocaleId.fromLocaleCode(localeCode) ?? enUS, enUS, formats) };
}

test.each([
  ['de', 'de'],
  ['de_at', 'de-AT'],
  ['EN-us', 'en-US'],
  ['de-DE-x', undefined],
  ['', undefined],
])('the locale code %j is parsed as %j', (code, expected) => {
  expect(LocaleId.fromLocaleCode(code)?.localeCode).toBe(expected);
});

test('uses the latest catalog of the language, then the default text, then the id', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const older = createFormatProvider({
    de: { 'test.greeting': 'Tag {name}', 'test.empty': '' },
    en: { 'test.greeting': 'Hi {name}', 'test.empty': '' },
  });
  const { formats, i18n } = createI18n('de-AT', older);
  // Registered before the first text is requested, so both catalogs are read together and the
  // later one overwrites the greeting.
  formats.registerFormatProvider(
    createFormatProvider({ de: { 'test.greeting': 'Servus {name}' }, en: { 'test.greeting': 'Hey {name}' } }),
  );

  expect(i18n.format(greeting, { name: 'Anna' })).toBe('Servus Anna');
  expect(i18n.format(visitors, { count: 2 })).toBe('2 visits');
  expect(i18n.format(declareMessage({ id: 'test.bare' }))).toBe('test.bare');
  // The empty translation was replaced by the id while the catalog was read, so it wins over the
  // default text.
  expect(i18n.format(declareMessage({ id: 'test.empty', defaultFormat: 'unused' }))).toBe('test.empty');
  expect(warn.mock.calls).toEqual([["Key 'test.empty' has no translation!"]]);

  formats.registerFormatProvider(
    createFormatProvider({ de: { 'test.greeting': 'Zu spät' }, en: { 'test.greeting': 'Too late' } }),
  );
  // The formatter of the greeting is cached by id, so a catalog registered after its first use no
  // longer changes it.
  expect(i18n.format(greeting, { name: 'Anna' })).toBe('Servus Anna');
});

test('a language without catalogs uses English texts but its own number format', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rules = declareMessage({ id: 'test.rules' });
  const { i18n } = createI18n(
    'fr-FR',
    createFormatProvider({ de: { [rules.id]: 'Regeln' }, en: { [rules.id]: 'Rules' } }),
  );
  expect(i18n.format(rules)).toBe('Rules');
  expect(i18n.format(greeting, { name: 'Anna' })).toBe('Hello Anna');
  expect(i18n.format(visitors, { count: 1 })).toBe('1 visit');
  expect(i18n.formatNumber(1.5)).toBe('1,5');
  // Several texts were formatted, but a catalog is read only once, so its missing language is
  // reported once.
  expect(error).toHaveBeenCalledTimes(1);
});

test.each([
  ['de-AT', 'Tschüss Anna'],
  ['en-US', 'Bye Anna'],
  ['fr-FR', 'Bye Anna'],
])('a defined text needs no catalog in %s', (locale, expected) => {
  const { i18n } = createI18n(locale);
  // No catalog is registered: `defineTexts` itself stores both translations, and French gets the
  // English one.
  const { farewell } = defineTexts({ farewell: { id: 'test.farewell', de: 'Tschüss {name}', en: 'Bye {name}' } });
  expect(i18n.format(farewell, { name: 'Anna' })).toBe(expected);
});

test('elements keep their positions in a structured text', () => {
  const { i18n } = createI18n('de-DE');
  const terms = declareMessage({ id: 'test.terms', defaultFormat: "It's <link>our rules</link> for {nick}" });
  const icon = { icon: true };
  // `link` is called with the parts between its tags, and what it returns becomes one object in
  // the sequence.
  expect(i18n.formatStructured(terms, { nick: icon, link: (parts: string[]) => ({ link: parts }) })).toEqual({
    kind: 'sequence',
    items: [
      { kind: 'text', value: "It's " },
      { kind: 'object', data: { link: ['our rules'] } },
      { kind: 'text', value: ' for ' },
      { kind: 'object', data: icon },
    ],
  });
});

test('a nick can’t change the direction of the text around it', () => {
  const { i18n } = createI18n('en-US');
  // U+202E switches the text after it to right-to-left, so it must be missing from both outputs.
  const values = { name: '\u202eAnna' };
  expect(i18n.format(greeting, values)).toBe('Hello Anna');
  expect(i18n.formatStructured(greeting, values)).toMatchObject({ items: [{ value: 'Hello Anna' }] });
});

// Days are counted by calendar: two minutes across midnight are already one day. A time 20 seconds
// ago is given as 0 seconds instead of 0 minutes.
test.each([
  ['2024-06-10T12:00', '2024-06-10T11:58:30', 'minute', -1, 'minute'],
  ['2024-06-10T12:00', '2024-06-10T11:59:40', 'minute', 0, 'second'],
  ['2024-06-10T00:01', '2024-06-09T23:59', 'day', -1, 'day'],
  ['2024-04-01T09:00', '2024-03-31T22:00', 'day', -1, 'day'], // this day has 23 hours
  ['2024-10-28T09:00', '2024-10-27T22:00', 'day', -1, 'day'], // this day has 25 hours
] as const)('at %s, %s in the unit %s is %i %s', (now, date, unit, amount, shownUnit) => {
  // The days of 23 and 25 hours only exist in a zone that changes its clocks, so the test can't
  // depend on the zone of the machine.
  vi.stubEnv('TZ', 'Europe/Berlin');
  const relative = relativeAmount(new Date(date), unit, Number(new Date(now)));
  // Adding 0 turns -0 into 0, which `toBe` tells apart.
  expect(relative.amount + 0).toBe(amount);
  expect(relative.unit).toBe(shownUnit);
});

test('options with the same values in a different order share a formatter', () => {
  const format = memoizeConstructor(Intl.NumberFormat);
  const options = { minimumFractionDigits: 1, useGrouping: false };
  const first = format('de', options);
  expect(format('de', options)).toBe(first);
  // A new object isn't found by identity, but its sorted members give the same key as before.
  expect(format('de', { useGrouping: false, minimumFractionDigits: 1 })).toBe(first);
  expect(format('en', options)).not.toBe(first);
  expect(format('de')).not.toBe(first);
});
