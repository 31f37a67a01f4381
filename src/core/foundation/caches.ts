/**
 * Caches a value for each key. To remove unused values, mark all as unused, read those that are needed, and delete the
 * rest.
 */
export class ComputeCache<TInput, TKey, TValue> {
  private readonly values = new Map<TKey, TValue>();
  private unused = new Set<TKey>();

  constructor(
    private readonly keySelector: (input: TInput) => TKey,
    private readonly computeFn: (input: TInput) => TValue,
  ) {}

  getEntry(input: TInput): TValue {
    const key = this.keySelector(input);
    this.unused.delete(key);
    const known = this.values.get(key);
    if (known) return known;
    const value = this.computeFn(input);
    this.values.set(key, value);
    return value;
  }

  markAllAsUnused(): void {
    this.unused = new Set(this.values.keys());
  }

  deleteUnused(): void {
    for (const key of this.unused) this.values.delete(key);
    this.unused.clear();
  }
}

/** A map that creates missing values on first access. */
export class LazyMap<TKey, TValue> {
  private readonly values = new Map<TKey, TValue>();

  constructor(private readonly generator: (key: TKey) => TValue) {}

  get(key: TKey): TValue {
    const known = this.values.get(key);
    if (known) return known;
    const value = this.generator(key);
    this.values.set(key, value);
    return value;
  }

  /** Always true, because every value can be created. */
  has(_key: TKey): boolean {
    return true;
  }

  delete(key: TKey): boolean {
    return this.values.delete(key);
  }

  clear(): void {
    this.values.clear();
  }
}

/** Returns a map that converts all keys first, for example to lower case. */
export function createKeyMappedMap<TKey, TMappedKey, TValue>(
  mapKey: (key: TKey) => TMappedKey,
  map: Map<TMappedKey, TValue> = new Map(),
) {
  return {
    _baseMap: map,
    get: (key: TKey) => map.get(mapKey(key)),
    has: (key: TKey) => map.has(mapKey(key)),
    set: (key: TKey, value: TValue) => void map.set(mapKey(key), value),
    delete: (key: TKey) => map.delete(mapKey(key)),
    clear: () => map.clear(),
  };
}
