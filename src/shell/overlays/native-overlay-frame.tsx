import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import { NativeOverlayContext } from '#ui/layout/native-overlay-context.ts';
import type { OverlayBackgroundType } from './overlay-handle.tsx';

/** There is no inset at the bottom, because inputs add it themselves. */
const insets = 'env(safe-area-inset-top) env(safe-area-inset-right) 0 env(safe-area-inset-left)';

interface NativeOverlayFrameProps {
  backgroundType: OverlayBackgroundType;
  zIndex?: number;
  children: ReactNode;
}

/** Frame for an overlay above native views. It fills the whole screen except for the safe areas. */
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
