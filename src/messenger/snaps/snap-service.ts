/*
 * Hands out one shared state per message and keeps the viewing time of opened snaps across
 * reloads. On creation it reads the stored records and drops those that are used up or too old. A
 * new state starts from its record if there is one, and reports changes back through a callback,
 * which rewrites the whole stored list.
 */
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { ClientSnapState, type SnapContent, type StoredSnapState } from './client-snap-state.ts';

const snapsStorageKey = StorageKey.withJsonSerializer<readonly StoredSnapState[]>({
  name: 'snaps',
  cookieExpires: { inDays: 365 },
  defaultValue: [],
});

const snapStateMaxAgeMs = 24 * 60 * 60 * 1000;

/** Keeps the state of the snaps, and stores the remaining time of the opened ones. */
export class SnapService {
  static readonly inject = [$LocalStorage] as const;

  readonly dispose = Disposable.fn();

  private readonly entry;
  /**
   * Keyed by the id of the picture, unlike the states below, which are keyed by the id of the
   * message.
   */
  private readonly storedSnapState = new Map<string, StoredSnapState>();
  private readonly states = new Map<string, ClientSnapState>();

  constructor(storage: LocalStorage) {
    this.entry = storage.getEntry(snapsStorageKey);
    this.loadEntriesAndRemoveExpired(onlyRecords(this.entry.get()));
  }

  getOrCreateClientSnapState(messageId: string, content: SnapContent): ClientSnapState {
    let state = this.states.get(messageId);
    if (!state) {
      const stored = this.storedSnapState.get(content.snap.photoId);
      state = new ClientSnapState(messageId, content, stored, (id, record) => this.store(id, record));
      // Disposing the service thereby stops running countdowns, and each stopped one stores its
      // remaining time.
      this.dispose.track(state);
      this.states.set(messageId, state);
    }
    return state;
  }

  private loadEntriesAndRemoveExpired(entries: readonly StoredSnapState[]): void {
    // The age counts from the first opening, as later holds keep the creation time. A record of
    // exactly 24 hours is already dropped.
    const isLeft = ({ remainingTime, creationTimestamp }: StoredSnapState) =>
      remainingTime > 0 && Date.now() - creationTimestamp < snapStateMaxAgeMs;
    for (const entry of entries) if (isLeft(entry)) this.storedSnapState.set(entry.id, entry);
    // Writes only if a record was left out, so a start without expired snaps doesn't touch the
    // storage.
    if (this.storedSnapState.size < entries.length) this.write();
  }

  private store(photoId: string, record: StoredSnapState | undefined): void {
    if (record) this.storedSnapState.set(photoId, record);
    else this.storedSnapState.delete(photoId);
    this.write();
  }

  /** If the storage is full, only the remaining time is lost after a reload. */
  private write(): void {
    // An error must not reach the callers. It would keep the end of a hold from emptying the
    // lightbox, and a freshly decrypted picture would be treated as a failed decryption.
    try {
      this.entry.set([...this.storedSnapState.values()]);
    } catch (error) {
      reportFailure('Snaps could not be stored', error);
    }
  }
}
