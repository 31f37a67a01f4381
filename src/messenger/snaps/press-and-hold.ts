import { useEffect, useRef } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

const endings = ['pointerup', 'mouseup', 'touchend', 'pointercancel', 'keyup', 'blur'] as const;
const movements = ['pointermove', 'mousemove'] as const;

interface HoldHandlers {
  readonly onStart: () => void;
  readonly onEnd: () => void;
}

/**
 * Handles an action that lasts as long as a finger or mouse button is held down, wherever it moves. It also ends if a
 * call, another window or a new screen interrupts it. Returns the function that starts it.
 */
export function usePressAndHold({ onStart, onEnd }: HoldHandlers) {
  const running = useRef<AbortController | undefined>(undefined);

  const end = useStableCallback(() => {
    if (!running.current) return;
    running.current.abort();
    running.current = undefined;
    onEnd();
  });
  useEffect(() => end, [end]);

  return () => {
    if (running.current) return;
    running.current = new AbortController();
    const options = { capture: true, signal: running.current.signal };
    for (const type of endings) {
      window.addEventListener(
        type,
        event => {
          if (type === 'blur' && event.target !== window) return; // otherwise only a field has lost the focus
          event.stopPropagation();
          end();
        },
        options,
      );
    }
    for (const type of movements) window.addEventListener(type, movement => movement.stopPropagation(), options);
    onStart();
  };
}
