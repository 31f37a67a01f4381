import type { NativeShell } from '#core/native/native-shell.ts';

/** Minimum height of a window, in px, in which the keyboard leaves enough room for a login form. */
const TALL_WINDOW = 700;

/** Lets the keyboard cover the lower part of the page in a tall window, instead of making the page smaller. */
export function disableNativeResizeForTallWindow({ keyboard, webviewResize }: NativeShell): void {
  if (innerHeight < TALL_WINDOW) return;
  keyboard.setResizeMode('none').catch(() => {});
  webviewResize.disable();
}

export function enableNativeResize({ keyboard, webviewResize }: NativeShell): void {
  keyboard.setResizeMode('native').catch(() => {});
  webviewResize.enable();
}
