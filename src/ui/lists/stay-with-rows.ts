import { findRowsInView } from './rows-in-view.ts';

/**
 * Keeps the visible rows of a list in place when others are added or removed above them. Must be called before the new
 * rows are drawn, and they must be drawn before the next microtask. If a visible row stays where it is, for example
 * because only another one has moved away, the list isn't scrolled.
 */
export function stayWithRows(scroller: Element, blocks: Element): void {
  let { scrollTop } = scroller;
  const seen = findRowsInView(scroller, blocks);
  const follow = () => {
    // The list has been scrolled on purpose, or has become too short.
    if (scroller.scrollTop !== scrollTop) return;
    const { top: edge } = scroller.getBoundingClientRect();
    const left = seen.filter(({ row }) => row.isConnected);
    const moves = left.map(({ row, top }) => row.getBoundingClientRect().top - edge - top);
    const [smallest = 0] = moves.sort((a, b) => Math.abs(a) - Math.abs(b));
    if (Math.abs(smallest) < 1) return;
    scroller.scrollTop += smallest;
    if (scroller.scrollTop === scrollTop) return;
    scrollTop = scroller.scrollTop;
    // The rows above are drawn again by then, at a position that is only estimated if their heights differ.
    requestAnimationFrame(follow);
  };
  queueMicrotask(follow);
}
