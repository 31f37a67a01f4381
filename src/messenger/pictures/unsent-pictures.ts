import type { SnapDuration } from '../conversation/lightbox/lightbox-source.ts';

export interface UnsentPicture {
  /** The id of the sender. */
  readonly userId: string | undefined;
  readonly conversationId: string;
  readonly file: File;
  readonly duration: SnapDuration;
  /**
   * The last upload, which goes on after a logout. Resolves to true if the service has confirmed it. If not, the
   * picture may still have arrived.
   */
  upload?: Promise<boolean>;
  /** The picture's message can only be later than this, by the service's clock in ms. */
  sentAfter: number;
}

/**
 * Pictures that the service hasn't confirmed yet. Like unsent messages, they remain if the session ends unexpectedly.
 */
export const unsentPictures = new Set<UnsentPicture>();
