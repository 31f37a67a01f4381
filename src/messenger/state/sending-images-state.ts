import { actionBound, observableRef } from 'mobx';

/** A picture on its way. */
export interface SendingImage {
  /** Its address in this page; names it, too. */
  readonly image: string;
  /** When it was sent, in ms. */
  readonly timestamp: number;
  readonly canRetry: boolean;
  retry(): void;
}

/** The pictures of one conversation that are on their way, the oldest first. */
export class SendingImagesState {
  @observableRef accessor images: readonly SendingImage[] = [];

  @actionBound add(image: SendingImage): void {
    this.images = [...this.images, image];
  }

  @actionBound setCanRetry(image: string, canRetry: boolean): void {
    this.images = this.images.map(each => (each.image === image ? { ...each, canRetry } : each));
  }

  @actionBound remove(image: string): void {
    if (!this.images.some(each => each.image === image)) return;
    this.images = this.images.filter(each => each.image !== image);
    URL.revokeObjectURL(image);
  }

  /** An own picture has arrived. They aren't told apart, but they arrive in their order. */
  removeOldest(): void {
    const oldest = this.images.find(({ canRetry }) => !canRetry);
    if (oldest) this.remove(oldest.image);
  }

  dispose(): void {
    for (const { image } of this.images) URL.revokeObjectURL(image);
  }
}
