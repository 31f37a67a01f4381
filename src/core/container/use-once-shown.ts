import { type EffectCallback, useEffect } from 'react';

/** Runs an effect once, when the component is first shown, with the values of that moment. */
export function useOnceShown(effect: EffectCallback): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: later values don't count
  useEffect(effect, []);
}
