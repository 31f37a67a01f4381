import type { SnapDuration } from '../conversation/lightbox/lightbox-source.ts';

export interface UnsentPicture {
  /** The id of the sender. */
  readonly userId: string | undefined;
  readonly conversationId: string;
  readonly file: File;
  readonly duration: SnapDuration;
}

/**
 * Pictures that the service hasn't received yet. Like unsent messages, they remain if the session ends unexpectedly.
 */
export const unsentPictures = new Set<UnsentPicture>();
