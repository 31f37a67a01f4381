import { type EntryValue, entryDisplayValue, type ProfileEditEntry, withEntryValue } from './profile-edit-entry.ts';
import type { EntryValidity, ProfileEntryValidator } from './profile-entry-validator.ts';

/** One field while it is edited. Immutable. */
export interface ProfileEntryState {
  /** With the current value written in, as it would be sent. */
  readonly entry: ProfileEditEntry;
  /** As the member has typed it. */
  readonly value: EntryValue;
  readonly validity: EntryValidity;
  /** Edited since it was last saved. */
  readonly changed: boolean;
}

/** What the service has stored isn't judged again. */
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
    // whoever watches the validity isn't told of every letter
    validity: isSameValidity(validity, state.validity) ? state.validity : validity,
    changed: true,
  };
}

const errorOf = (validity: EntryValidity) => (validity.type === 'invalid' ? validity.errorText : undefined);
const isSameValidity = (a: EntryValidity, b: EntryValidity) => a.type === b.type && errorOf(a) === errorOf(b);
