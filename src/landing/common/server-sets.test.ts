import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => {
  vi.stubEnv('VITE_DE_WEB', 'https://www.murvels.test');
  vi.stubEnv('VITE_TEST_WEB', 'https://testing.murvels.test');
  vi.resetModules();
  return () => {
    vi.unstubAllEnvs();
    vi.unstubAllGlobals();
  };
});

it.each([
  ['https://www.murvels.test/?endpoint=Test', 'Test', 'de'],
  ['https://app.murvels.test/?endpoint=Test', 'DE', 'test'],
  ['https://app.murvels.test/?endpoint=test', 'Test', 'de'],
  ['https://app.murvels.test/?endpoint=', 'Test', 'test'],
  ['https://app.murvels.test/', 'Local', 'de'],
  ['https://app.murvels.test/', null, 'de'],
  ['https://testing.murvels.test/', null, 'test'],
  ['https://testing.murvels.test/', 'DE', 'de'],
])('%s with the endpoint %s works against "%s"', async (address, currentEndpoint, id) => {
  vi.stubGlobal('location', new URL(address));
  vi.stubGlobal('localStorage', { getItem: () => currentEndpoint });
  const { selectServerSet } = await import('./server-sets.ts');
  expect(selectServerSet().id).toBe(id);
});

it('works against the main service when the browser refuses its storage', async () => {
  vi.stubGlobal('location', new URL('https://testing.murvels.test/'));
  const { selectServerSet } = await import('./server-sets.ts');
  expect(selectServerSet().id).toBe('de');
});
