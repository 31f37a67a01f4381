import { useLayoutEffect } from 'react';
import type { Layers } from '#core/environment/app-history.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

interface OpenLayer {
  readonly close: () => void;
  readonly isInAddress: boolean;
  readonly isMenu: boolean;
  readonly holdsText: () => boolean;
}

interface EscapeOptions {
  /** Whether the layer is part of the URL. "Back" then closes it by returning to the previous URL. */
  isInAddress?: boolean;
  /** Whether the layer is a menu or a list of options, which any press outside closes. */
  isMenu?: boolean;
  /** False while the exit animation plays. */
  isOpen?: boolean;
  /** Returns whether the member has typed something into the layer. */
  holdsText?: () => boolean;
}

/** All open layers, newest last. */
const layers: OpenLayer[] = [];
const opened = new EventEmitter();

/** Runs before the page's own listeners on `window`, so that an open layer handles the key first. */
function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  if (closeNewestLayer()) return;
  const inAddress = layers.filter(({ isInAddress }) => isInAddress);
  const leaving = inAddress.some(({ holdsText }) => holdsText()) ? inAddress.slice(-1) : inAddress;
  for (const { close } of leaving) close();
}

/** The open layers that aren't part of the URL and lie above those that are. */
export const layersWithoutAddress: Layers = {
  get count() {
    return layers.length - 1 - layers.findLastIndex(({ isInAddress }) => isInAddress);
  },
  closeNewest: () => layers.at(-1)?.close(),
  onOpened: listener => opened.sub(listener),
};

/** Closes the newest layer. Returns false if there is none or if it is part of the URL. */
export function closeNewestLayer(): boolean {
  if (layersWithoutAddress.count === 0) return false;
  layersWithoutAddress.closeNewest();
  return true;
}

/** Closes the open menus. Must be called for presses on elements above them, such as a notification. */
export function closeMenus(): void {
  for (const { isMenu, close } of [...layers]) if (isMenu) close();
}

/**
 * Closes the component with Escape and "back" while it is mounted. Escape closes all layers that are part of the URL
 * together, but only the newest one if the member has typed something into any of them.
 */
export function useEscape(
  close: (() => void) | undefined,
  { isInAddress = false, isMenu = false, isOpen = true, holdsText }: EscapeOptions = {},
): void {
  const callClose = useStableCallback(() => close?.());
  const callHoldsText = useStableCallback(() => holdsText?.() ?? false);
  useLayoutEffect(() => {
    if (!isOpen) return;
    const layer = { close: callClose, isInAddress, isMenu, holdsText: callHoldsText };
    if (layers.length === 0) document.addEventListener('keydown', handleKey);
    layers.push(layer);
    if (!isInAddress) opened.emit();
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      if (layers.length === 0) document.removeEventListener('keydown', handleKey);
    };
  }, [callClose, callHoldsText, isInAddress, isMenu, isOpen]);
}
