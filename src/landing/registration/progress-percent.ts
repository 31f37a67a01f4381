/** Returns the width of the progress bar. It grows quickly at first and slowly near the end, to encourage newcomers. */
export function progressPercent(stepNumber: number, stepCount: number): number {
  return stepNumber === 1 ? 10 : (Math.log(stepNumber) / Math.log(stepCount)) * 100;
}
