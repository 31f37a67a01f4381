import { type ReactNode, startTransition, useEffect, useState } from 'react';

interface DelayedMountProps {
  /** Mounts the children as soon as the browser is idle instead of after half a second. */
  immediate: boolean;
  children: ReactNode;
}

/** Mounts its children a moment later and with low priority, so that they don't delay anything the member is doing. */
export function DelayedMount({ immediate, children }: DelayedMountProps) {
  const [isMounted, setMounted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setMounted(true)), immediate ? 0 : 500);
    return () => clearTimeout(timer);
  }, [immediate]);
  return isMounted && children;
}
