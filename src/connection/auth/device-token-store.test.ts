import { expect, test, vi } from 'vitest';
import type { Environment } from '#core/environment/environment.ts';
import { LocalStorage } from '#core/storage/local-storage.ts';
import type { CurrentEndpointStore } from '../endpoints/current-endpoint-store.ts';
import { DeviceTokenStore } from './device-token-store.ts';

test('a logout only removes its own login, not that of another window', () => {
  const items = new Map<string, string>();
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('localStorage', {
    getItem: (id: string) => items.get(id) ?? null,
    setItem: (id: string, text: string) => items.set(id, text),
    removeItem: (id: string) => items.delete(id),
  });
  const openWindow = () => new DeviceTokenStore({} as CurrentEndpointStore, new LocalStorage(), {} as Environment);
  const [first, second] = [openWindow(), openWindow()];
  first.setDeviceToken('Anna’s');
  second.setDeviceToken('Ben’s');
  first.clearDeviceToken('Anna’s');
  expect(items.get('mvJwt')).toBe('Ben’s');
  second.clearDeviceToken('Ben’s');
  expect(items.size).toBe(0);
  vi.unstubAllGlobals();
});
