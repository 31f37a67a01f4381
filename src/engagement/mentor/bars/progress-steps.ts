/** A count on its way to a reward. */
export interface Progress {
  readonly value: number;
  /** The value at which the bar is full and the next round begins. */
  readonly maxValue: number;
  /** The value at which the bar is empty. */
  readonly prevMaxValue: number;
}

export interface ShownProgress extends Progress {
  /** The amount just gained; 0 when nothing is announced. */
  readonly difference: number;
}

interface ProgressStep {
  /** In ms since the change. */
  readonly after: number;
  readonly shown: ShownProgress;
}

/**
 * Returns the animation steps from the shown progress to the new one. At the end of a round, the bar fills up and
 * starts again from empty.
 */
export function progressSteps(shown: ShownProgress, progress: Progress): readonly ProgressStep[] {
  const { value, maxValue } = progress;
  const isNewRound = value < shown.value;
  const gain = value - shown.value + (isNewRound ? shown.maxValue : 0);
  const reached = { ...progress, difference: gain };
  const settled = { ...progress, difference: 0 };
  if (!isNewRound && maxValue <= shown.maxValue) {
    return [
      { after: 0, shown: reached },
      { after: 1000, shown: settled },
    ];
  }
  const full = { after: 0, shown: { ...shown, value: shown.maxValue, difference: gain } };
  if (value === 0) return [full, { after: 1500, shown: settled }];
  return [
    full,
    { after: 1500, shown: { ...reached, value: isNewRound ? 0 : shown.maxValue } },
    { after: 1700, shown: reached },
    { after: 2200, shown: settled },
  ];
}

/** Returns the filled share of the bar, from 0 to 1. */
export function filledShare({ value, maxValue, prevMaxValue }: Progress): number {
  if (maxValue <= prevMaxValue) return value >= maxValue ? 1 : 0;
  return Math.min(1, Math.max(0, (value - prevMaxValue) / (maxValue - prevMaxValue)));
}
