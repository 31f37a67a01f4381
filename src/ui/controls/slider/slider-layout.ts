/** Converts between a slider's values and positions on its track. */
export class SliderLayout {
  constructor(
    /** Length of the track, in px. */
    private readonly width: number,
    private readonly min: number,
    private readonly max: number,
    private readonly snap: number,
  ) {}

  /** Returns a share from 0 to 1. */
  getViewPercentageFromValue(value: number): number {
    return (value - this.min) / (this.max - this.min || 1);
  }

  getPositionFromValue(value: number): number {
    return this.getViewPercentageFromValue(value) * this.width;
  }

  getNewValueFromPosition(x: number): number {
    return this.toNextSnappedValue((this.max - this.min) * (x / this.width) + this.min);
  }

  getFillTrackStyles(from: number, to: number) {
    const start = this.getViewPercentageFromValue(from);
    return { left: toPercentage(start), width: toPercentage(this.getViewPercentageFromValue(to) - start) };
  }

  private toNextSnappedValue(value: number): number {
    return Math.round(value / this.snap) * this.snap;
  }
}

const toPercentage = (share: number) => `${share * 100}%`;
