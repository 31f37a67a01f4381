/*
 * Tests keys, serializers, entries and both kinds of storage together, against simulated browser
 * objects. Cookies live in a jar and local storage in a map, so a test can place values as another
 * page would and then inspect what is left. Every test gets new ones, together with a new
 * `LocalStorage`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LocalStorage } from './local-storage.ts';
import { booleanSerializer, identitySerializer, jsonSerializer } from './serializers.ts';
import { StorageKey } from './storage-key.ts';

/** Simulates a browser's cookies. A cookie is only removed if its own domain is given. */
class CookieJar {
  /**
   * The map's key joins domain and name, as in ".example.org de__nick", so one name can exist once
   * per domain.
   */
  readonly cookies = new Map<string, string>();

  /**
   * Like a browser, it tells only names and values. A reader can't see which domain a cookie
   * belongs to.
   */
  get cookie() {
    return [...this.cookies].map(([place, value]) => `${place.split(' ')[1]}=${value}`).join('; ');
  }

  set cookie(text: string) {
    const [pair = '', ...attributes] = text.split('; ');
    const [name, value = ''] = pair.split('=');
    // A cookie without a domain attribute is filed under "host".
    const domain = attributes.find(attribute => attribute.startsWith('domain='))?.slice(7) ?? 'host';
    if (attributes.includes('max-age=0')) this.cookies.delete(`${domain} ${name}`);
    else this.cookies.set(`${domain} ${name}`, value);
  }
}

let jar: CookieJar;
let items: Map<string, string>;
let storage: LocalStorage;

beforeEach(() => {
  jar = new CookieJar();
  items = new Map();
  // Entries remember that they have migrated, so a shared instance would carry that over to the
  // next test.
  storage = new LocalStorage();
  vi.stubGlobal('document', jar);
  // Removing a cookie derives one of the domains to clear from this location.
  vi.stubGlobal('location', { origin: 'https://chat.example.org', hostname: 'chat.example.org' });
  vi.stubGlobal('localStorage', {
    getItem: (id: string) => items.get(id) ?? null,
    setItem: (id: string, text: string) => items.set(id, text),
    removeItem: (id: string) => items.delete(id),
  });
});

afterEach(() => {
  vi.unstubAllGlobals();
});

test('a login passed on in a cookie is read, moved to local storage, and removed at the logout', () => {
  const token = storage.getEntry(new StorageKey({ name: 'mvJwt', serializer: identitySerializer }));
  jar.cookie = 'mvJwt=from%20landing; path=/; domain=.chat.example.org';
  expect(token.get()).toBe('from landing');

  token.set('renewed');
  expect(items.get('mvJwt')).toBe('renewed');
  // The key has no cookie domain of its own, so this cookie is only found through the domain
  // derived from the location.
  expect(jar.cookies.size).toBe(0);

  jar.cookie = 'mvJwt=again; path=/; domain=.chat.example.org';
  // Now two cookies share the name, one for the domain and one for the host. If either were left,
  // `isSet` would be true.
  jar.cookie = 'mvJwt=again; path=/';
  token.reset();
  expect(token.isSet).toBe(false);
});

test.each([
  ['JSON', jsonSerializer<unknown>([]), { a: [1] }, '{"a":[1]}', { a: [1] }],
  ['JSON', jsonSerializer<unknown>([]), '123', '123', 123],
  ['JSON', jsonSerializer<unknown>([]), 'dark', 'dark', 'dark'],
  ['JSON', jsonSerializer<unknown>([]), undefined, undefined, []],
  ['boolean', booleanSerializer, true, '1', true],
  ['boolean', booleanSerializer, false, undefined, undefined],
])('%s entry: %j', (_name, serializer, value, stored, readBack) => {
  const entry = storage.getEntry(new StorageKey<unknown>({ name: 'entry', serializer }));
  // Fills the entry first, so that the cases that store nothing prove that an existing value is
  // removed.
  entry.set('something else');
  entry.set(value);
  expect(items.get('entry')).toBe(stored);
  expect(entry.getAndReset()).toEqual(readBack);
  expect(items.size).toBe(0);
});

// The first read finds no "tips_v2", so the migration takes "seen" out of "tips" and stores it
// under the new id.
test('a newer key takes over the value of an older one once', () => {
  const old = new StorageKey({ name: 'tips', serializer: identitySerializer });
  const tryMigrateFromOld = vi.fn((from: LocalStorage) => ({ value: from.getEntry(old).getAndReset() }));
  const key = new StorageKey({ name: 'tips', version: 2, serializer: identitySerializer, tryMigrateFromOld });
  items.set('tips', 'seen');

  expect(storage.getEntry(key).get()).toBe('seen');
  expect([...items]).toEqual([['tips_v2', 'seen']]);
  storage.getEntry(key).reset();
  // Still empty, because the entry doesn't ask for an old value a second time.
  expect(storage.getEntry(key).get()).toBeUndefined();
  expect(tryMigrateFromOld).toHaveBeenCalledTimes(1);
  expect(() => new StorageKey({ name: 'tips', version: 0, serializer: identitySerializer })).toThrow('Invalid version');
});

test('a cookie for several servers replaces those of the other servers', () => {
  const key = new StorageKey({
    name: 'nick',
    serializer: identitySerializer,
    scope: { cookieDomain: '.example.org' },
    getNamespace: () => 'de',
  });
  // Belongs to the namespace "test", while the key uses "de". Requesting the entry already removes
  // it.
  jar.cookie = 'test__nick=Bert; domain=.example.org';
  // A value in the wrong place: writing the cookie also deletes the item of the same id from local
  // storage.
  items.set('de__nick', 'older');
  storage.getEntry(key).set('Anna');
  expect([...jar.cookies]).toEqual([['.example.org de__nick', 'Anna']]);
  expect(items.size).toBe(0);
});
