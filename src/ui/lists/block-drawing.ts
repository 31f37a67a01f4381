import { startTransition } from 'react';
import { runWhenIdle } from '#core/foundation/timers.ts';

/** Blocks within this distance of the visible area are drawn at once. A percentage of the list's height. */
const nearness = '300%';
/**
 * Time after which a waiting block is drawn even if the browser isn't idle, in ms. Until then, the browser's text
 * search can't find its rows.
 */
const longestWait = 1000;

interface EmptyBlock {
  readonly element: Element;
  readonly draw: () => void;
}

/**
 * Draws the blocks that a list starts as empty boxes: those near the visible area at once, the others one by one when
 * the browser is idle.
 */
export class BlockDrawing {
  private readonly empty = new Map<number, EmptyBlock>();
  private readonly observer: IntersectionObserver;
  private isWaiting = false;

  constructor(
    scroller: Element,
    private readonly dock: 'top' | 'bottom',
  ) {
    this.observer = new IntersectionObserver(entries => this.drawNear(entries), {
      root: scroller,
      rootMargin: `${nearness} 0px`,
    });
  }

  dispose(): void {
    this.observer.disconnect();
    this.empty.clear();
  }

  /** Registers an empty block. Returns a function that removes it again once it is drawn or unmounted. */
  add(id: number, block: EmptyBlock): () => void {
    this.empty.set(id, block);
    this.observer.observe(block.element);
    this.drawNext();
    return () => {
      this.empty.delete(id);
      this.observer.unobserve(block.element);
      this.drawNext();
    };
  }

  draw(ids: Iterable<number>): void {
    for (const id of ids) this.empty.get(id)?.draw();
  }

  private drawNear(entries: readonly IntersectionObserverEntry[]) {
    const near = new Set(entries.filter(({ isIntersecting }) => isIntersecting).map(({ target }) => target));
    for (const { element, draw } of this.empty.values()) if (near.has(element)) draw();
  }

  private drawNext() {
    if (this.isWaiting || this.empty.size === 0) return;
    this.isWaiting = true;
    runWhenIdle(() => {
      this.isWaiting = false;
      const blocks = [...this.empty.values()];
      const next = this.dock === 'top' ? blocks[0] : blocks.at(-1);
      if (next) startTransition(next.draw);
    }, longestWait);
  }
}
