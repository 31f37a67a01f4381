import { createContext, use, useSyncExternalStore } from 'react';
import { getSafeAreaBottomInset } from './measure.tsx';

/** True for what lies above views that the device draws itself. */
export const NativeOverlayContext = createContext(false);

export const useIsInNativeOverlay = () => use(NativeOverlayContext);

/** Such an overlay reaches down to the screen's edge and has to keep clear of it by itself. */
export function useNativeOverlayBottomInset(): number {
  const isInNativeOverlay = useIsInNativeOverlay();
  return useSyncExternalStore(followWindow, () => (isInNativeOverlay ? getSafeAreaBottomInset() : 0));
}

/** A phone that is turned has other edges. */
function followWindow(onChange: () => void) {
  addEventListener('resize', onChange);
  return () => removeEventListener('resize', onChange);
}
