import { expect, test, vi } from 'vitest';
import { toHexColor } from '#core/native/native-background-store.ts';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { NativeWebViewService } from './native-web-view-service.ts';

test.each([
  ['rgb(34, 34, 34)', '#222222'],
  ['rgb(5, 10, 255)', '#050aff'],
  ['rgba(0, 0, 0, 0.5)', '#000000'],
  ['#72717f', '#72717f'],
])('the status bar shows %s as %s', (color, hex) => {
  expect(toHexColor(color)).toBe(hex);
});

const storage = (value?: boolean) => ({ getEntry: () => ({ get: () => value }) }) as unknown as LocalStorage;

test('native views are hidden while the page shows something above them', () => {
  let container = '';
  const phone = new SimulatedPhone('ios', name => {
    if (/Container$/.test(name)) container = name;
  });
  const service = new NativeWebViewService(phone.shell, storage());
  service.updateBackgroundState('active');
  service.updateAppDrawerState('visible');
  expect(container).toBe('webviews.showContainer');
  service.updateOverlayState('visible');
  expect(container).toBe('webviews.hideContainer');
});

test.each([
  ['android', undefined, false],
  ['ios', undefined, true],
  ['ios', false, false],
] as const)('native views on %s with the setting %s are enabled: %s', (platform, value, isEnabled) => {
  expect(new NativeWebViewService(new SimulatedPhone(platform).shell, storage(value)).isEnabled).toBe(isEnabled);
});

test('a pressed card is removed once, even if its time is over as well', async () => {
  vi.useFakeTimers();
  const phone = new SimulatedPhone('ios');
  const service = new NativeWebViewService(phone.shell, storage());
  const [onPress, onHidden] = [vi.fn(), vi.fn()];
  await service.renderNotification({ title: 'Hallo', onPress, onHidden });
  phone.emit('notificationCards.onClicked', 'simulated-card');
  vi.advanceTimersByTime(10_000);
  expect([onPress, onHidden].map(handler => handler.mock.calls.length)).toEqual([1, 1]);
  vi.useRealTimers();
});

test('if an app closes while its native view is being created, the view is closed as well', async () => {
  const calls: string[] = [];
  const phone = new SimulatedPhone('ios', name => calls.push(name));
  const service = new NativeWebViewService(phone.shell, storage());
  const app = { appId: 'poker', getSize: () => ({ width: 300, height: 200 }) };
  const rendering = service.render('https://apps.test/poker', app, 1, 'active');
  service.destroy(app);
  await rendering;
  expect(calls).toEqual(['webviews.render', 'webviews.destroy']);
});

test('an app that changes its size while it starts keeps the new scale', async () => {
  vi.useFakeTimers();
  const layouts: unknown[] = [];
  const phone = new SimulatedPhone('ios', (name, args) => {
    if (name === 'webviews.updateLayout') layouts.push(args[1]);
  });
  const service = new NativeWebViewService(phone.shell, storage());
  let size = { width: 800, height: 600 };
  await service.render('https://apps.test/poker', { appId: 'poker', getSize: () => size }, 0.5, 'active');
  size = { width: 400, height: 300 };
  service.updateSize({ appId: 'poker', displayWidth: 400, displayHeight: 300 }, 1);
  await vi.advanceTimersByTimeAsync(500);
  expect(layouts).toEqual([
    { scale: 0.5, width: 800, height: 600 },
    { scale: 1, width: 400, height: 300 },
    { scale: 1, width: 400, height: 300 },
  ]);
  vi.useRealTimers();
});
