import { beforeEach, expect, test, vi } from 'vitest';
import type { Environment } from '#core/environment/environment.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { LocalStorage } from '#core/storage/local-storage.ts';
import { AllowedServerAccessStore } from './allowed-server-access-store.ts';
import { CurrentEndpointStore } from './current-endpoint-store.ts';
import { EndpointProvider } from './endpoint-provider.ts';
import { endpoints } from './endpoint-table.ts';

const environment = {
  nativeInterface: { getActiveServer: () => 'DE', getAllowedServers: () => ['DE'], setServer: () => {} },
} as unknown as Environment;

let items: Map<string, string>;
beforeEach(() => {
  items = new Map();
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('localStorage', {
    getItem: (id: string) => items.get(id) ?? null,
    setItem: (id: string, text: string) => items.set(id, text),
    removeItem: (id: string) => items.delete(id),
  });
});

function startOn(platform: NativeShell['platform']) {
  const shell = { platform } as NativeShell;
  const storage = new LocalStorage();
  const access = new AllowedServerAccessStore(shell, storage);
  const provider = new EndpointProvider(environment, access);
  return { access, provider, store: new CurrentEndpointStore(provider, environment, shell, storage) };
}

test.each([
  { platform: 'android', allowed: '["Test"]', startsOn: 'Test' },
  { platform: 'android', allowed: '[]', startsOn: 'DE' },
  { platform: 'web', allowed: '["Test"]', startsOn: 'DE' },
] as const)(
  '$platform with $allowed unlocked and Test used last starts on $startsOn',
  ({ platform, allowed, startsOn }) => {
    items.set('allowedServer', allowed).set('LastEndpoint', 'Test');
    expect(startOn(platform).store.currentEndpoint.id).toBe(startsOn);
  },
);

test('adds an unlocked server only once', () => {
  const { access, provider } = startOn('ios');
  access.addAllowedServer('Dev');
  access.addAllowedServer('Dev');
  expect(provider.getKnownEndpointIds()).toEqual(['DE', 'Dev']);
  expect(items.get('allowedServer')).toBe('["Dev"]');
});

test.each([
  ['192.168.0.7', 'http://192.168.0.7:8806/graphql', 'ws://192.168.0.7:8806/subscriptions'],
  ['anna.example.org', 'https://anna.example.org/graphql', 'wss://anna.example.org/subscriptions'],
  ['1.2.3', 'https://1.2.3/graphql', 'wss://1.2.3/subscriptions'],
])("a developer's server at %s", (domain, graphQl, graphQlSubscription) => {
  const { store } = startOn('ios');
  store.setLocalOverrideDomain(domain);
  store.setEndpoint(endpoints.DE);
  expect(store.currentEndpoint).toBe(endpoints.DE);
  store.setEndpoint(endpoints.Local);
  expect(store.currentEndpoint.urls).toMatchObject({ graphQl, graphQlSubscription });
});
