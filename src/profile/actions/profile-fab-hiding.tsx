import { createContext, type ReactNode, use, useMemo, useState } from 'react';
import { useOnceShown } from '#core/container/use-once-shown.ts';

interface FabHiding {
  readonly isHidden: boolean;
  /** Hides the button, and returns the function that shows it again. */
  readonly hide: () => () => void;
}

const FabHidingContext = createContext<FabHiding>({ isHidden: false, hide: () => () => {} });

/** Lets screens inside a profile hide its floating button. */
export function ProfileFabHidingProvider({ children }: { children: ReactNode }) {
  const [count, setCount] = useState(0);
  const hiding = useMemo(() => {
    const hide = () => {
      setCount(current => current + 1);
      return () => setCount(current => current - 1);
    };
    return { isHidden: count > 0, hide };
  }, [count]);
  return <FabHidingContext value={hiding}>{children}</FabHidingContext>;
}

export const useIsProfileFabHidden = () => use(FabHidingContext).isHidden;

/** Hides the profile's floating button for as long as the component is mounted. */
export function useHideProfileFab(): void {
  const { hide } = use(FabHidingContext);
  useOnceShown(hide);
}
