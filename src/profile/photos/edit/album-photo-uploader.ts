import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { createAlbumPhotoUploadUrl } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { pickPhotos, requestPhotoPermission } from '#core/native/photo-picker.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { pictureUploadForm } from '#shared/photo-server.ts';
import { postUpload } from '#shared/post-upload.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $AlbumPhotoUploadService } from '../../service-ids.ts';
import { AlbumArrivals } from './album-arrivals.ts';
import { AlbumUploadSnackbars } from './album-upload-snackbars.tsx';
import { UploadProgressSnackbar } from './upload-progress-snackbar.tsx';

const LARGEST_FILE_BYTES = 10 * 1024 * 1024;
const acceptedTypes = /image\/(jpeg|jpg|png)/;

/** The member isn't allowed to upload photos. Undefined means that there is no end. */
interface Block {
  readonly blockedUntil: number | undefined;
}
/** "unanswered" means that the photo may have arrived. */
type Outcome = 'success' | 'failure' | 'unanswered' | Block;

interface UploadRun {
  readonly uploaded: readonly File[];
  readonly isCancelled: boolean;
  readonly block?: Block | undefined;
}

/**
 * Uploads photos to an album, one by one. Uploads continue when the editor is closed, and several can run at the same
 * time.
 */
export class AlbumPhotoUploader {
  static readonly inject = [
    $AuthenticatedClientService,
    $UserService,
    $AlbumPhotoUploadService,
    $FirebaseAnalyticsService,
    $SnackbarService,
    $I18n,
  ] as const;

  private readonly messages: AlbumUploadSnackbars;
  private readonly arrivals = new Map<string, AlbumArrivals>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
    private readonly uploads: ServiceOf<typeof $AlbumPhotoUploadService>,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {
    this.messages = new AlbumUploadSnackbars(snackbars, i18n);
  }

  /** Must be called during a press. Otherwise, some browsers refuse to open the file picker. */
  async addPhotos(albumId: string): Promise<void> {
    this.analytics.logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_AddAlbumImage');
    if ((await requestPhotoPermission()) !== 'yes') return this.messages.showNoPermission();
    const files = await pickPhotos(true);
    if (files.length > 0) await this.upload(albumId, files);
  }

  /** Shows an error for each unsuitable file before the others are sent. */
  async upload(albumId: string, files: readonly File[]): Promise<void> {
    const photos = files.filter(file => this.isAcceptable(file));
    const { uploaded, isCancelled, block } = await this.sendOneByOne(albumId, photos);
    if (isCancelled || this.connection.dispose.disposed) return;
    if (block) return this.messages.showBlocked(block.blockedUntil);
    const failed = files.filter(file => !uploaded.includes(file));
    if (failed.length === 0) this.messages.showSuccess();
    else this.messages.showFailure(failed, files.length, () => this.upload(albumId, failed));
  }

  private isAcceptable(file: File): boolean {
    const hasFormat = acceptedTypes.test(file.type);
    const fits = file.size <= LARGEST_FILE_BYTES;
    if (!hasFormat) this.messages.showInvalidFormat(file);
    else if (!fits) this.messages.showTooLarge(file);
    return hasFormat && fits;
  }

  private async sendOneByOne(albumId: string, photos: readonly File[]): Promise<UploadRun> {
    const uploaded: File[] = [];
    if (photos.length === 0) return { uploaded, isCancelled: false };
    const previews = photos.map(photo => ({ albumId, previewUrl: URL.createObjectURL(photo) }));
    const removePreviews = this.uploads.addPhotos(previews);
    let underWay = 0;
    let mayHaveArrived = false;
    const progress = new UploadProgressSnackbar(this.snackbars, this.i18n, photos.length, () =>
      this.uploads.removePhotos(previews.slice(underWay + 1)),
    );
    let block: Block | undefined;
    try {
      const arrivals = this.arrivals.get(albumId) ?? new AlbumArrivals(this.connection, this.users, albumId);
      this.arrivals.set(albumId, arrivals);
      if (!(await arrivals.prepare())) return { uploaded, isCancelled: progress.isCancelled };
      for (const photo of photos) {
        const outcome = await arrivals.uploadOnce(photo, () => this.send(albumId, photo));
        if (this.connection.dispose.disposed) break; // after a logout, the next member would see the rest
        if (outcome === 'success') uploaded.push(photo);
        mayHaveArrived ||= outcome === 'success' || outcome === 'unanswered';
        if (typeof outcome === 'object') block = outcome;
        underWay++;
        progress.uploadCompleted();
        if (progress.isCancelled || block) break;
      }
      if (mayHaveArrived) await this.uploads.fireOnUploadFinished();
    } finally {
      progress.closeSnackbar();
      removePreviews();
      for (const { previewUrl } of previews) URL.revokeObjectURL(previewUrl);
    }
    return { uploaded, isCancelled: progress.isCancelled, block };
  }

  private async send(albumId: string, photo: File): Promise<Outcome> {
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.mutateWithResultPromise(createAlbumPhotoUploadUrl, { albumId });
    if (!result.isOk()) return 'failure';
    switch (result.value.__typename) {
      case 'CreateAlbumPhotoUploadUrlSuccess':
        return postAlbumPhoto(photo, result.value.albumPhotoUploadUrl);
      case 'PhotoUploadBlockedError':
        return { blockedUntil: Number(result.value.blockedUntil) || undefined };
      default:
        return 'failure';
    }
  }
}

/**
 * The photo is in its album if the server answers "OK". Each address takes one photo, so an error may also mean that
 * the browser has repeated a request whose answer was lost.
 */
async function postAlbumPhoto(photo: File, address: string): Promise<Outcome> {
  try {
    const { ok, text } = await postUpload(address, pictureUploadForm(photo));
    if (!ok) return 'unanswered';
    return text === 'OK' ? 'success' : 'failure';
  } catch {
    return 'unanswered';
  }
}
