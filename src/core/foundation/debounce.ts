/**
 * Every call restarts the wait; the last one counts.
 * With `leading`, the first call of a burst runs at once instead, and the end of the burst is silent.
 */
export function debounce<TArgs extends unknown[]>(run: (...args: TArgs) => void, wait = 200, leading = false) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return function (this: unknown, ...args: TArgs): void {
    if (leading && timer === undefined) run.apply(this, args);
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      if (!leading) run.apply(this, args);
    }, wait);
  };
}
