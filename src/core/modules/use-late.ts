import { useEffect, useState } from 'react';

interface Late<T> {
  readonly value?: T;
  /** Why loading has failed. It is tried again when the component is shown anew. */
  readonly error?: unknown;
}

/** Follows something that may be there already, and is loaded otherwise. The first load counts. */
export function useLate<T>(read: () => T | null | undefined, load: () => Promise<T>): Late<T> {
  const [late, setLate] = useState<Late<T>>(() => ({ value: read() ?? undefined }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: one load is enough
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
