import { createContext, type ReactNode, use, useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { BackgroundType } from '#core/native/native-background-store.ts';
import { $NativeBackgroundStore } from '#core/service-ids.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';

/** True for views behind another one, which determines the colour at the edge of the screen. */
export const BehindOthersContext = createContext(false);

export function useNativeTopBackground(color: string, type: BackgroundType): void {
  const store = useService($NativeBackgroundStore);
  const isBehindOthers = use(BehindOthersContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the native app is only called if the colour changes
  useEffect(() => {
    if (!isBehindOthers) store.setTopBackground(color, type);
  }, [color, store, isBehindOthers]);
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

export function NativeBackgroundWrapper(props: NativeBackgroundWrapperProps) {
  const { color, type, isInBackground = false, children } = props;
  const store = useService($NativeBackgroundStore);
  const isBehindOthers = use(BehindOthersContext) || isInBackground;
  useEffect(() => {
    if (!isBehindOthers) store.setTopBackground(color, type);
  }, [store, color, type, isBehindOthers]);
  return children;
}
