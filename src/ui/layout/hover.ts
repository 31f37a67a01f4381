import { useMemo, useState } from 'react';
import { isIosPlatform } from '#core/environment/platform.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';

interface HoverProps {
  onHover?: () => void;
  onHoverEnd?: () => void;
}

/** Returns no handlers on touch screens, where the last pressed element would stay hovered. */
export function hoverPropsUnlessTouch({ onHover, onHoverEnd }: HoverProps): HoverProps {
  return isCoarsePointer() ? {} : { onHover, onHoverEnd };
}

/**
 * Returns whether the element with `bind` is hovered. Always false on iOS, where hover handlers would swallow the first
 * tap.
 */
export function useHover() {
  const [hovered, setHovered] = useState(false);
  const bind = useMemo<HoverProps>(
    () =>
      isIosPlatform()
        ? {}
        : hoverPropsUnlessTouch({ onHover: () => setHovered(true), onHoverEnd: () => setHovered(false) }),
    [],
  );
  return { hovered, bind };
}

/**
 * Dispatches the `mouseout` events that browsers leave out after the element below the mouse was removed, or was moved
 * to another place on the page. React derives `onMouseEnter` and `onMouseLeave` from them, so otherwise the element that
 * appears there wouldn't be hovered, and the one that was moved away would stay so. Returns a function that stops this.
 */
export function replaceMissingMouseOut(): () => void {
  /** The element that the mouse has entered and not left yet, and all elements around it. */
  let entered: EventTarget[] = [];
  let left: EventTarget | null = null;
  const handleOut = ({ target }: MouseEvent) => {
    entered = [];
    left = target;
  };
  const handleOver = (event: MouseEvent) => {
    const { target, relatedTarget } = event;
    const remaining = entered.find(element => element instanceof Element && element.isConnected);
    const notLeft = remaining ?? (relatedTarget === left ? null : relatedTarget);
    notLeft?.dispatchEvent(new MouseEvent('mouseout', { bubbles: true, relatedTarget: target }));
    entered = event.composedPath();
    left = null;
  };
  document.addEventListener('mouseout', handleOut, true);
  document.addEventListener('mouseover', handleOver, true);
  return () => {
    document.removeEventListener('mouseout', handleOut, true);
    document.removeEventListener('mouseover', handleOver, true);
  };
}
