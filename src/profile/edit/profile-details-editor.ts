import { action, computed, observable } from 'mobx';
import type { CallContext } from '#connection/client/call-context.ts';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { EntryValue, ProfileEditEntry } from '../entries/profile-edit-entry.ts';
import { profileEditEvent } from '../entries/profile-edit-event.ts';
import { invalidProfileFieldSnackbar, zipCodeErrorMessage } from '../entries/profile-entry-errors.ts';
import { applyEntryValue, type ProfileEntryState, untouchedEntryState } from '../entries/profile-entry-state.ts';
import { ProfileEntryValidator } from '../entries/profile-entry-validator.ts';
import { notSavedText, type SaveProfileService } from './save-profile-service.ts';
import type { UnsavedEntry } from './unsaved-profile-service.ts';

const texts = defineTexts({
  dateNeeded: {
    id: 'profile.edit.date-needed',
    de: 'Das Datum kann geändert, aber nicht entfernt werden',
    en: "The date can be changed, but it can't be removed",
  },
});

/** Holds the fields of the member's profile while they are edited, and saves them. */
export class ProfileDetailsEditor {
  readonly entriesByField;
  /** An invalid field that the form has to scroll to. Undefined once it has done so. */
  @observable accessor fieldToReveal: ProfileEditField | undefined;

  private readonly validator: ProfileEntryValidator;
  /** The fields with the values that the service has. */
  private readonly stored: Map<ProfileEditField, ProfileEntryState>;
  private openSaves: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly service: SaveProfileService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    entries: readonly ProfileEditEntry[],
    private readonly unsaved: Map<ProfileEditField, UnsavedEntry>,
  ) {
    this.validator = new ProfileEntryValidator(i18n);
    this.stored = new Map(entries.map(entry => [entry.field, untouchedEntryState(entry)]));
    this.entriesByField = observable.map(
      [...this.stored].map(([field, stored]) => [field, this.restore(stored)]),
      { deep: false },
    );
    this.fieldToReveal = this.states.find(({ validity }) => validity.type === 'invalid')?.entry.field;
  }

  /** The share of fields that are filled in, from 0 to 1. */
  @computed get progress(): number {
    return this.states.filter(({ validity }) => validity.type === 'valid').length / this.states.length;
  }

  @computed get hasChanges(): boolean {
    return this.states.some(({ changed }) => changed);
  }

  @action('Change a profile entry') valueChanged(field: ProfileEditField, value: EntryValue): void {
    const state = this.entriesByField.get(field);
    if (!state || (state.value ?? '') === (value ?? '')) return;
    if (field === 'COUNTRY_ENUM') {
      // The previous zip code belongs to the other country.
      const isStoredCountry = value === this.stored.get(field)?.value;
      this.valueChanged('ZIP_CODE', isStoredCountry ? this.stored.get('ZIP_CODE')?.value : '');
    }
    this.entriesByField.set(field, this.change(state, value));
  }

  @action('Reveal a profile entry') reveal(field: ProfileEditField | undefined): void {
    this.fieldToReveal = field;
  }

  /**
   * Returns true if all changes are valid. Otherwise it shows an error for each invalid field and scrolls to the first
   * one.
   */
  canSave(): boolean {
    const invalid = this.states.filter(({ changed, validity }) => changed && validity.type === 'invalid');
    for (const { entry } of invalid) this.snackbars.showSnackbar(invalidProfileFieldSnackbar(this.i18n, entry.field));
    this.reveal(invalid[0]?.entry.field);
    return invalid.length === 0;
  }

  /** Sends all valid changes. Resolves to true if they were saved. */
  save(context?: CallContext): Promise<boolean> {
    // Waits for running saves. A value that was reset in the meantime only counts as changed after them.
    const save = context?.keepalive ? this.sendChanges(context) : this.openSaves.then(() => this.sendChanges(context));
    this.openSaves = Promise.all([this.openSaves, save]);
    return save;
  }

  private get states(): readonly ProfileEntryState[] {
    return [...this.entriesByField.values()];
  }

  private async sendChanges(context?: CallContext): Promise<boolean> {
    const changed = this.states.filter(({ changed, validity }) => changed && validity.type !== 'invalid');
    const country = changed.find(({ entry }) => entry.field === 'COUNTRY_ENUM');
    const countrySaved = country && this.saveField(country, context);
    // The service checks the zip code against the country. A page that closes can't wait for that.
    if (!context?.keepalive) await countrySaved;
    const others = changed.filter(state => state !== country).map(state => this.saveField(state, context));
    const outcomes = await Promise.all([countrySaved, ...others]);
    this.keepUnsaved();
    return outcomes.every(isSaved => isSaved !== false);
  }

  /** Returns the stored state if the value is the one that the service has, so that it doesn't count as changed. */
  private change(state: ProfileEntryState, value: EntryValue): ProfileEntryState {
    const stored = this.stored.get(state.entry.field)!;
    if ((stored.value ?? '') === (value ?? '')) return stored;
    const changed = applyEntryValue(state, value, this.validator);
    const isEmptiedDate = state.entry.__typename === 'ProfileEditEntryDate' && !value;
    return isEmptiedDate ? withError(changed, this.i18n.format(texts.dateNeeded)) : changed;
  }

  /** Returns the state with the value that couldn't be saved the last time, if there is one. */
  private restore(stored: ProfileEntryState): ProfileEntryState {
    const unsaved = this.unsaved.get(stored.entry.field);
    if (!unsaved) return stored;
    const state = this.change(stored, unsaved.value);
    return unsaved.errorText && state.changed ? { ...withError(state, unsaved.errorText), changed: false } : state;
  }

  private keepUnsaved(): void {
    this.unsaved.clear();
    for (const { entry, value, validity } of this.states) {
      const isSaved = (value ?? '') === (this.stored.get(entry.field)?.value ?? '');
      const isEmptiedDate = entry.__typename === 'ProfileEditEntryDate' && !value; // the service doesn't accept an empty date
      if (isSaved || isEmptiedDate) continue;
      this.unsaved.set(entry.field, { value, ...(validity.type === 'invalid' && { errorText: validity.errorText }) });
    }
  }

  private async saveField(state: ProfileEntryState, context?: CallContext): Promise<boolean> {
    const { field } = state.entry;
    const result = await this.service.saveField(state.entry, context);
    if (result.isOk()) {
      this.markSaved(state);
      return true;
    }
    profileEditEvent.track(`ProfileEdit_Error - ${field}`);
    const { isRefused, details } = result.unwrapError();
    if (isRefused) this.handleSpecialErrors(state, details);
    return false;
  }

  /** If the field was changed again while it was being saved, the new value is still to be sent. */
  @action('Unmark profile entries dirty') private markSaved(state: ProfileEntryState): void {
    const { field } = state.entry;
    this.stored.set(field, untouchedEntryState(state.entry));
    const current = this.entriesByField.get(field)!;
    this.entriesByField.set(
      field,
      current === state ? { ...state, changed: false } : this.change(current, current.value),
    );
  }

  /** Shows the service's reason below the field. */
  @action('Mark a refused entry') private handleSpecialErrors(state: ProfileEntryState, details: unknown): void {
    const { field } = state.entry;
    if (this.entriesByField.get(field) !== state) return;
    const reason = zipCodeErrorMessage(details);
    const errorText = reason ? this.i18n.format(reason) : notSavedText(this.i18n, field);
    this.entriesByField.set(field, withError(state, errorText));
    this.reveal(field);
  }
}

const withError = (state: ProfileEntryState, errorText: string): ProfileEntryState => ({
  ...state,
  validity: { type: 'invalid', errorText },
});
