import { action, computed, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { editAlbumPhotoDescription } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { UpdateAlbumInfo } from '../../view/profile-screen.ts';
import { type AlbumDetailPhoto, withDescription } from '../album-info.ts';
import { imageDetailCategory } from './track-image-detail.ts';

/**
 * Descriptions that couldn't be saved after their photo was left, by the photo's id. They are restored in the field.
 */
const unsavedDescriptions = memberMemory(new Map<string, string>());

/**
 * Edits the description of one of the member's photos. Only "Discard" drops the text: when the photo is left in any
 * other way, the text is saved.
 */
export class DescriptionEditor {
  static readonly inject = [props, $AuthenticatedClientService, $SnackbarService, $FirebaseAnalyticsService] as const;

  readonly dispose = Disposable.fn();

  @observable accessor text = '';
  @observableRef private accessor photo: AlbumDetailPhoto | undefined;

  constructor(
    private readonly props: { readonly updateAlbums: UpdateAlbumInfo },
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly analytics: FirebaseAnalyticsService,
  ) {
    this.dispose.track(() => {
      if (this.hasUnsavedChanges) this.save();
    });
  }

  @computed get isEditing(): boolean {
    return this.photo !== undefined;
  }

  @computed get hasUnsavedChanges(): boolean {
    return this.photo !== undefined && this.text !== (this.photo.description?.rawText ?? '');
  }

  @action('Edit a photo description') startEditing(photo: AlbumDetailPhoto): void {
    this.photo = photo;
    this.text = unsavedDescriptions.get(photo.id) ?? photo.description?.rawText ?? '';
    unsavedDescriptions.delete(photo.id);
  }

  @action('Go on with a photo description') private keepWriting(photo: AlbumDetailPhoto): void {
    this.photo = photo;
  }

  @action('Leave a photo description') stopEditing(): void {
    this.photo = undefined;
  }

  @action('Write a photo description') changeText(text: string): void {
    this.text = text;
  }

  /** If the text can't be saved, it stays in the field. */
  async save(): Promise<void> {
    const { photo, text } = this;
    if (!photo) return;
    this.analytics.logEvent(imageDetailCategory, 'ChangeDescription_Saved');
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(
      editAlbumPhotoDescription,
      { photoId: photo.id, newDescription: text },
      repeatable,
    );
    if (this.connection.dispose.disposed) return; // after a logout, the next member must not see the text or the error
    const isCurrent = this.photo === photo && !this.dispose.disposed;
    if (!result.isOk() || result.value.__typename !== 'ChangeAlbumPhotoDescriptionSuccess') {
      if (!isCurrent) unsavedDescriptions.set(photo.id, text);
      this.snackbars.showGenericError();
      return;
    }
    const { description } = result.value;
    this.props.updateAlbums(info => withDescription(info, photo.id, description));
    if (!isCurrent) return;
    if (this.text === text) this.stopEditing();
    else this.keepWriting({ ...photo, description });
  }
}
