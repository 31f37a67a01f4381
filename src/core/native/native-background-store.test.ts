/*
 * Checks with a simulated Android phone and fake timers that the store repeats the status bar
 * colour once, after its delay.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ScreenService } from '../screen/screen-service.ts';
import { NativeBackgroundStore } from './native-background-store.ts';
import { SimulatedPhone } from './simulated-phone.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a status bar that missed the first colour gets the latest one', () => {
  vi.useFakeTimers();
  // Without the two page elements, only the calls to the status bar have an effect.
  vi.stubGlobal('document', { getElementById: () => null });
  const colors: unknown[] = [];
  const { shell } = new SimulatedPhone('android', (name, [color]) => {
    if (name === 'statusBar.setBackgroundColor') colors.push(color);
  });
  const store = new NativeBackgroundStore(new ScreenService(shell), shell);
  store.setTopBackground('rgb(34, 34, 34)', 'dark');
  store.setTopBackground('#ffffff', 'light');
  vi.advanceTimersByTime(500);
  // Two calls send two colours. The repeat was scheduled by the first call, but sends the second
  // colour, even though it hasn't changed since.
  expect(colors).toEqual(['#222222', '#ffffff', '#ffffff']);
});
