import type { LocalStorage } from './local-storage.ts';
import { jsonSerializer, type Serializer } from './serializers.ts';

interface KeyPlacement<TValue> {
  readonly name: string;
  readonly version?: number;
  /** Stores the value in a cookie of this domain instead of in local storage. */
  readonly scope?: { readonly cookieDomain: string };
  /** The lifetime of the cookie. */
  readonly cookieExpires?: 'withSession' | { readonly inDays: number };
  readonly getNamespace?: () => string | undefined;
  /** Returns the value stored under an older key, if there is one. */
  readonly tryMigrateFromOld?: (storage: LocalStorage) => { readonly value: TValue } | undefined;
}

interface StorageKeyOptions<TValue> extends KeyPlacement<TValue> {
  readonly serializer: Serializer<TValue>;
}

/** Describes a value that is stored on the device. */
export class StorageKey<TValue> {
  readonly serializer: Serializer<TValue>;
  readonly cookieDomain: string | undefined;
  readonly cookieDays: number | undefined;
  readonly tryMigrateFromOld: (storage: LocalStorage) => { readonly value: TValue } | undefined;

  private readonly versionedName: string;
  private readonly getNamespace: () => string | undefined;

  constructor(options: StorageKeyOptions<TValue>) {
    const { name, version = 1, cookieExpires = 'withSession' } = options;
    if (version < 1) throw new Error('Invalid version');
    this.versionedName = version === 1 ? name : `${name}_v${version}`;
    this.serializer = options.serializer;
    this.cookieDomain = options.scope?.cookieDomain;
    this.cookieDays = cookieExpires === 'withSession' ? undefined : cookieExpires.inDays;
    this.getNamespace = options.getNamespace ?? (() => undefined);
    this.tryMigrateFromOld = options.tryMigrateFromOld ?? (() => undefined);
  }

  static withJsonSerializer<TValue>(options: KeyPlacement<TValue> & { defaultValue: TValue }): StorageKey<TValue>;
  static withJsonSerializer<TValue>(options: KeyPlacement<TValue | undefined>): StorageKey<TValue | undefined>;
  static withJsonSerializer<TValue>(options: KeyPlacement<TValue> & { defaultValue?: TValue }) {
    return new StorageKey({ ...options, serializer: jsonSerializer(options.defaultValue as TValue) });
  }

  /** Computed on every access, because the namespace may change. */
  get id(): string {
    const namespace = this.namespace;
    return namespace ? this.getIdForNamespace(namespace) : this.versionedName;
  }

  get namespace(): string | undefined {
    return this.getNamespace();
  }

  getIdForNamespace(namespace: string): string {
    return `${namespace}__${this.versionedName}`;
  }
}
