import { randomUUID } from 'node:crypto';
import type { UploadedPhoto } from './photos.ts';

type Receive = (photo: UploadedPhoto) => void;

/** Manages the upload URLs, each of which accepts a single picture. */
export class Uploads {
  private readonly awaited = new Map<string, Receive>();

  open(receive: Receive): string {
    const path = `/upload/${randomUUID()}`;
    this.awaited.set(path, receive);
    return path;
  }

  take(path: string): Receive | undefined {
    const receive = this.awaited.get(path);
    this.awaited.delete(path);
    return receive;
  }
}
