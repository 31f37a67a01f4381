import { type MouseEvent, type RefObject, useEffect, useRef } from 'react';

interface RippleProps {
  pointerCallbackType?: 'onClick' | 'onPointerDown';
  zIndex?: number;
  /** The element whose presses are shown. If undefined, the ripple reacts to presses on itself. */
  containerRef?: RefObject<HTMLElement | null>;
  mode?: 'center' | 'pointer';
}

/**
 * Shows a growing circle when its element is pressed. The circle is added to the page directly, so nothing is rendered
 * again.
 */
export function Ripple({ pointerCallbackType = 'onClick', zIndex, containerRef, mode = 'center' }: RippleProps) {
  const layer = useRef<HTMLDivElement>(null);
  const show = ({ clientX, clientY }: Pick<MouseEvent, 'clientX' | 'clientY'>) =>
    layer.current && addRipple(layer.current, mode === 'pointer' ? { x: clientX, y: clientY } : undefined);

  // Runs after every render, because the reference may point to another element by then.
  useEffect(() => {
    const container = containerRef?.current;
    const eventName = pointerCallbackType === 'onClick' ? 'click' : 'pointerdown';
    container?.addEventListener(eventName, show);
    return () => container?.removeEventListener(eventName, show);
  });

  if (containerRef) return <div ref={layer} className="Mur-Ripple" style={{ zIndex, pointerEvents: 'none' }} />;
  return <div ref={layer} className="Mur-Ripple" style={{ zIndex }} {...{ [pointerCallbackType]: show }} />;
}

function addRipple(layer: HTMLElement, pointer: { x: number; y: number } | undefined) {
  const circle = document.createElement('span');
  circle.className = 'ripple';
  if (pointer) {
    const side = Math.max(layer.clientWidth, layer.clientHeight);
    const { left, top } = layer.getBoundingClientRect();
    circle.style.inset = `${pointer.y - top - side / 2}px auto auto ${pointer.x - left - side / 2}px`;
    circle.style.width = circle.style.height = `${side}px`;
  } else {
    circle.style.inset = '0';
  }
  circle.addEventListener('animationend', () => circle.remove());
  layer.append(circle);
}
