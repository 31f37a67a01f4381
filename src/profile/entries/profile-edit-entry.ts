import type { EditProfileEntryFragment } from '#connection/operations/fragments/profiles.generated.ts';
import { formatProfileDate, parseProfileDate } from './profile-date.ts';

/** One editable field of the own profile. The service decides which variant each field has. */
export type ProfileEditEntry = EditProfileEntryFragment;
export type EntryVariant = ProfileEditEntry['__typename'];
export type EntryOf<TVariant extends EntryVariant> = Extract<ProfileEditEntry, { __typename: TVariant }>;

/** A field's value in the editor: a text, or the name of a choice. Undefined stands for "not specified". */
export type EntryValue = string | undefined;

interface ValueAccess<TEntry> {
  read(entry: TEntry): EntryValue;
  write(entry: TEntry, value: EntryValue): TEntry;
}

/** Reads and writes a choice by its name. Treats the service's "UNKNOWN" as not specified. */
function choice<TEntry extends ProfileEditEntry>(key: keyof TEntry): ValueAccess<TEntry> {
  return {
    read: entry => (entry[key] && entry[key] !== 'UNKNOWN' ? String(entry[key]) : undefined),
    write: (entry, value) => ({ ...entry, [key]: value || null }),
  };
}

const valueAccess: { readonly [TVariant in EntryVariant]: ValueAccess<EntryOf<TVariant>> } = {
  ProfileEditEntryFreeText: {
    read: entry => entry.freeTextValue ?? undefined,
    write: (entry, value = '') => ({ ...entry, freeTextValue: value }),
  },
  ProfileEditEntryStringList: {
    read: ({ stringListValue: list }) => (Array.isArray(list) ? list.join(', ') : ''),
    write: (entry, value = '') => ({ ...entry, stringListValue: splitList(value) }),
  },
  ProfileEditEntryDate: {
    read: entry => formatProfileDate(entry.dateValue),
    write: (entry, value = '') => ({ ...entry, dateValue: parseProfileDate(value)?.getTime().toString() ?? null }),
  },
  ProfileEditEntryChildren: choice('childrenValue'),
  ProfileEditEntryRelationshipStatus: choice('relationshipStatusValue'),
  ProfileEditEntrySexualOrientation: choice('sexualOrientationValue'),
  ProfileEditEntrySmoker: choice('smokerValue'),
  ProfileEditEntryCountry: choice('countryValue'),
};

const splitList = (text: string) =>
  text
    .split(',')
    .map(item => item.trim())
    .filter(Boolean);

/** Undefined for a variant that this client doesn't know. The field is then empty and isn't changed. */
const accessOf = (entry: ProfileEditEntry) =>
  valueAccess[entry.__typename] as ValueAccess<ProfileEditEntry> | undefined;

export const entryDisplayValue = (entry: ProfileEditEntry): EntryValue => accessOf(entry)?.read(entry);

export const withEntryValue = (entry: ProfileEditEntry, value: EntryValue): ProfileEditEntry =>
  accessOf(entry)?.write(entry, value) ?? entry;
