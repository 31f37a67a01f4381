/**
 * Tells whether a list was hidden, higher or wider for a moment, for example while the input below it was replaced. The
 * browser then changes `scrollTop`, which looks as if the member had scrolled. A `ResizeObserver` only sees the size at
 * the end of a frame. The probe is a box of the same size that is always scrolled to its end in both directions, so each
 * such moment moves it.
 */
export class SizeProbe {
  private readonly box = document.createElement('div');

  constructor(list: HTMLElement) {
    this.box.className = 'Mur-SizeProbe';
    this.box.append(document.createElement('div'));
    list.append(this.box);
    this.reset();
  }

  dispose(): void {
    this.box.remove();
  }

  /** Whether the list has been hidden, or larger than now, since the last reset. */
  get wasLarger(): boolean {
    const { scrollHeight, scrollTop, clientHeight, scrollWidth, scrollLeft, clientWidth } = this.box;
    return scrollHeight - scrollTop - clientHeight >= 1 || scrollWidth - scrollLeft - clientWidth >= 1;
  }

  reset(): void {
    if (this.wasLarger) this.box.scrollTo(this.box.scrollWidth, this.box.scrollHeight);
  }
}
