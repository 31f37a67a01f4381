import { EventEmitter } from '../foundation/event-emitter.ts';
import type { KeyboardFrame, NativeShell } from './native-shell.ts';
import { isCoarsePointer } from './pointer.ts';
import { isTextInput } from './text-input.ts';

/** Minimum height of a keyboard, in px. Larger than a browser's address bar, which also changes the visible height. */
const SMALLEST_KEYBOARD = 120;

const isTyping = () => isTextInput(document.activeElement);

/**
 * Detects a phone's keyboard in the browser, which sends no events for it, by the height of the visible area. Some
 * browsers also make the page smaller, others only cover it.
 */
export function createBrowserKeyboard(): NativeShell['keyboard'] {
  const onWillShow = new EventEmitter<[KeyboardFrame]>();
  const onDidShow = new EventEmitter<[KeyboardFrame]>();
  const onWillHide = new EventEmitter();
  const onDidHide = new EventEmitter();

  const viewport = globalThis.visualViewport;
  if (viewport && isCoarsePointer()) {
    // Corrected by the zoom factor, because a zoomed page also has a smaller visible area.
    const visibleHeight = () => Math.round(viewport.height * viewport.scale);
    let shownHeight = 0;
    let width = innerWidth;
    let heightAtRest = visibleHeight();

    viewport.addEventListener('resize', () => {
      const height = visibleHeight();
      const isTurned = innerWidth !== width;
      width = innerWidth;
      heightAtRest = isTurned ? height : Math.max(heightAtRest, height);

      const missing = heightAtRest - height;
      const keyboardHeight = missing >= SMALLEST_KEYBOARD && isTyping() ? missing : 0;
      if (keyboardHeight === shownHeight) return;
      shownHeight = keyboardHeight;

      if (keyboardHeight > 0) {
        const frame = { height: keyboardHeight, hasPageShrunk: innerHeight - height < SMALLEST_KEYBOARD };
        onWillShow.emit(frame);
        onDidShow.emit(frame);
      } else {
        onWillHide.emit();
        onDidHide.emit();
      }
    });
  }

  const done = () => Promise.resolve();
  return {
    show: done,
    hide: done,
    setResizeMode: done,
    setAccessoryBarVisible: done,
    setAppearance: done,
    onWillShow,
    onDidShow,
    onWillHide,
    onDidHide,
  };
}
