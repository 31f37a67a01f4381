import { useCallback, useInsertionEffect, useRef } from 'react';

/** Returns a function that stays the same and always calls the latest callback. */
export function useStableCallback<TArgs extends unknown[], TResult>(callback: (...args: TArgs) => TResult) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: TArgs) => latest.current(...args), []);
}
