/*
 * Tests how a login is handed to the client and how the last member is remembered, without a real
 * browser. Each test first calls openPage, which replaces the globals, and then chooses a handler,
 * since that choice depends on the simulated window and address. The results are read from the
 * cookie jar, the storage and the spies.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { chooseLoginHandler } from './login-handler.ts';

/** Simulates the parts of a browser that the hand-over needs, with a cookie jar. */
function openPage(address: string, { inFrame = false, stored = {} as Record<string, string> } = {}) {
  // Keeps the raw cookie strings with their attributes, which can't be seen in the jar or read
  // back from `document.cookie`.
  const written: string[] = [];
  const jar = new Map<string, string>();
  // A URL already has the parts of a location that are read, such as protocol and search. Only
  // `replace` is added, as a spy, so nothing navigates.
  const location = Object.assign(new URL(address), { replace: vi.fn() });
  const top = { postMessage: vi.fn() };
  const storage = new Map(Object.entries(stored));
  vi.stubGlobal('location', location);
  // Outside a frame, the window is its own `top`, as in browsers. In both cases, messages to `top`
  // reach the same spy.
  vi.stubGlobal('window', inFrame ? { top } : Object.assign(top, { top }));
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => storage.get(key) ?? null,
    removeItem: (key: string) => storage.delete(key),
  });
  vi.stubGlobal('document', {
    get cookie() {
      return [...jar].map(entry => entry.join('=')).join('; ');
    },
    // As in browsers, an assignment changes one cookie and leaves the others alone, and a past
    // expiry deletes it.
    set cookie(cookie: string) {
      written.push(cookie);
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(cookie) ?? [];
      // Cookies need an expiry here: without one, the date is NaN, the comparison below is false,
      // and the cookie is deleted.
      const expires = Date.parse(/expires=([^;]+)/.exec(cookie)?.[1] ?? '');
      if (expires > Date.now()) jar.set(name, value);
      else jar.delete(name);
    },
  });
  return { written, jar, location, top, storage };
}

beforeEach(() => {
  // A fixed clock makes the expiry predictable: 365 days later is 5 March 2027, at the same time
  // of day.
  vi.useFakeTimers({ now: Date.parse('2026-03-05T12:00:00Z') });
  // Vitest runs the returned function after each test, so no fake global leaks into the next one.
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

describe('in a tab of its own', () => {
  // Local addresses get no domain attribute, and plain http gets no `secure`.
  it.each([
    [
      'https://app.murvels.test/login',
      'path=/; domain=.app.murvels.test; expires=Fri, 05 Mar 2027 12:00:00 GMT; samesite=lax; secure',
    ],
    ['http://localhost:8806/login', 'path=/; expires=Fri, 05 Mar 2027 12:00:00 GMT; samesite=lax'],
    ['http://127.0.0.1:8806/login', 'path=/; expires=Fri, 05 Mar 2027 12:00:00 GMT; samesite=lax'],
  ])('stores the token in cookies and opens the client, at %s', (address, attributes) => {
    const { written, location, top } = openPage(address);
    chooseLoginHandler().handleJwtToken('a.b-c_d', 'Anna', 'geheim');
    expect(written).toEqual([`de__mvJwt=a.b-c_d; ${attributes}`, `mvJwt=a.b-c_d; ${attributes}`]);
    expect(location.replace).toHaveBeenCalledOnce();
    expect(top.postMessage).not.toHaveBeenCalled();
  });
});

// Either sign is enough to count as embedded: a real frame, or the parameter in the address of a
// window that is its own top.
describe.each([
  ['in the frame', 'https://app.murvels.test/login', true],
  ['marked as embedded', 'https://app.murvels.test/login?x=1&embedded=true', false],
])('%s', (_, address, inFrame) => {
  it.each([
    ['after the form', ['Anna', 'geheim']],
    ['after one press', []],
  ])('only sends a message to the client, %s', (_, [username, password]) => {
    const { written, location, top } = openPage(address, { inFrame });
    chooseLoginHandler().handleJwtToken('token', username, password);
    // toEqual ignores undefined properties, so the unset `isNewMember` doesn't matter, nor do the
    // missing name and password after one press. The second argument limits the message to the
    // page's own origin.
    expect(top.postMessage.mock.calls).toEqual([
      [{ type: 'login', token: 'token', username, password }, 'https://app.murvels.test'],
    ]);
    expect(written).toEqual([]);
    expect(location.replace).not.toHaveBeenCalled();
  });
});

describe('the remembered member', () => {
  const stored = { lastLoggedInNick: 'Anna', lastUsedDeviceToken: 'storage' };

  it('is read from a single source, and removed from all of them', () => {
    const { jar, storage } = openPage('https://app.murvels.test/login', { inFrame: true, stored });
    const handler = chooseLoginHandler();
    jar.set('de__lastUsedDeviceToken', 'cookie');
    // The cookies hold a token but no nickname, so both values come from the storage. Mixing them
    // could pair one member's name with another's token.
    expect(handler.getInitialState()).toEqual(stored);
    jar.set('de__lastLoggedInNick', 'J%C3%B6rg');
    expect(handler.getInitialState()).toEqual({ lastLoggedInNick: 'Jörg', lastUsedDeviceToken: 'cookie' });
    handler.clearState();
    expect([...jar, ...storage]).toEqual([]);
  });

  it('is unknown if the cookie can’t be read', () => {
    const { jar } = openPage('https://app.murvels.test/login');
    // %F6 is "ö" in Latin-1 but not valid UTF-8, so decoding throws and the cookie counts as
    // missing.
    jar.set('de__lastLoggedInNick', 'J%F6rg');
    expect(chooseLoginHandler().getInitialState().lastLoggedInNick).toBeUndefined();
  });
});
