/** How far the bar is: quick at the start, slow near the end, so that the first answers feel worth it. */
export function progressPercent(stepNumber: number, stepCount: number): number {
  return stepNumber === 1 ? 10 : (Math.log(stepNumber) / Math.log(stepCount)) * 100;
}
