/** Position and size of the element that a menu belongs to, in window coordinates. */
export interface ContextMenuAnchor {
  chevronX: number;
  chevronY: number;
  chevronWidth: number;
  chevronHeight: number;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** Minimum distance to the anchor and to the edges of the window, in px. */
const gap = 8;

/**
 * Returns the position of a menu: to the left of its anchor, or to the right if there is no room. If neither fits, the
 * menu is placed below or above the anchor at the left edge of the window.
 */
export function placeContextMenu(anchor: ContextMenuAnchor, menu: Size, screen: Size, bottomInset: number) {
  const { chevronX, chevronY, chevronWidth, chevronHeight } = anchor;
  const leftOfAnchor = chevronX - gap - menu.width;
  const x = leftOfAnchor >= gap ? leftOfAnchor : chevronX + chevronWidth + gap;
  const fitsBeside = x + menu.width <= screen.width - gap;

  const y = fitsBeside ? chevronY : chevronY + chevronHeight + gap;
  const lowestY = screen.height - gap - bottomInset - menu.height;
  const higherY = fitsBeside ? chevronY + chevronHeight - menu.height : chevronY - gap - menu.height;
  // Keeps the menu inside the window, even if enlarged text makes it very high or its anchor is tall.
  return { x: fitsBeside ? x : gap, y: y > lowestY ? Math.max(gap, Math.min(higherY, lowestY)) : y };
}
