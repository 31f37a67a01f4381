import { action, observableRef } from 'mobx';
import { EventEmitter } from '#core/foundation/event-emitter.ts';

/** A photo that is being uploaded. Photos are compared by identity. */
export interface UploadingPhoto {
  readonly albumId: string;
  /** The address of the preview that is shown until the upload is over. */
  readonly previewUrl: string;
}

/** Keeps the photos that are being uploaded to the member's albums. */
export class AlbumPhotoUploadService {
  @observableRef accessor uploadingPhotos: readonly UploadingPhoto[] = [];

  private readonly finished = new EventEmitter<[waitFor: (reload: Promise<unknown>) => void]>();
  /** Emitted when albums have new photos. Listeners pass the promise of reloading them. */
  readonly onUploadFinished = this.finished.asEvent();

  /** Returns the function that removes these photos again. */
  @action addPhotos(photos: readonly UploadingPhoto[]): () => void {
    this.uploadingPhotos = [...this.uploadingPhotos, ...photos];
    return () => this.removePhotos(photos);
  }

  @action removePhotos(photos: readonly UploadingPhoto[]): void {
    this.uploadingPhotos = this.uploadingPhotos.filter(photo => !photos.includes(photo));
  }

  /** Settles when all listeners have loaded the new photos. */
  async fireOnUploadFinished(): Promise<void> {
    const reloads: Promise<unknown>[] = [];
    this.finished.emit(reload => reloads.push(reload));
    await Promise.all(reloads);
  }
}
