import { type RefObject, useLayoutEffect, useState } from 'react';

/**
 * Whether an element stands on dark content. Looks at its ancestors after every layout, so keep it out of list rows:
 * colours follow the surface by themselves.
 */
export function useIsOnDarkContent(element: RefObject<Element | null>): boolean {
  const [isOnDark, setIsOnDark] = useState(false);
  useLayoutEffect(() => {
    const surface = element.current?.parentElement?.closest('.content-is-dark, .content-is-light');
    if (surface) setIsOnDark(surface.classList.contains('content-is-dark'));
  });
  return isOnDark;
}
