import { action, observable } from 'mobx';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import type { EntryValue } from '../entries/profile-edit-entry.ts';

export interface UnsavedEntry {
  readonly value: EntryValue;
  /**
   * The reason for the refusal. Undefined if the value didn't reach the service; the next editor then sends it again.
   */
  readonly errorText?: string;
}

/** Keeps the changes of the member's profile that couldn't be saved, for the next time the editor is opened. */
export class UnsavedProfileService {
  readonly entries = new Map<ProfileEditField, UnsavedEntry>();
  /** The new titles, by the id of the album. */
  readonly albumTitles = new Map<string, string>();

  @observable private accessor openSaves = 0;

  /**
   * True while changes are being saved. The service still returns the old values then, so a newly opened editor waits.
   */
  get isSaving(): boolean {
    return this.openSaves > 0;
  }

  async trackSave(save: Promise<unknown>): Promise<void> {
    this.countSaves(1);
    try {
      await save;
    } finally {
      this.countSaves(-1);
    }
  }

  @action('Count the open saves of the profile') private countSaves(change: 1 | -1): void {
    this.openSaves += change;
  }
}
