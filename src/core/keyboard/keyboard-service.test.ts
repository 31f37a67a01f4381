/*
 * Drives the keyboard service with events from a simulated phone and checks which height it
 * reports as covered, stored or left for the smiley box. Storage is a plain map that tests can
 * fill beforehand or read afterwards. Timers are faked, so the service's delays pass only when a
 * test advances them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SimulatedPhone } from '#core/native/simulated-phone.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageKey } from '#core/storage/storage-key.ts';
import { KeyboardService } from './keyboard-service.ts';

const stored = new Map<string, unknown>();
const storage = {
  getEntry: ({ id }: StorageKey<unknown>) => ({
    get: () => stored.get(id),
    set: (value: unknown) => stored.set(id, value),
  }),
} as unknown as LocalStorage;

// The map outlives a single test, so a height left in it would replace the default of 248 in the
// next one. With no active element, releasing the focus takes the path that closes everything.
beforeEach(() => {
  stored.clear();
  vi.useFakeTimers();
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  vi.stubGlobal('document', { activeElement: null });
  vi.stubGlobal('HTMLElement', class {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// Both undefined and "high" are parsed to NaN, which falls back to 248.
test.each([
  ['nothing', undefined, 248],
  ['a height', 300, 300],
  ['nonsense', 'high', 248],
])('the initial height of the keyboard with %s stored on the device', (_what, value, height) => {
  stored.set('keyboardHeight', value);
  expect(new KeyboardService(new SimulatedPhone('android').shell, storage).keyboardHeight).toBe(height);
});

test('the keyboard covers the page unless the page has become smaller, and its height is remembered', () => {
  const phone = new SimulatedPhone('android');
  const keyboard = new KeyboardService(phone.shell, storage);
  // 300 differs from the initial 248, so the service writes it to storage. An unchanged height
  // wouldn't be written.
  phone.emit('keyboard.onWillShow', { height: 300, hasPageShrunk: false });
  expect([keyboard.coveredHeight, stored.get('keyboardHeight')]).toEqual([300, 300]);
  phone.emit('keyboard.onWillHide');
  expect([keyboard.coveredHeight, keyboard.keyboardHeight]).toEqual([0, 300]);
  phone.emit('keyboard.onWillShow', { height: 300, hasPageShrunk: true });
  expect([keyboard.coveredHeight, keyboard.smileyOrKeyboardVisible]).toEqual([0, true]);
});

test('the height of the keyboard is stored separately for portrait and landscape', () => {
  const phone = new SimulatedPhone('android');
  const keyboard = new KeyboardService(phone.shell, storage);
  phone.emit('keyboard.onWillShow', { height: 300 });
  // Changing the orientation switches the storage entry and reads the height again, so the 200
  // that follows doesn't overwrite the 300 for portrait. Both landscape types share one entry.
  phone.emit('screenOrientation.onChange', 'landscape-primary');
  phone.emit('keyboard.onWillShow', { height: 200 });
  phone.emit('screenOrientation.onChange', 'portrait-primary');
  expect(keyboard.keyboardHeight).toBe(300);
  phone.emit('screenOrientation.onChange', 'landscape-secondary');
  expect(keyboard.keyboardHeight).toBe(200);
});

test('the smiley box covers at most half of the page, even while the keyboard has made the page smaller', () => {
  // Set before the service is created, because the constructor reads the window height. Half of
  // 390 is 195, which is less than the default keyboard height of 248.
  vi.stubGlobal('innerHeight', 390);
  const phone = new SimulatedPhone('android');
  const keyboard = new KeyboardService(phone.shell, storage);
  keyboard.showSmileyBoxToggle();
  expect([keyboard.smileyBoxHeight, keyboard.coveredHeight]).toEqual([195, 195]);

  // The shrunk page has lost 300 px to the keyboard, so these are added back: (544 + 300) / 2 =
  // 422, and the keyboard's 300 is the smaller value. Without them, the limit would be 272.
  vi.stubGlobal('innerHeight', 544);
  const upright = new KeyboardService(phone.shell, storage);
  phone.emit('keyboard.onWillShow', { height: 300, hasPageShrunk: true });
  expect(upright.smileyBoxHeight).toBe(300);
});

test('the smiley box and the keyboard replace each other', () => {
  const phone = new SimulatedPhone('android');
  const keyboard = new KeyboardService(phone.shell, storage);
  const input = { setInputMode: vi.fn(), focus: vi.fn() };
  keyboard.setFocusable(input);

  expect(keyboard.showSmileyBoxToggle()).toBe(true);
  // The phone reports the closed keyboard only after the toggle. This event must not close the
  // smiley box as well.
  phone.emit('keyboard.onDidHide');
  expect(input.setInputMode).toHaveBeenLastCalledWith('none');
  expect([keyboard.smileyOrKeyboardVisible, keyboard.smileyBoxRecentlyToggled]).toEqual([true, true]);

  // No keyboard event follows here. The service marks the keyboard as visible in advance so that
  // the page doesn't jump.
  keyboard.showSmileyBoxToggle();
  expect([keyboard.showSmileyBox, keyboard.isKeyboardVisible]).toEqual([false, true]);
  vi.advanceTimersByTime(200);
  expect(keyboard.smileyBoxRecentlyToggled).toBe(false);
});

test('the space for the keyboard is only kept if one opens after the smiley box', () => {
  const phone = new SimulatedPhone('android');
  const keyboard = new KeyboardService(phone.shell, storage);
  const replaceSmileyBox = () => {
    keyboard.showSmileyBoxToggle();
    keyboard.showSmileyBoxToggle();
  };
  replaceSmileyBox();
  expect(keyboard.coveredHeight).toBe(248);
  // After 1000 ms without a shown event, the reserved 248 px are given back. In the second round
  // the event arrives in time, so the space stays and takes the reported height of 300.
  vi.advanceTimersByTime(1000);
  expect(keyboard.coveredHeight).toBe(0);

  replaceSmileyBox();
  phone.emit('keyboard.onDidShow', { height: 300, hasPageShrunk: false });
  vi.advanceTimersByTime(1000);
  expect(keyboard.coveredHeight).toBe(300);
});

test('with a mouse, no keyboard opens after the smiley box', () => {
  // A fine pointer on the web platform means that no on-screen keyboard is expected, so closing
  // the smiley box reserves no space.
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  const keyboard = new KeyboardService(new SimulatedPhone('web').shell, storage);
  keyboard.showSmileyBoxToggle();
  keyboard.showSmileyBoxToggle();
  expect(keyboard.coveredHeight).toBe(0);
});

test('the smiley box stays open if another input gets the focus, and closes otherwise', () => {
  const keyboard = new KeyboardService(new SimulatedPhone('android').shell, storage);
  const input = { setInputMode: vi.fn(), focus: vi.fn() };
  keyboard.setFocusable(input);
  keyboard.showSmileyBoxToggle();

  keyboard.removeFocusable();
  // Half of the 100 ms release delay. The new focus cancels the pending release, so the smiley box
  // is still open 150 ms after the focus was removed.
  vi.advanceTimersByTime(50);
  keyboard.setFocusable(input);
  vi.advanceTimersByTime(100);
  expect(keyboard.showSmileyBox).toBe(true);

  keyboard.removeFocusable();
  vi.advanceTimersByTime(100);
  expect(keyboard.showSmileyBox).toBe(false);
});

test("members can type in a plain field after they have used the chat's input", () => {
  const calls: string[] = [];
  const keyboard = new KeyboardService(new SimulatedPhone('android', name => calls.push(name)).shell, storage);
  keyboard.setFocusable({ setInputMode: vi.fn(), focus: vi.fn() });
  // The active element matches any selector and therefore counts as needing the keyboard. The
  // release then only closes the smiley box instead of hiding the keyboard under the member's
  // fingers.
  vi.stubGlobal('document', { activeElement: { matches: () => true } });
  keyboard.removeFocusable();
  vi.advanceTimersByTime(100);
  expect(calls).not.toContain('keyboard.hide');
});
