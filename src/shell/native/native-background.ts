import { createContext, type ReactNode, use, useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { BackgroundType } from '#core/native/native-background-store.ts';
import { $NativeBackgroundStore } from '#core/service-ids.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';

/** True for views behind another one, which determines the colour at the edge of the screen. */
export const BehindOthersContext = createContext(false);

/** Sets the colour above the page, unless the view is in the background. */
export function useNativeTopBackground(color: string, type: BackgroundType, isInBackground = false): void {
  const store = useService($NativeBackgroundStore);
  const isBehindOthers = use(BehindOthersContext) || isInBackground;
  useEffect(() => {
    if (!isBehindOthers) store.setTopBackground(color, type);
  }, [store, color, type, isBehindOthers]);
}

/** Continues the content's background above the page. For views whose content reaches the upper edge of the screen. */
export function useContentBgAsTopBackground(): void {
  const { id, colors } = useTheme();
  useNativeTopBackground(colors.basic.contentBg, id);
}

interface NativeBackgroundWrapperProps {
  color: string;
  type: BackgroundType;
  /** If true, the colour at the edge isn't changed. */
  isInBackground?: boolean;
  children?: ReactNode;
}

/** Calls `useNativeTopBackground` for as long as its children are shown. */
export function NativeBackgroundWrapper({ color, type, isInBackground, children }: NativeBackgroundWrapperProps) {
  useNativeTopBackground(color, type, isInBackground);
  return children;
}
