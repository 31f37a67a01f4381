import { actionBound, computed, observable, observableRef } from 'mobx';

/** A picture on its way. */
export interface SendingImage {
  /** Its address in this page; names it, too. */
  readonly image: string;
  /** When it was sent, in ms. */
  readonly timestamp: number;
  /** The service has it, and will send it back as a message. */
  readonly isAccepted?: boolean;
  readonly canRetry?: boolean;
  retry(): void;
  /** For a picture that couldn't be sent. */
  discard(): void;
}

/**
 * The pictures of one conversation that are on their way, the oldest first. Each comes back as a message that doesn't say
 * which of them it is. Only the answers to the uploads do, and they may come later.
 */
export class SendingImagesState {
  @observableRef private accessor all: readonly SendingImage[] = [];
  /** How many have come back before it was said which. */
  @observable private accessor arrived = 0;

  /** Without those that stand there as messages already: most likely the oldest. */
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

  /** If all have come back, this one has too: only the answer was lost. */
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
