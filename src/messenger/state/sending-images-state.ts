import { actionBound, computed, observable, observableRef } from 'mobx';

/** A picture that is being sent. */
export interface SendingImage {
  /** The object URL of the picture. Also identifies it. */
  readonly image: string;
  /** The time when it was sent, in ms. */
  readonly timestamp: number;
  /** True once the service has accepted the picture. Its message follows as an event. */
  readonly isAccepted?: boolean;
  readonly canRetry?: boolean;
  retry(): void;
  /** Removes a picture that couldn't be sent. */
  discard(): void;
}

/**
 * The pictures of one conversation that are being sent, oldest first. Each comes back as a message that doesn't
 * identify the picture. Only the answers to the uploads do, and they may arrive later.
 */
export class SendingImagesState {
  @observableRef private accessor all: readonly SendingImage[] = [];
  /** The number of messages that have arrived before the answer to their upload. */
  @observable private accessor arrived = 0;

  /** Leaves out the pictures that have probably arrived as messages already: the oldest ones. */
  @computed get images(): readonly SendingImage[] {
    const hidden = this.uploading.slice(0, this.arrived);
    return this.all.filter(image => !hidden.includes(image));
  }

  @actionBound add(image: SendingImage): void {
    this.all = [...this.all, image];
  }

  @actionBound disableRetry(image: string): void {
    this.change(image, { canRetry: false });
  }

  @actionBound handleArrived(): void {
    const accepted = this.all.find(({ isAccepted }) => isAccepted);
    if (accepted) this.remove(accepted.image);
    else if (this.arrived < this.uploading.length) this.arrived += 1;
  }

  @actionBound handleAccepted(image: string): void {
    if (this.arrived > 0) this.forgetArrived(image);
    else this.change(image, { isAccepted: true });
  }

  /** If all pictures have arrived as messages, this one has too, and only the answer to its upload was lost. */
  @actionBound handleFailed(image: string): void {
    if (this.arrived > 0 && this.arrived === this.uploading.length) this.forgetArrived(image);
    else this.change(image, { canRetry: true });
  }

  @actionBound remove(image: string): void {
    if (!this.all.some(each => each.image === image)) return;
    this.all = this.all.filter(each => each.image !== image);
    URL.revokeObjectURL(image);
  }

  dispose(): void {
    for (const { image } of this.all) URL.revokeObjectURL(image);
  }

  private get uploading(): readonly SendingImage[] {
    return this.all.filter(({ isAccepted, canRetry }) => !isAccepted && !canRetry);
  }

  private forgetArrived(image: string): void {
    this.arrived -= 1;
    this.remove(image);
  }

  private change(image: string, changed: Partial<SendingImage>): void {
    this.all = this.all.map(each => (each.image === image ? { ...each, ...changed } : each));
  }
}
