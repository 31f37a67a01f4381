import { randomUUID } from 'node:crypto';
import type { UploadedPhoto } from './photos.ts';

type Receive = (photo: UploadedPhoto) => void;

/** Addresses at which one picture can be handed in. */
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
