import type { SceneName } from '../pictures/scenes.ts';

export interface UploadedPhoto {
  readonly type: string;
  readonly bytes: Uint8Array;
}
export type Photo = UploadedPhoto | { readonly scene: SceneName; readonly seed: string };

/** Photos in albums and messages: the first ones are drawn, the others were uploaded. */
export class Photos {
  private readonly photos = new Map<string, Photo>();

  add(photo: Photo, id = String(40_001 + this.photos.size)): string {
    this.photos.set(id, photo);
    return id;
  }

  get(id: string): Photo | undefined {
    return this.photos.get(id);
  }
}
