import { type DependencyList, useLayoutEffect, useState } from 'react';
import { observeEffect } from './reactions.ts';

/** Lets a component that isn't an observer follow observable state. */
export function useReactiveValue<T>(compute: () => T, dependencies: DependencyList): T {
  const [value, setValue] = useState(compute);
  // Before the page is painted: a value for other dependencies must never be seen.
  useLayoutEffect(
    () =>
      observeEffect({ name: 'Update reactive state' }, () => {
        const next = compute();
        setValue(() => next);
      }),
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what compute depends on
    dependencies,
  );
  return value;
}
