import { actionBound, computed, observable, observableRef } from 'mobx';
import { isPicture } from '../cache/message-kinds.ts';
import type { Message } from '../cache/records.ts';
import { keepSentPicture, releasePicture } from '../pictures/sent-pictures.ts';
import { type UnsentPicture, unsentPictures } from '../pictures/unsent-pictures.ts';

/** A picture that is being sent. */
export interface SendingImage {
  readonly picture: UnsentPicture;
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
 * identify the picture. Only the answers to the uploads do, and they may arrive later or never.
 */
export class SendingImagesState {
  @observableRef private accessor all: readonly SendingImage[] = [];
  /** The number of messages that have arrived without an answer to their upload. */
  @observable private accessor arrived = 0;

  /** Leaves out the pictures that have probably arrived as messages already: the oldest ones. */
  @computed get images(): readonly SendingImage[] {
    const hidden = this.unanswered.slice(0, this.arrived);
    return this.all.filter(image => !hidden.includes(image));
  }

  @actionBound add(image: SendingImage): void {
    this.all = [...this.all, image];
  }

  @actionBound disableRetry(image: string): void {
    this.change(image, { canRetry: false });
  }

  /** Must be called when messages have been added to the conversation. Known ones are ignored. */
  @actionBound recognize(messages: readonly Message[]): void {
    if (this.all.length === 0) return;
    for (const message of messages) {
      if (!this.all.some(({ picture }) => canBe(message, picture))) continue;
      this.keepIfKnown(message);
      for (const { picture } of this.all) picture.sentAfter = Number(message.timestamp);
      this.handleArrived();
    }
  }

  @actionBound handleAccepted(image: string): void {
    if (this.arrived > 0) this.forgetArrived(image);
    else this.change(image, { isAccepted: true });
  }

  @actionBound handleFailed(image: string): void {
    this.change(image, { canRetry: true });
    this.forgetArrivedFailures();
  }

  @actionBound remove(image: string): void {
    const removed = this.all.find(each => each.image === image);
    if (!removed) return;
    unsentPictures.delete(removed.picture);
    this.all = this.all.filter(each => each !== removed);
    releasePicture(image);
  }

  dispose(): void {
    for (const { image } of this.all) URL.revokeObjectURL(image);
  }

  private get unanswered(): readonly SendingImage[] {
    return this.all.filter(({ picture, isAccepted }) => picture.upload && !isAccepted);
  }

  /** Keeps a picture for its message. If several are being sent, it is unknown which of them has arrived. */
  private keepIfKnown({ id }: Message): void {
    const [sent, another] = this.all.filter(({ picture }) => picture.upload);
    if (sent && !another && this.arrived === 0 && !sent.picture.duration) keepSentPicture(id, sent.image);
  }

  private handleArrived(): void {
    const accepted = this.all.find(({ isAccepted }) => isAccepted);
    if (accepted) this.remove(accepted.image);
    else if (this.arrived < this.unanswered.length) this.arrived += 1;
    this.forgetArrivedFailures();
  }

  /** If all unanswered pictures have arrived as messages, the failed ones have too, and only their answers were lost. */
  private forgetArrivedFailures(): void {
    if (this.arrived < this.unanswered.length) return;
    for (const { image, canRetry } of this.unanswered) if (canRetry) this.forgetArrived(image);
  }

  private forgetArrived(image: string): void {
    this.arrived -= 1;
    this.remove(image);
  }

  private change(image: string, changed: Partial<SendingImage>): void {
    this.all = this.all.map(each => (each.image === image ? { ...each, ...changed } : each));
  }
}

const canBe = (message: Message, { upload, sentAfter, userId }: UnsentPicture) =>
  upload && isPicture(message) && message.sender.id === userId && Number(message.timestamp) > sentAfter;
