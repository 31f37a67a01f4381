import { type PointerEvent, useRef } from 'react';
import type { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const holdTime = 500;
const maxMovement = 10;

interface Hold extends Disposable {
  readonly x: number;
  readonly y: number;
}

/** A finger that is held still. Only iOS needs it: elsewhere a held finger raises the context-menu event. */
export function useLongPress(onLongPress: () => void) {
  const hold = useRef<Hold>(undefined);
  const end = () => hold.current?.dispose();
  return {
    onPointerDown: ({ pointerType, pageX: x, pageY: y }: PointerEvent) => {
      end();
      if (pointerType === 'touch') hold.current = { x, y, ...disposableTimeout(holdTime, onLongPress) };
    },
    onPointerMove: ({ pageX, pageY }: PointerEvent) => {
      const { x = pageX, y = pageY } = hold.current ?? {};
      if (Math.max(Math.abs(pageX - x), Math.abs(pageY - y)) > maxMovement) end();
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}
