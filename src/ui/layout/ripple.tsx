import { type MouseEvent, type RefObject, useEffect, useRef } from 'react';

interface RippleProps {
  pointerCallbackType?: 'onClick' | 'onPointerDown';
  zIndex?: number;
  /** Whose presses to show; without one, the layer's own. */
  containerRef?: RefObject<HTMLElement | null>;
  mode?: 'center' | 'pointer';
}

/** A circle that answers a press. It draws outside React: nothing is rendered for it. */
export function Ripple({ pointerCallbackType = 'onClick', zIndex, containerRef, mode = 'center' }: RippleProps) {
  const layer = useRef<HTMLDivElement>(null);
  const show = ({ clientX, clientY }: Pick<MouseEvent, 'clientX' | 'clientY'>) =>
    layer.current && addRipple(layer.current, mode === 'pointer' ? { x: clientX, y: clientY } : undefined);

  // Without dependencies, for the element in the reference may be another one after any rendering.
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
