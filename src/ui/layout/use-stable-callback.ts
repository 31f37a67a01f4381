import { useCallback, useInsertionEffect, useRef } from 'react';

/** A callback that never changes and always calls the latest function given. */
export function useStableCallback<TArgs extends unknown[], TResult>(callback: (...args: TArgs) => TResult) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: TArgs) => latest.current(...args), []);
}
