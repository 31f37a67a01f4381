import { useMemo, useState } from 'react';
import { isIosPlatform } from '#core/environment/platform.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';

interface HoverProps {
  onHover?: () => void;
  onHoverEnd?: () => void;
}

/** A touch screen would leave the last pressed element hovered. */
export function hoverPropsUnlessTouch({ onHover, onHoverEnd }: HoverProps): HoverProps {
  return isCoarsePointer() ? {} : { onHover, onHoverEnd };
}

/** Nothing is ever hovered on iOS, where the first tap would only hover. */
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
