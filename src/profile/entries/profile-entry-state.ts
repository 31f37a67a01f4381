import { type EntryValue, entryDisplayValue, type ProfileEditEntry, withEntryValue } from './profile-edit-entry.ts';
import type { EntryValidity, ProfileEntryValidator } from './profile-entry-validator.ts';

/** One field while it is edited. Immutable. */
export interface ProfileEntryState {
  /** The service's record with the current value, as it would be sent. */
  readonly entry: ProfileEditEntry;
  /** As the member has typed it. */
  readonly value: EntryValue;
  readonly validity: EntryValidity;
  /** Whether the value is still to be sent. */
  readonly changed: boolean;
}

/** Returns the state of a stored value, which isn't validated again. */
export function untouchedEntryState(entry: ProfileEditEntry): ProfileEntryState {
  const value = entryDisplayValue(entry);
  return { entry, value, validity: { type: value ? 'valid' : 'empty' }, changed: false };
}

export function applyEntryValue(
  state: ProfileEntryState,
  value: EntryValue,
  validator: ProfileEntryValidator,
): ProfileEntryState {
  const entry = withEntryValue(state.entry, value);
  const validity = validator.validate(entry, value);
  return {
    entry,
    value,
    // Keeps the same object, so that observers of the validity don't react to every letter.
    validity: isSameValidity(validity, state.validity) ? state.validity : validity,
    changed: true,
  };
}

const errorOf = (validity: EntryValidity) => (validity.type === 'invalid' ? validity.errorText : undefined);
const isSameValidity = (a: EntryValidity, b: EntryValidity) => a.type === b.type && errorOf(a) === errorOf(b);
