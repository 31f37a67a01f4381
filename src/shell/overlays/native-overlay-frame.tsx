import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import { NativeOverlayContext } from '#ui/layout/native-overlay-context.ts';
import type { OverlayBackgroundType } from './overlay-handle.tsx';

/** At the lower edge inputs make room themselves. */
const insets = 'env(safe-area-inset-top) env(safe-area-inset-right) 0 env(safe-area-inset-left)';

interface NativeOverlayFrameProps {
  backgroundType: OverlayBackgroundType;
  zIndex?: number;
  children: ReactNode;
}

/** Above views that the device draws itself, an overlay covers the whole screen and keeps clear of its edges. */
export function NativeOverlayFrame({ backgroundType, zIndex, children }: NativeOverlayFrameProps) {
  return (
    <ModalBackdrop backgroundStyle={backgroundType} zIndex={zIndex}>
      <NativeOverlayContext value={true}>
        <FlexCol size="full" style={{ padding: insets }}>
          <FlexCol flex={1} position="relative" minHeight={0}>
            {children}
          </FlexCol>
        </FlexCol>
      </NativeOverlayContext>
    </ModalBackdrop>
  );
}
