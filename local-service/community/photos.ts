import { randomUUID } from 'node:crypto';
import type { SceneName } from '../pictures/scenes.ts';

export interface UploadedPhoto {
  readonly type: string;
  readonly bytes: Uint8Array;
}
export type Photo = (UploadedPhoto | { readonly scene: SceneName; readonly seed: string }) & {
  /** Leaves the house enciphered. */
  readonly isSnap?: boolean;
};

/** Photos in albums and messages: the first ones are drawn, the others were uploaded. */
export class Photos {
  private readonly photos = new Map<string, Photo>();

  /** Pictures are fetched without a token: an id that nobody can guess keeps them among those who were told it. */
  add(photo: Photo, id: string = randomUUID()): string {
    this.photos.set(id, photo);
    return id;
  }

  get(id: string): Photo | undefined {
    return this.photos.get(id);
  }
}
