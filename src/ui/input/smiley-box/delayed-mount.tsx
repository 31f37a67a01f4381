import { type ReactNode, startTransition, useEffect, useState } from 'react';

interface DelayedMountProps {
  /** In the next free moment, instead of half a second later. */
  immediate: boolean;
  children: ReactNode;
}

/** Lets what the member is doing go first: its children are drawn beside it, never before it. */
export function DelayedMount({ immediate, children }: DelayedMountProps) {
  const [isMounted, setMounted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setMounted(true)), immediate ? 0 : 500);
    return () => clearTimeout(timer);
  }, [immediate]);
  return isMounted && children;
}
