import { randomUUID } from 'node:crypto';
import type { SceneName } from '../pictures/scenes.ts';

export interface UploadedPhoto {
  readonly type: string;
  readonly bytes: Uint8Array;
}
export type Photo = (UploadedPhoto | { readonly scene: SceneName; readonly seed: string }) & {
  /** Snaps are encrypted before they are sent. */
  readonly isSnap?: boolean;
};

/** Photos in albums and messages. The initial ones are generated, others have been uploaded. */
export class Photos {
  private readonly photos = new Map<string, Photo>();

  /** Stores a photo. The random id protects it, because photos are requested without a token. */
  add(photo: Photo, id: string = randomUUID()): string {
    this.photos.set(id, photo);
    return id;
  }

  get(id: string): Photo | undefined {
    return this.photos.get(id);
  }
}
