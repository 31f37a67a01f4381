import { type ReactNode, useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { $NativeBackgroundStore } from '../service-ids.ts';
import type { BackgroundType } from './native-background-store.ts';

export function useNativeTopBackground(color: string, type: BackgroundType): void {
  const store = useService($NativeBackgroundStore);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another colour is worth a call to the device
  useEffect(() => store.setTopBackground(color, type), [color, store]);
}

/** For views whose content reaches up to the edge of the screen. */
export function useContentBgAsTopBackground(): void {
  const { id, colors } = useTheme();
  useNativeTopBackground(colors.basic.contentBg, id);
}

interface NativeBackgroundWrapperProps {
  color: string;
  type: BackgroundType;
  /** A view that waits behind another one leaves the edge to that. */
  isInBackground?: boolean;
  children?: ReactNode;
}

export function NativeBackgroundWrapper(props: NativeBackgroundWrapperProps) {
  const { color, type, isInBackground = false, children } = props;
  const store = useService($NativeBackgroundStore);
  useEffect(() => {
    if (!isInBackground) store.setTopBackground(color, type);
  }, [store, color, type, isInBackground]);
  return children;
}
