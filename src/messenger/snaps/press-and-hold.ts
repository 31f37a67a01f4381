import { useEffect, useRef } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

const endings = ['pointerup', 'mouseup', 'touchend', 'pointercancel', 'keyup', 'blur'] as const;
const movements = ['pointermove', 'mousemove'] as const;

interface HoldHandlers {
  readonly onStart: () => void;
  readonly onEnd: () => void;
}

/**
 * For what lasts while a finger or a mouse button is down, wherever it moves. It also ends when a call, another window or a
 * new screen takes over. Gives what begins it.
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
        happening => {
          if (type === 'blur' && happening.target !== window) return; // only a field has lost the focus
          happening.stopPropagation();
          end();
        },
        options,
      );
    }
    for (const type of movements) window.addEventListener(type, movement => movement.stopPropagation(), options);
    onStart();
  };
}
