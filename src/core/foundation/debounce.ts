/**
 * Returns a function that waits until it hasn't been called for `wait` ms, and then runs with the latest arguments.
 * With `leading`, it runs at the first call instead, and ignores the others.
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
