import { useLayoutEffect } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/** What is open, the newest last. */
const layers: (() => void)[] = [];

/** The page's own listeners wait on the window: what is open takes the key before them. */
function closeNewest(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  layers.at(-1)?.();
}

/** While the component is shown, Escape belongs to it and to nobody below. */
export function useEscape(close: (() => void) | undefined): void {
  const callClose = useStableCallback(() => close?.());
  useLayoutEffect(() => {
    if (layers.length === 0) document.addEventListener('keydown', closeNewest);
    layers.push(callClose);
    return () => {
      layers.splice(layers.indexOf(callClose), 1);
      if (layers.length === 0) document.removeEventListener('keydown', closeNewest);
    };
  }, [callClose]);
}
