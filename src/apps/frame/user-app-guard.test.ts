import { expect, onTestFinished, test, vi } from 'vitest';
import type { AppInstance } from '../bridge/app-instance.ts';
import { UserAppGuard } from './user-app-guard.ts';

test('an app that has taken the focus stays hidden when the member leaves the window', () => {
  const body = { matches: () => false };
  const page = { activeElement: body as object, body, elementFromPoint: () => null };
  class Frame {
    readonly style = { display: '' };
    readonly getBoundingClientRect = () => ({ left: 0, top: 0, width: 0, height: 0 });
    blur() {
      page.activeElement = body;
    }
  }
  const globals = { window: Object.assign(new EventTarget(), { focus() {} }), document: page, navigator: {} };
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
  vi.stubGlobal('HTMLElement', Frame);
  vi.stubGlobal('HTMLIFrameElement', Frame);
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  const leaveWindow = () => {
    window.dispatchEvent(new Event('blur'));
    vi.advanceTimersByTime(1);
  };

  const frame = new Frame();
  const onTheft = vi.fn();
  new UserAppGuard().watch(frame as unknown as HTMLIFrameElement, { app: {} as AppInstance, onTheft });
  page.activeElement = frame;
  leaveWindow();
  expect(onTheft).toHaveBeenCalledOnce();
  leaveWindow();
  expect(frame.style.display).toBe('none');
});
