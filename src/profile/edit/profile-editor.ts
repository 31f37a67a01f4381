import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { CallContext } from '#connection/client/call-context.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import errorPicture from '#ui/pictures/error.svg';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ProfileEditEntry } from '../entries/profile-edit-entry.ts';
import { $UnsavedProfileService } from '../service-ids.ts';
import { AlbumTitlesEditor } from './album-titles-editor.ts';
import { ProfileDetailsEditor } from './profile-details-editor.ts';
import { SaveProfileService } from './save-profile-service.ts';
import type { UnsavedProfileService } from './unsaved-profile-service.ts';

export interface ProfileEditorProps {
  /** The fields as they were when the editor was opened. */
  readonly entries: readonly ProfileEditEntry[];
  /** Called after the last save. Resolves when the profile shows the saved values. */
  readonly onSaved: () => Promise<void>;
}

const texts = defineTexts({
  saved: { id: 'SNACKBAR_PROFILE_SAVED_TEXT', de: 'Änderungen gespeichert', en: 'Changes have been saved' },
  savedDetails: {
    id: 'SNACKBAR_PROFILE_SAVED_SUBTEXT',
    de: 'Dein Profil wurde erfolgreich aktualisiert.',
    en: 'Your profile has been updated successfully.',
  },
  notSaved: {
    id: 'SNACKBAR_UNABLE_TO_SAVE_PROFILE_TEXT',
    de: 'Profil konnte nicht gespeichert werden',
    en: 'Profile could not be saved',
  },
  notSavedDetails: {
    id: 'SNACKBAR_UNABLE_TO_SAVE_PROFILE_SUBTEXT',
    de: 'Dein Profil konnte nicht gespeichert werden. Bitte versuche es noch einmal.',
    en: 'Your profile could not be saved. Please retry.',
  },
});

/**
 * Edits the member's own profile. Valid changes are saved however the editor is left, and whenever the page goes to the
 * background, because it may be closed there. Invalid changes are reported and restored the next time.
 */
export class ProfileEditor {
  static readonly inject = [
    props,
    $AuthenticatedClientService,
    $SnackbarService,
    $I18n,
    $AuthService,
    $NativeShell,
    $UnsavedProfileService,
  ] as const;

  readonly dispose = Disposable.fn();

  readonly detailsEditor: ProfileDetailsEditor;
  readonly albumsEditor: AlbumTitlesEditor;
  private hasLeft = false;
  private savedChanges = false;

  constructor(
    private readonly props: ProfileEditorProps,
    connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    auth: AuthService,
    shell: NativeShell,
    private readonly unsaved: UnsavedProfileService,
  ) {
    const service = new SaveProfileService(connection, snackbars, i18n);
    this.detailsEditor = new ProfileDetailsEditor(service, snackbars, i18n, props.entries, unsaved.entries);
    this.albumsEditor = new AlbumTitlesEditor(connection, unsaved.albumTitles);
    this.dispose.track([
      auth.onBeforeVoluntaryLogout.sub(({ waitOnPromise }) => waitOnPromise(this.leave())),
      shell.app.onActiveChange.sub(isActive => {
        if (!isActive) this.saveQuietly();
      }),
      Disposable.create(() => this.leave()),
    ]);
  }

  /** Whether anything was changed since the editor was opened, saved or not. */
  get wasChanged(): boolean {
    return this.hasChanges || this.savedChanges;
  }

  private get hasChanges(): boolean {
    return this.detailsEditor.hasChanges || this.albumsEditor.hasChanges;
  }

  /**
   * Called when the page goes to the background. Changes that can't be saved now are sent again when the editor is
   * left.
   */
  private saveQuietly(): void {
    if (!this.hasChanges) return;
    this.savedChanges = true;
    this.save({ keepalive: true });
  }

  private async leave(): Promise<void> {
    if (this.hasLeft || !this.wasChanged) return;
    this.hasLeft = true;
    const isValid = this.detailsEditor.canSave();
    const save = this.save();
    await this.unsaved.trackSave(save);
    await this.props.onSaved(); // otherwise the old values would be visible next to the message that they were changed
    if (!(await save)) this.showOutcome(texts.notSaved, texts.notSavedDetails, errorPicture);
    else if (isValid) this.showOutcome(texts.saved, texts.savedDetails, successPicture);
  }

  private async save(context?: CallContext): Promise<boolean> {
    const outcomes = await Promise.all([this.detailsEditor.save(context), this.albumsEditor.save(context)]);
    return outcomes.every(Boolean);
  }

  private showOutcome(text: MessageDescriptor, subtext: MessageDescriptor, adornment: string): void {
    const format = (message: MessageDescriptor) => () => this.i18n.format(message);
    this.snackbars.showSnackbar({ type: 'profileSaved', text: format(text), subtext: format(subtext), adornment });
  }
}
