import { type EffectCallback, useLayoutEffect } from 'preact/hooks';

/** Runs once, when the component has come into the page; what it returns runs when the component goes. */
export function useOnShown(start: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever changes later, the component was shown once.
  useLayoutEffect(start, []);
}
