import { useLayoutEffect } from 'react';
import type { Layers } from '#core/environment/app-history.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

interface OpenLayer {
  readonly close: () => void;
  readonly isInAddress: boolean;
  readonly holdsText: () => boolean;
}

interface EscapeOptions {
  /** The address tells that the layer is open. "Back" closes it by going back to the address before. */
  isInAddress?: boolean;
  /** False while the layer is on its way out. */
  isOpen?: boolean;
  /** Returns whether the member has typed something in the layer. */
  holdsText?: () => boolean;
}

/** The newest last. */
const layers: OpenLayer[] = [];
const opened = new EventEmitter();

/** The page's own listeners wait on the window: an open layer takes the key before them. */
function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  if (closeNewestLayer()) return;
  const inAddress = layers.filter(({ isInAddress }) => isInAddress);
  const leaving = inAddress.some(({ holdsText }) => holdsText()) ? inAddress.slice(-1) : inAddress;
  for (const { close } of leaving) close();
}

/** The open layers that the address doesn't know, as far as they lie over those that it knows. */
export const layersWithoutAddress: Layers = {
  get count() {
    return layers.length - 1 - layers.findLastIndex(({ isInAddress }) => isInAddress);
  },
  closeNewest: () => layers.at(-1)?.close(),
  onOpened: listener => opened.sub(listener),
};

/** Returns false if there is none, or if the newest one is in the address. */
export function closeNewestLayer(): boolean {
  if (layersWithoutAddress.count === 0) return false;
  layersWithoutAddress.closeNewest();
  return true;
}

/**
 * While the component is shown, Escape and "back" belong to it. Escape closes all layers of the address together, but
 * only the newest one if a text was typed in any of them.
 */
export function useEscape(
  close: (() => void) | undefined,
  { isInAddress = false, isOpen = true, holdsText }: EscapeOptions = {},
): void {
  const callClose = useStableCallback(() => close?.());
  const callHoldsText = useStableCallback(() => holdsText?.() ?? false);
  useLayoutEffect(() => {
    if (!isOpen) return;
    const layer = { close: callClose, isInAddress, holdsText: callHoldsText };
    if (layers.length === 0) document.addEventListener('keydown', handleKey);
    layers.push(layer);
    if (!isInAddress) opened.emit();
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      if (layers.length === 0) document.removeEventListener('keydown', handleKey);
    };
  }, [callClose, callHoldsText, isInAddress, isOpen]);
}
