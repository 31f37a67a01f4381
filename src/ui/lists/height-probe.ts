/**
 * Tells whether a scrolling element was higher for a moment, for example while a bar below it was replaced. Its own end
 * can't show that, and a `ResizeObserver` misses it within a frame. Yet the browser has then limited `scrollTop`, which
 * looks as if the member had scrolled. The probe stands at its end at all times, so it's limited by every such moment.
 */
export class HeightProbe {
  private readonly box = document.createElement('div');

  constructor(scroller: HTMLElement) {
    this.box.className = 'Mur-HeightProbe';
    this.box.append(document.createElement('div'));
    scroller.append(this.box);
    this.reset();
  }

  dispose(): void {
    this.box.remove();
  }

  /** Whether the element has been higher than now since the last reset. */
  get wasHigher(): boolean {
    const { scrollHeight, scrollTop, clientHeight } = this.box;
    return scrollHeight - scrollTop - clientHeight >= 1;
  }

  reset(): void {
    if (this.wasHigher) this.box.scrollTop = this.box.scrollHeight;
  }
}
