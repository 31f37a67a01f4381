/*
 * Keeps one value per member id in a single stored record. The record is read once on
 * construction; load and store then use the copy in memory, and store writes the whole record
 * back.
 */
import type { UserService } from '#connection/user/user-service.ts';
import type { StorageEntry } from '#core/storage/storage-entry.ts';

export type ValuesByMember<TValue> = Readonly<Record<string, TValue>>;

/** Remembers a value for each member who has used this device. */
export class MemberValueCache<TValue> {
  private cachedValues: ValuesByMember<TValue>;

  constructor(
    private readonly entry: StorageEntry<ValuesByMember<TValue>>,
    private readonly users: UserService,
  ) {
    this.cachedValues = entry.get();
  }

  async load(): Promise<TValue | undefined> {
    const { id } = await this.users.getCurrentUser();
    return this.cachedValues[id];
  }

  store(value: TValue): void {
    const { currentUser } = this.users;
    // Without a current user there is no id to store the value under.
    if (!currentUser) return;
    this.cachedValues = { ...this.cachedValues, [currentUser.id]: value };
    this.entry.set(this.cachedValues);
  }
}
