/** What a menu belongs to, in window coordinates. */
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

/** Both between the menu and its anchor, and between the menu and the window's edges. */
const gap = 8;

/** Left of the anchor, else right of it, else below or above it at the window's left edge. */
export function placeContextMenu(anchor: ContextMenuAnchor, menu: Size, screen: Size, bottomInset: number) {
  const { chevronX, chevronY, chevronWidth, chevronHeight } = anchor;
  const leftOfAnchor = chevronX - gap - menu.width;
  const x = leftOfAnchor >= gap ? leftOfAnchor : chevronX + chevronWidth + gap;
  const fitsBeside = x + menu.width <= screen.width - gap;

  const y = fitsBeside ? chevronY : chevronY + chevronHeight + gap;
  const lowestY = screen.height - gap - bottomInset - menu.height;
  const higherY = fitsBeside ? chevronY + chevronHeight - menu.height : chevronY - gap - menu.height;
  // Neither a tall menu, as enlarged texts make it, nor one beside a tall anchor leaves the window.
  return { x: fitsBeside ? x : gap, y: y > lowestY ? Math.max(gap, Math.min(higherY, lowestY)) : y };
}
