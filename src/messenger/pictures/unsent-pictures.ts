import type { SnapDuration } from '../conversation/lightbox/lightbox-source.ts';

export interface UnsentPicture {
  /** Who sends it. */
  readonly userId: string | undefined;
  readonly conversationId: string;
  readonly file: File;
  readonly duration: SnapDuration;
}

/** What members have chosen and the service doesn't have yet. It outlives a login that ended by itself, as unsent messages do. */
export const unsentPictures = new Set<UnsentPicture>();
