import { useEffect, useState } from 'react';

interface Late<T> {
  readonly value?: T;
  /** The reason why loading has failed. Loading is repeated when the component is mounted again. */
  readonly error?: unknown;
}

/** Returns a value that may already exist, and loads it otherwise. Only loads once. */
export function useLate<T>(read: () => T | null | undefined, load: () => Promise<T>): Late<T> {
  const [late, setLate] = useState<Late<T>>(() => ({ value: read() ?? undefined }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the value is only loaded once
  useEffect(() => {
    if (late.value) return;
    let isShown = true;
    const show = (next: Late<T>) => {
      if (isShown) setLate(next);
    };
    load().then(
      value => show({ value }),
      error => show({ error }),
    );
    return () => {
      isShown = false;
    };
  }, []);
  return late;
}
