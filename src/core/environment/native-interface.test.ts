/*
 * Drives `NativeInterface` through a simulated phone, whose events stand for the back button and
 * focus changes and whose log shows the calls that reach the shell. The locale is tested with a
 * replaced global `navigator`, which is restored after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SimulatedPhone } from '../native/simulated-phone.ts';
import { AppHistory } from './app-history.ts';
import { NativeInterface } from './native-interface.ts';

afterEach(() => void vi.unstubAllGlobals());

test('the back button calls the handlers in order and leaves the app if none of them handles it', () => {
  const log: string[] = [];
  const phone = new SimulatedPhone('android', name => log.push(name));
  const native = new NativeInterface(phone.shell, new AppHistory());
  const handler = (name: string, takesIt: boolean) => () => {
    log.push(name);
    return takesIt;
  };
  const press = () => {
    // Empties the shared array instead of creating one, so a result must be checked before the
    // next press.
    log.length = 0;
    phone.emit('app.onBackButton');
    return log;
  };

  expect(press()).toEqual(['app.minimize']);
  native.addBackHandler(handler('history', true));
  native.addBackHandler(handler('never asked', true));
  const dialog = native.prependBackHandler(handler('dialog', false));
  expect(press()).toEqual(['dialog', 'history']);
  dialog.dispose();
  // A second disposal finds no handler and must leave the others in place.
  dialog.dispose();
  expect(press()).toEqual(['history']);
});

test('the focus follows the native app', async () => {
  const phone = new SimulatedPhone('ios');
  // Has to come first, because the constructor already asks for the focus. Until the answer
  // arrives, `hasFocus` is true.
  phone.answer('app.isActive', false);
  const native = new NativeInterface(phone.shell, new AppHistory());
  expect(native.hasFocus).toBe(true);
  await phone.shell.app.isActive();
  expect(native.hasFocus).toBe(false);
  phone.emit('app.onActiveChange', true);
  expect(native.hasFocus).toBe(true);
});

// "Latn" has four letters and can't be a region, so only "de" remains. "C" is too short for a
// language and leads to the default.
test.each([
  ['de-AT', 'de-AT'],
  ['de-DE-u-fw-mon-mu-celsius', 'de-DE'],
  ['de-Latn-DE', 'de'],
  ['', 'en-US'],
  ['C', 'en-US'],
])('a browser that speaks %j gets the locale %s', (language, expected) => {
  vi.stubGlobal('navigator', { language });
  const native = new NativeInterface(new SimulatedPhone('web').shell, new AppHistory());
  expect(native.defaultLocale.localeCode).toBe(expected);
});
