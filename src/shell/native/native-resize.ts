import type { NativeShell } from '#core/native/native-shell.ts';

/** From this height on a login form stays readable above the keyboard. */
const TALL_WINDOW = 700;

/** In a tall window the keyboard may cover the lower end of the page. */
export function disableNativeResizeForTallWindow({ keyboard, webviewResize }: NativeShell): void {
  if (innerHeight < TALL_WINDOW) return;
  keyboard.setResizeMode('none').catch(() => {});
  webviewResize.disable();
}

export function enableNativeResize({ keyboard, webviewResize }: NativeShell): void {
  keyboard.setResizeMode('native').catch(() => {});
  webviewResize.enable();
}
