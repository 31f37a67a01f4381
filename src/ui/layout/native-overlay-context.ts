import { createContext, use, useSyncExternalStore } from 'react';
import { getSafeAreaBottomInset } from './measure.tsx';

/** True for content that lies above views drawn by the native app. */
export const NativeOverlayContext = createContext(false);

export const useIsInNativeOverlay = () => use(NativeOverlayContext);

/** Returns the safe area below a native overlay, which extends to the screen's edge. 0 elsewhere. */
export function useNativeOverlayBottomInset(): number {
  const isInNativeOverlay = useIsInNativeOverlay();
  return useSyncExternalStore(followWindow, () => (isInNativeOverlay ? getSafeAreaBottomInset() : 0));
}

/** The safe area changes when the phone is turned. */
function followWindow(onChange: () => void) {
  addEventListener('resize', onChange);
  return () => removeEventListener('resize', onChange);
}
