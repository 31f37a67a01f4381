import { createContext, type ReactNode, use, useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { BackgroundType } from '#core/native/native-background-store.ts';
import { $NativeBackgroundStore } from '#core/service-ids.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';

/** Whether the view lies behind another one, whose colour the edge of the screen has. */
export const BehindOthersContext = createContext(false);

export function useNativeTopBackground(color: string, type: BackgroundType): void {
  const store = useService($NativeBackgroundStore);
  const isBehindOthers = use(BehindOthersContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another colour is worth a call to the device
  useEffect(() => {
    if (!isBehindOthers) store.setTopBackground(color, type);
  }, [color, store, isBehindOthers]);
}

/** For views whose content reaches up to the edge of the screen. */
export function useContentBgAsTopBackground(): void {
  const { id, colors } = useTheme();
  useNativeTopBackground(colors.basic.contentBg, id);
}

interface NativeBackgroundWrapperProps {
  color: string;
  type: BackgroundType;
  /** Leaves the colour of the edge as it is. */
  isInBackground?: boolean;
  children?: ReactNode;
}

export function NativeBackgroundWrapper(props: NativeBackgroundWrapperProps) {
  const { color, type, isInBackground = false, children } = props;
  const store = useService($NativeBackgroundStore);
  const leavesEdge = use(BehindOthersContext) || isInBackground;
  useEffect(() => {
    if (!leavesEdge) store.setTopBackground(color, type);
  }, [store, color, type, leavesEdge]);
  return children;
}
