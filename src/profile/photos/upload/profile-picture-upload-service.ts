import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import {
  deleteProfilePicture,
  getCurrentUserProfilePictureCustomSizeUrl,
  getCurrentUserProfilePictureUrls,
} from '#connection/operations/albums.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { pickPhotos, requestPhotoPermission } from '#core/native/photo-picker.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { getPixelDensity, UserImageType, userImageQuerySize } from '#shell/user-image/user-image-type.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { newPictureWait } from './new-picture-wait.ts';
import type { ProfilePictureUploadResult } from './profile-picture-upload.ts';
import { profilePictureUploadTracking } from './profile-picture-upload-tracking.ts';
import { createUploadErrorSnackbar } from './upload-error-snackbars.tsx';
import { uploadProfilePictureWithProgressModal } from './upload-with-progress.ts';

const texts = defineTexts({
  noPermission: {
    id: 'profile.changePicture.no-permission',
    de: 'Du musst den Zugriff auf deine Kamera erlauben, um dein Profilbild zu ändern.',
    en: 'You have to grant the permission for your camera to change your profile picture.',
  },
  deleted: {
    id: 'profile.profile-picture.delete.success.text',
    de: 'Das Bild wurde erfolgreich gelöscht',
    en: 'The picture has been successfully deleted',
  },
  notDeleted: {
    id: 'profile.profile-picture.delete.failed.text',
    de: 'Das Bild konnte nicht gelöscht werden',
    en: 'The image could not be deleted',
  },
  tryLater: {
    id: 'profile.profile-picture.delete.failed.subtext',
    de: 'Bitte versuche es später noch einmal.',
    en: 'Please try again later.',
  },
});

export interface ProfilePictureUploadOptions {
  readonly onUploadClick?: () => void;
  /** Called when the new picture is shown everywhere. */
  readonly onSuccess?: () => void;
}

/** Changes and deletes the member's profile picture. */
export class ProfilePictureUploadService {
  static readonly inject = [
    $UserService,
    $AuthenticatedClientService,
    $FirebaseAnalyticsService,
    $SnackbarService,
    $I18n,
    $OverlayService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly uploaded = new EventEmitter();
  readonly onProfilePictureUploaded = this.uploaded.asEvent();
  private readonly deleted = new EventEmitter();
  readonly onProfilePictureDeleted = this.deleted.asEvent();

  constructor(
    private readonly users: UserService,
    private readonly connection: AuthenticatedClientService,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly overlays: OverlayService,
  ) {}

  /** Must be called during a press. Otherwise, some browsers refuse to open the file picker. */
  async selectAndUploadProfilePicture({ onUploadClick, onSuccess }: ProfilePictureUploadOptions = {}): Promise<void> {
    onUploadClick?.();
    if ((await requestPhotoPermission()) !== 'yes') {
      this.snackbars.showErrorSnackbarWithDefaults({ text: this.i18n.format(texts.noPermission), subtext: undefined });
      return;
    }
    const [picture] = await pickPhotos();
    if (picture && (await this.uploadProfilePicture(picture)) && onSuccess) this.later(onSuccess);
  }

  /** Resolves to true if the picture was uploaded. Otherwise it shows the reason. */
  async uploadProfilePicture(picture: File): Promise<boolean> {
    const { currentUser } = this.users;
    const { state } = this.connection;
    const sessionToken = await state?.sessionTokenProvider.getOrRetrieveAuthToken();
    if (!currentUser || !state || !sessionToken) return false;
    const { photoServer } = state.endpoint.urls;
    const result = await uploadProfilePictureWithProgressModal(
      picture,
      { nick: currentUser.nick, photoServer, pass: { sessionToken } },
      this.overlays,
      profilePictureUploadTracking,
    );
    if (this.dispose.disposed) return false;
    if (result !== 'SUCCESS') {
      this.showUploadErrorSnackbar(result);
      return false;
    }
    this.analytics.logHappyMoment('ChangeProfileImage');
    this.later(() => this.refetchProfilePictureUrls());
    this.uploaded.emit();
    return true;
  }

  showUploadErrorSnackbar(result: ProfilePictureUploadResult): void {
    if (result === 'SUCCESS') return;
    this.snackbars.showErrorSnackbarWithDefaults(createUploadErrorSnackbar(result, this.i18n));
  }

  /** Updates the pictures in the cache, which all components observe. */
  async refetchProfilePictureUrls(): Promise<void> {
    const { currentMv3Client } = this.connection;
    await currentMv3Client.query(getCurrentUserProfilePictureUrls, {}, 'network-only');
    const sizes = [UserImageType.CHAT, UserImageType.MESSENGER].map(userImageQuerySize);
    for (const size of sizes) {
      const variables = { size, pixelDensity: getPixelDensity() };
      await currentMv3Client.query(getCurrentUserProfilePictureCustomSizeUrl, variables, 'network-only');
    }
  }

  async deleteProfilePicture(): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(deleteProfilePicture);
    if (this.dispose.disposed) return false;
    if (result.isError()) {
      this.snackbars.showErrorSnackbarWithDefaults({
        type: 'deleteProfilePictureFailed',
        text: this.i18n.format(texts.notDeleted),
        subtext: this.i18n.format(texts.tryLater),
      });
      return false;
    }
    this.snackbars.showSnackbar({
      type: 'deleteProfilePictureSuccess',
      text: this.i18n.format(texts.deleted),
      adornment: successPicture,
    });
    this.deleted.emit();
    this.later(() => this.refetchProfilePictureUrls());
    return true;
  }

  private later(act: () => void): void {
    this.dispose.track(disposableTimeout(newPictureWait, act));
  }
}
