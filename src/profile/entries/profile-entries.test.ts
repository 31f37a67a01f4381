/*
 * Checks the pure part of the profile editor: how a stored entry becomes an editing state, and how
 * a typed value changes and validates it. The fixtures at the top are spread into variations, so
 * each table row names just what differs. The first table covers untouched entries; the second
 * sends one input through applyEntryValue and compares the stored value, the typed value and the
 * verdict.
 */
import { expect, test } from 'vitest';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { EntryOf, ProfileEditEntry } from './profile-edit-entry.ts';
import { applyEntryValue, untouchedEntryState } from './profile-entry-state.ts';
import { ProfileEntryValidator } from './profile-entry-validator.ts';

/**
 * Formats a text as its id, so that the expected verdicts are ids and don't depend on a language.
 */
const i18n = { format: ({ id }: MessageDescriptor) => id } as I18n;
const validator = new ProfileEntryValidator(i18n);

/**
 * Takes the month from 1 to 12, while Date counts from 0. The result is local midnight in
 * milliseconds as a string, the form in which the entry holds its dates.
 */
const midnight = (year: number, month: number, day: number) => String(new Date(year, month - 1, day).getTime());

const date: EntryOf<'ProfileEditEntryDate'> = {
  __typename: 'ProfileEditEntryDate',
  field: 'DATE_OF_BIRTH',
  dateValue: midnight(1990, 3, 7),
  dateMinValue: midnight(1950, 1, 1),
  dateMaxValue: midnight(2008, 6, 30),
};
const text: EntryOf<'ProfileEditEntryFreeText'> = {
  __typename: 'ProfileEditEntryFreeText',
  field: 'NAME',
  freeTextValue: null,
  freeTextPattern: '[a-f]',
  freeTextMinLength: 2,
  freeTextMaxLength: 4,
  freeTextMultiLineAllowed: false,
};
/**
 * Turns every text rule off: a limit of 0 means no limit, and a pattern that can't be parsed is
 * ignored.
 */
const anyText = { ...text, freeTextMinLength: 0, freeTextMaxLength: 0, freeTextPattern: '(?unreadable' };
const list: ProfileEditEntry = {
  __typename: 'ProfileEditEntryStringList',
  field: 'MUSIC',
  stringListValue: ['a', 'b'],
};
const status: ProfileEditEntry = {
  __typename: 'ProfileEditEntryRelationshipStatus',
  field: 'RELATIONSHIP_STATUS',
  relationshipStatusValue: 'UNKNOWN',
};

// An empty date reads as '' but an empty text as undefined; both count as empty. The last row is a
// variant without value access, which must not throw.
test.each<[ProfileEditEntry, string | undefined]>([
  [date, '07.03.1990'],
  [{ ...date, dateValue: null }, ''],
  [text, undefined],
  [list, 'a, b'],
  [status, undefined],
  [{ ...status, relationshipStatusValue: 'SOLO' }, 'SOLO'],
  [{ __typename: 'ProfileEditEntryFromTomorrow', field: 'NAME' } as unknown as ProfileEditEntry, undefined],
])('the initial state of the entry %j', (entry, value) => {
  expect(untouchedEntryState(entry)).toEqual({
    entry,
    value,
    validity: { type: value ? 'valid' : 'empty' },
    changed: false,
  });
});

// Each row holds the entry, the input, the fields expected to change in the entry, and the
// verdict. Refused input is stored too: '1.2.2000' is parsed and kept although its format is
// invalid. The row 'a😀😀' is too long because each emoji counts as two, which gives 5 against a
// limit of 4.
test.each<[ProfileEditEntry, string | undefined, Partial<Record<string, unknown>>, string]>([
  [date, '01.01.1950', { dateValue: date.dateMinValue }, 'valid'],
  [date, '30.06.2008', { dateValue: date.dateMaxValue }, 'valid'],
  [date, '31.12.1949', { dateValue: midnight(1949, 12, 31) }, 'PROFILE_ENTRY_DATE_INCORRECT_RANGE'],
  [date, '01.07.2008', { dateValue: midnight(2008, 7, 1) }, 'PROFILE_ENTRY_DATE_INCORRECT_RANGE'],
  [date, '1.2.2000', { dateValue: midnight(2000, 2, 1) }, 'PROFILE_ENTRY_DATE_INVALID'],
  [date, '31.02.2000', { dateValue: null }, 'PROFILE_ENTRY_DATE_INVALID'],
  [date, '01.01.0050', { dateValue: null }, 'PROFILE_ENTRY_DATE_INVALID'],
  [date, '', { dateValue: null }, 'empty'],
  [text, 'a', { freeTextValue: 'a' }, 'FREE_TEXT_ERROR_TOO_SHORT'],
  [text, 'xFx ', { freeTextValue: 'xFx ' }, 'valid'],
  [text, 'a😀😀', { freeTextValue: 'a😀😀' }, 'FREE_TEXT_ERROR_TOO_LONG'],
  [text, 'xyz', { freeTextValue: 'xyz' }, 'FREE_TEXT_ERROR_INVALID'],
  [text, '', { freeTextValue: '' }, 'empty'],
  [anyText, 'whatever it is', { freeTextValue: 'whatever it is' }, 'valid'],
  [list, ' , a,, b', { stringListValue: ['a', 'b'] }, 'valid'],
  [list, ' ', { stringListValue: [] }, 'empty'],
  [status, 'SOLO', { relationshipStatusValue: 'SOLO' }, 'valid'],
  [status, undefined, { relationshipStatusValue: null }, 'empty'],
])('the entry %j is changed and validated by the input %j', (entry, value, stored, verdict) => {
  const state = applyEntryValue(untouchedEntryState(entry), value, validator);

  expect(state).toMatchObject({ entry: { ...entry, ...stored }, value, changed: true });
  const { validity } = state;
  expect(validity.type === 'invalid' ? validity.errorText : validity.type).toBe(verdict);
  // Compares by identity: the same input again must keep the validity object, even for an error,
  // which the validator creates anew on each call.
  expect(applyEntryValue(state, value, validator).validity).toBe(validity);
});
