import { type EffectCallback, useEffect } from 'react';

/** Runs an effect once, after the component has been mounted. Later values are ignored. */
export function useOnceShown(effect: EffectCallback): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: later values are ignored on purpose
  useEffect(effect, []);
}
