import { action, observable } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableInterval } from '#core/foundation/timers.ts';
import type { Message } from '../cache/records.ts';
import { decryptSnap } from './decrypt-snap.ts';
import { downloadSnap, isSnapAvailable } from './snap-server.ts';

export type SnapContent = Extract<Message['content'], { __typename: 'ConversationSnapMessageContent' }>;

/** A snap that was opened and has viewing time left. */
export interface StoredSnapState {
  /** The id of the picture, not of the message. */
  readonly id: string;
  readonly decryptedImage: string;
  readonly remainingTime: number;
  /** The time when the snap was first opened, in ms. */
  readonly creationTimestamp: number;
}

/**
 * The state of a snap: a picture that is visible while it is held, for some seconds in total. All components that show
 * the message share this state.
 */
export class ClientSnapState {
  readonly dispose = Disposable.fn();

  /** Undefined while the service is being asked or can't be reached. */
  @observable private accessor _isAvailable: boolean | undefined;
  @observable private accessor _isOutOfReach = false;
  @observable private accessor _remainingTime: number | undefined;
  @observable private accessor _decryptedSnap: string | undefined;
  private creationTimestamp: number | undefined;
  private isLoading = false;
  private countdown: Disposable | undefined;

  constructor(
    readonly messageId: string,
    private readonly content: SnapContent,
    stored: StoredSnapState | undefined,
    /** Stores the state. Undefined deletes it. */
    private readonly persist: (photoId: string, stored: StoredSnapState | undefined) => void,
  ) {
    this.dispose.track(() => this.stopDecrementTimer());
    if (!stored) {
      this.checkAvailability();
      return;
    }
    this._isAvailable = stored.remainingTime > 0;
    this._remainingTime = stored.remainingTime;
    this._decryptedSnap = stored.decryptedImage;
    this.creationTimestamp = stored.creationTimestamp;
  }

  get isAvailable(): boolean | undefined {
    return this._isAvailable;
  }

  /**
   * True if the last request failed for lack of a connection. The snap keeps its remaining time, and the request can be
   * repeated.
   */
  get isOutOfReach(): boolean {
    return this._isOutOfReach;
  }

  /** In seconds. */
  get remainingTime(): number | undefined {
    return this._remainingTime;
  }

  /** The picture as a data URL. */
  get decryptedSnap(): string | undefined {
    return this._decryptedSnap;
  }

  async maybeDownloadSnap(): Promise<void> {
    if (this.isLoading || !this._isAvailable || this._decryptedSnap) return;
    this.isLoading = true;
    const { url, decryptionKey } = this.content.snap;
    const time = this._remainingTime;
    let encrypted: ArrayBuffer | undefined;
    try {
      encrypted = await downloadSnap(url);
    } catch {
      this.setOutOfReach(time);
    }
    try {
      const picture = encrypted && (await decryptSnap(encrypted, decryptionKey));
      // The storage may already belong to the next member.
      if (picture && !this.dispose.disposed) this.takePicture(picture);
    } catch {
      this.setAvailable(false);
    } finally {
      this.isLoading = false;
    }
  }

  @action('Try a snap again') retry(): void {
    this._isOutOfReach = false;
    if (this._isAvailable === undefined) this.checkAvailability();
  }

  /** The first second is subtracted immediately. */
  startDecrementTimer(): void {
    this.countdown?.dispose();
    this.decrementRemainingTime();
    this.countdown = disposableInterval(1000, () => this.decrementRemainingTime());
  }

  stopDecrementTimer(): void {
    if (!this.countdown) return;
    this.countdown.dispose();
    this.countdown = undefined;
    this.store();
  }

  @action decrementRemainingTime(): void {
    if (this._remainingTime) this._remainingTime -= 1;
    else this._isAvailable = false;
  }

  private async checkAvailability(): Promise<void> {
    try {
      const isAvailable = await isSnapAvailable(this.content.snap.url);
      runNamedAction('Set whether the snap is available', () => {
        this._isAvailable = isAvailable;
        if (isAvailable) this._remainingTime = this.content.snap.duration;
      });
    } catch {
      this.setOutOfReach(undefined);
    }
  }

  /** Restores the time from before the request, even if it has run out while there was no picture. */
  @action('Note that a snap is out of reach') private setOutOfReach(time: number | undefined): void {
    this.countdown?.dispose();
    this.countdown = undefined;
    this._remainingTime = time;
    this._isAvailable = time === undefined ? undefined : true;
    this._isOutOfReach = true;
  }

  @action private takePicture(picture: string): void {
    this._decryptedSnap = picture;
    this.store();
  }

  @action private setAvailable(isAvailable: boolean): void {
    this._isAvailable = isAvailable;
  }

  private store(): void {
    const { photoId: id } = this.content.snap;
    const { _decryptedSnap: decryptedImage, _remainingTime: remainingTime } = this;
    this.creationTimestamp ??= Date.now();
    const { creationTimestamp } = this;
    const isLeft = decryptedImage && remainingTime;
    this.persist(id, isLeft ? { id, decryptedImage, remainingTime, creationTimestamp } : undefined);
  }
}
