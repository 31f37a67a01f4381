import { type RefObject, useLayoutEffect, useState } from 'react';

/**
 * Whether an element stands on a dark surface. It checks the ancestors after every layout, so don't use it in list
 * rows. Colours adapt to the surface without it.
 */
export function useIsOnDarkContent(element: RefObject<Element | null>): boolean {
  const [isOnDark, setIsOnDark] = useState(false);
  useLayoutEffect(() => {
    const surface = element.current?.parentElement?.closest('.content-is-dark, .content-is-light');
    if (surface) setIsOnDark(surface.classList.contains('content-is-dark'));
  });
  return isOnDark;
}
