import type { EditProfileEntryFragment } from '#connection/operations/fragments/profiles.generated.ts';
import { formatProfileDate, parseProfileDate } from './profile-date.ts';

/** One editable field of the own profile. The service decides which variant each field has. */
export type ProfileEditEntry = EditProfileEntryFragment;
export type EntryVariant = ProfileEditEntry['__typename'];
export type EntryOf<TVariant extends EntryVariant> = Extract<ProfileEditEntry, { __typename: TVariant }>;

/** As the editor shows it: a text, or the name of a choice. Nothing stands for "Not specified". */
export type EntryValue = string | undefined;

interface ValueAccess<TEntry> {
  read(entry: TEntry): EntryValue;
  write(entry: TEntry, value: EntryValue): TEntry;
}

/** Choices are kept under their name; the service's "UNKNOWN" is none. */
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

/** A variant that only a newer service knows has no access: it is shown empty and kept as it is. */
const accessOf = (entry: ProfileEditEntry) =>
  valueAccess[entry.__typename] as ValueAccess<ProfileEditEntry> | undefined;

export const entryDisplayValue = (entry: ProfileEditEntry): EntryValue => accessOf(entry)?.read(entry);

export const withEntryValue = (entry: ProfileEditEntry, value: EntryValue): ProfileEditEntry =>
  accessOf(entry)?.write(entry, value) ?? entry;
