import { EventEmitter } from '../foundation/event-emitter.ts';
import type { KeyboardFrame, NativeShell } from './native-shell.ts';
import { isCoarsePointer } from './pointer.ts';
import { isTextInput } from './text-input.ts';

/** More than a collapsing address bar takes, less than any keyboard. */
const SMALLEST_KEYBOARD = 120;

const isTyping = () => isTextInput(document.activeElement);

/**
 * A phone's browser doesn't tell about its keyboard, but the visible part of the page shrinks by it.
 * Some browsers shrink the page itself as well, others only lay the keyboard over it.
 */
export function createBrowserKeyboard(): NativeShell['keyboard'] {
  const onWillShow = new EventEmitter<[KeyboardFrame]>();
  const onDidShow = new EventEmitter<[KeyboardFrame]>();
  const onWillHide = new EventEmitter();
  const onDidHide = new EventEmitter();

  const viewport = globalThis.visualViewport;
  if (viewport && isCoarsePointer()) {
    // A zoomed page shows less of itself without any keyboard.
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
        const frame = { height: keyboardHeight, pageMadeRoom: innerHeight - height < SMALLEST_KEYBOARD };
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
