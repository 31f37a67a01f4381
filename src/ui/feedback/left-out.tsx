import { useEffect } from 'react';

/** Stands for something that can't be shown, and lets whatever waits behind it go on. */
export function LeftOut({ onShown }: { onShown: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is left out once
  useEffect(onShown, []);
  return null;
}
