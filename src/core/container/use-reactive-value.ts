import { type DependencyList, useLayoutEffect, useState } from 'react';
import { observeEffect } from './reactions.ts';

/**
 * Returns a value computed from observable state and renders again when it changes. For components that aren't
 * observers.
 */
export function useReactiveValue<T>(compute: () => T, dependencies: DependencyList): T {
  const [value, setValue] = useState(compute);
  // Runs before the browser paints, so that the value for the previous dependencies is never visible.
  useLayoutEffect(
    () =>
      observeEffect({ name: 'Update reactive state' }, () => {
        const next = compute();
        setValue(() => next);
      }),
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists the dependencies of `compute`
    dependencies,
  );
  return value;
}
