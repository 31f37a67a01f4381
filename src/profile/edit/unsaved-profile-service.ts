import { action, observable } from 'mobx';
import type { ProfileEditField } from '#connection/schema.generated.ts';
import type { EntryValue } from '../entries/profile-edit-entry.ts';

export interface UnsavedEntry {
  readonly value: EntryValue;
  /** Why it can't be saved as it is. Without one it only didn't arrive, and is sent again. */
  readonly errorText?: string;
}

/** What outlives the editor of the own profile: the save that is under way, and what couldn't be saved. */
export class UnsavedProfileService {
  readonly entries = new Map<ProfileEditField, UnsavedEntry>();
  /** By album. */
  readonly albumTitles = new Map<string, string>();

  @observable private accessor openSaves = 0;

  /** Until the save is over, the service still has the old values, and the editor waits for the new ones. */
  get isSaving(): boolean {
    return this.openSaves > 0;
  }

  async follow(save: Promise<unknown>): Promise<void> {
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
