import { type PointerEvent, useRef } from 'react';
import { isIosPlatform } from '#core/environment/platform.ts';
import { noteMemberAction } from '#core/environment/press.ts';
import type { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { detectOperatingSystem } from '#core/native/operating-system.ts';
import './long-press.css';

const holdTime = 500;
const maxMovement = 10;

interface Hold extends Disposable {
  readonly x: number;
  readonly y: number;
}

const isOnIos = () => isIosPlatform() || detectOperatingSystem(navigator) === 'ios';

/**
 * Calls `onLongPress` when a finger rests on the element. Spread the result on the element. Only needed on iOS, both in
 * the app and in browsers: elsewhere a long press sends a `contextmenu` event.
 */
export function useLongPress(onLongPress: () => void) {
  const hold = useRef<Hold>(undefined);
  const end = () => hold.current?.dispose();
  const report = () => {
    ignoreLiftedFinger();
    noteMemberAction();
    onLongPress();
  };
  return {
    'data-holdable': true,
    onPointerDown: ({ pointerType, pageX: x, pageY: y }: PointerEvent) => {
      end();
      if (pointerType === 'touch' && isOnIos()) hold.current = { x, y, ...disposableTimeout(holdTime, report) };
    },
    onPointerMove: ({ pageX, pageY }: PointerEvent) => {
      const { x = pageX, y = pageY } = hold.current ?? {};
      if (Math.max(Math.abs(pageX - x), Math.abs(pageY - y)) > maxMovement) end();
    },
    onPointerUp: end,
    onPointerCancel: end,
  };
}

/**
 * Ignores the end of the touch, which would otherwise press the element now below the finger, such as an entry of the
 * menu.
 */
function ignoreLiftedFinger(): void {
  const listening = new AbortController();
  const options = { capture: true, passive: false, signal: listening.signal };
  const end = (event: TouchEvent) => {
    if (event.type === 'touchend') event.preventDefault();
    listening.abort();
  };
  addEventListener('touchend', end, options);
  addEventListener('touchcancel', end, options);
}
