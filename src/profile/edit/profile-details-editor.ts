import { action, computed, observable } from 'mobx';
import type { CallContext } from '#connection/client/call-context.ts';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { EntryValue, ProfileEditEntry } from '../entries/profile-edit-entry.ts';
import { profileEditEvent } from '../entries/profile-edit-event.ts';
import { invalidProfileFieldSnackbar, zipCodeErrorMessage } from '../entries/profile-entry-errors.ts';
import { applyEntryValue, type ProfileEntryState, untouchedEntryState } from '../entries/profile-entry-state.ts';
import { ProfileEntryValidator } from '../entries/profile-entry-validator.ts';
import type { SaveProfileService } from './save-profile-service.ts';

/** What the member tells about themselves, while they write it. */
export class ProfileDetailsEditor {
  readonly entriesByField;
  private readonly validator: ProfileEntryValidator;
  /** As the service has them. */
  private readonly stored: Map<ProfileEditField, ProfileEntryState>;

  constructor(
    private readonly service: SaveProfileService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    entries: readonly ProfileEditEntry[],
    private readonly unsaved: Map<ProfileEditField, EntryValue>,
  ) {
    this.validator = new ProfileEntryValidator(i18n);
    this.stored = new Map(entries.map(entry => [entry.field, untouchedEntryState(entry)]));
    const states = [...this.stored.values()].map(stored =>
      unsaved.has(stored.entry.field) ? this.change(stored, unsaved.get(stored.entry.field)) : stored,
    );
    this.entriesByField = observable.map(
      states.map(state => [state.entry.field, state]),
      { deep: false },
    );
  }

  /** From 0 to 1. */
  @computed get progress(): number {
    return this.states.filter(({ validity }) => validity.type === 'valid').length / this.states.length;
  }

  @computed get hasChanges(): boolean {
    return this.states.some(({ changed }) => changed);
  }

  @action('Change a profile entry') valueChanged(field: ProfileEditField, value: EntryValue): void {
    const state = this.entriesByField.get(field);
    if (!state || (state.value ?? '') === (value ?? '')) return;
    if (field === 'COUNTRY_ENUM') this.valueChanged('ZIP_CODE', ''); // it was one of the other country
    this.entriesByField.set(field, this.change(state, value));
  }

  /** Tells the member which fields can't be saved as they are, and the caller whether all can. */
  canSave(): boolean {
    const invalid = this.states.filter(({ validity }) => validity.type === 'invalid');
    for (const { entry } of invalid) this.snackbars.showSnackbar(invalidProfileFieldSnackbar(this.i18n, entry.field));
    return invalid.length === 0;
  }

  /** Sends what is valid, and tells whether the service has taken all of it. */
  async save(context?: CallContext): Promise<boolean> {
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

  private get states(): readonly ProfileEntryState[] {
    return [...this.entriesByField.values()];
  }

  /** What is set back to what the service has is no change. */
  private change(state: ProfileEntryState, value: EntryValue): ProfileEntryState {
    const stored = this.stored.get(state.entry.field)!;
    return (stored.value ?? '') === (value ?? '') ? stored : applyEntryValue(state, value, this.validator);
  }

  private keepUnsaved(): void {
    this.unsaved.clear();
    for (const { entry, value, changed } of this.states) {
      const canBeSaved = value || entry.__typename !== 'ProfileEditEntryDate'; // the service takes no emptied one
      if (changed && canBeSaved) this.unsaved.set(entry.field, value);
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
    this.handleSpecialErrors(field, result.value);
    return false;
  }

  /** What was typed meanwhile is still to be sent. */
  @action('Unmark profile entries dirty') private markSaved(state: ProfileEntryState): void {
    const { field } = state.entry;
    this.stored.set(field, untouchedEntryState(state.entry));
    if (this.entriesByField.get(field) === state) this.entriesByField.set(field, { ...state, changed: false });
  }

  @action('Mark a refused zip code') private handleSpecialErrors(field: ProfileEditField, details: unknown): void {
    const message = zipCodeErrorMessage(details);
    const state = this.entriesByField.get(field);
    if (!message || !state) return;
    this.entriesByField.set(field, { ...state, validity: { type: 'invalid', errorText: this.i18n.format(message) } });
  }
}
