import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import { getSafeAreaTopInset } from '#ui/layout/measure.tsx';
import { NativeOverlayContext } from '#ui/layout/native-overlay-context.ts';
import type { OverlayBackgroundType } from './overlay-handle.tsx';

interface NativeOverlayFrameProps {
  backgroundType: OverlayBackgroundType;
  children: ReactNode;
}

/** Above views that the device draws itself, an overlay covers the whole screen and keeps clear of its edges. */
export function NativeOverlayFrame({ backgroundType, children }: NativeOverlayFrameProps) {
  return (
    <ModalBackdrop backgroundStyle={backgroundType}>
      <NativeOverlayContext value={true}>
        <FlexCol size="full">
          <div style={{ flex: 'none', height: getSafeAreaTopInset() }} />
          <FlexCol flex={1} position="relative" minHeight={0}>
            {children}
          </FlexCol>
        </FlexCol>
      </NativeOverlayContext>
    </ModalBackdrop>
  );
}
