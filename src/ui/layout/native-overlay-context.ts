import { createContext, use } from 'react';
import { getSafeAreaBottomInset } from './measure.tsx';

/** True for what lies above views that the device draws itself. */
export const NativeOverlayContext = createContext(false);

export const useIsInNativeOverlay = () => use(NativeOverlayContext);

/** Such an overlay reaches down to the screen's edge and has to keep clear of it by itself. */
export const useNativeOverlayBottomInset = () => (useIsInNativeOverlay() ? getSafeAreaBottomInset() : 0);
