import { action, observableRef } from 'mobx';
import { EventEmitter } from '#core/foundation/event-emitter.ts';

/** A photo on its way into an album. Two are the same only if they are the same object. */
export interface UploadingPhoto {
  readonly albumId: string;
  /** What shows in its place. */
  readonly previewUrl: string;
}

/** The photos that are on their way into the member's albums. */
export class AlbumPhotoUploadService {
  @observableRef accessor uploadingPhotos: readonly UploadingPhoto[] = [];

  private readonly finished = new EventEmitter<[waitFor: (reload: Promise<unknown>) => void]>();
  /** The albums have new photos. The open profile asks for them. */
  readonly onUploadFinished = this.finished.asEvent();

  /** Gives the function that removes these again, and no others. */
  @action addPhotos(photos: readonly UploadingPhoto[]): () => void {
    this.uploadingPhotos = [...this.uploadingPhotos, ...photos];
    return () => this.removePhotos(photos);
  }

  @action removePhotos(photos: readonly UploadingPhoto[]): void {
    this.uploadingPhotos = this.uploadingPhotos.filter(photo => !photos.includes(photo));
  }

  /** Settles when all who show the albums have the new photos. */
  async fireOnUploadFinished(): Promise<void> {
    const reloads: Promise<unknown>[] = [];
    this.finished.emit(reload => reloads.push(reload));
    await Promise.all(reloads);
  }
}
