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
