import { startTransition } from 'react';
import { runWhenIdle } from '#core/foundation/timers.ts';

/** Blocks within so much of the view, in its own heights, are drawn at once. */
const nearness = '300%';
/** In ms. Only searching the page waits for the rest. */
const longestWait = 1000;

interface EmptyBlock {
  readonly element: Element;
  readonly draw: () => void;
}

/** Draws the blocks that a list has begun as empty boxes: those near the view at once, the others one by one in idle time. */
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

  /** Gives what takes the block back, as soon as it is drawn or gone. */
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
