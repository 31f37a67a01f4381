export interface Viewport {
  readonly scrollTop: number;
  readonly clientHeight: number;
  readonly scrollHeight: number;
}

/**
 * Detects when scrolling comes near the end of a list. Reports it once each time, and not for a list that starts there.
 * The threshold is a share of the visible height.
 */
export class EndZone {
  private isInside = true;

  enters({ scrollTop, clientHeight, scrollHeight }: Viewport, threshold: number): boolean {
    const wasInside = this.isInside;
    this.isInside = scrollTop + clientHeight >= scrollHeight - threshold * clientHeight;
    return this.isInside && !wasInside;
  }
}
