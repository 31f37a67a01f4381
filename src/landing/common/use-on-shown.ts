import { type EffectCallback, useLayoutEffect } from 'preact/hooks';

/** Runs once after the component was mounted. The returned function runs when it is unmounted. */
export function useOnShown(start: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect must not run again on later changes.
  useLayoutEffect(start, []);
}
