import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { $NativeWebViewService, $OverlayService } from '../service-ids.ts';
import { getLayerHeights, LayerHeightContext } from './layer-heights.ts';
import { NativeOverlayFrame } from './native-overlay-frame.tsx';
import type { OverlayEntry } from './overlay-handle.tsx';

/** Renders all layers above the views, the latest on top. */
export const OverlayPresenter = createInjectedComponent(
  { name: 'OverlayPresenter', inject: { overlays: $OverlayService, nativeWebViews: $NativeWebViewService } },
  function OverlayPresenter({ overlays, nativeWebViews }) {
    const heights = getLayerHeights(overlays.overlays);
    return overlays.overlays.map((overlay, index) => (
      <LayerHeightContext key={overlay.id} value={heights[index]!}>
        {nativeWebViews.isEnabled ? (
          <NativeOverlayFrame backgroundType={overlay.backgroundType} zIndex={overlay.zIndex && heights[index]}>
            <GuardedOverlay overlay={overlay} />
          </NativeOverlayFrame>
        ) : (
          <GuardedOverlay overlay={overlay} />
        )}
      </LayerHeightContext>
    ));
  },
);

/** Catches errors in an overlay, which would otherwise block the client behind it. */
function GuardedOverlay({ overlay }: { overlay: OverlayEntry }) {
  return (
    <ErrorBoundary
      name="Overlay"
      fallback={retry => (
        <FlexCol position="absolute" inset="none" zIndex={ZIndexLayer.MODAL} bg="backgroundScrim" placeItems="center">
          <Flex width={360} maxWidth="full" borderRadius="large" overflow="hidden">
            <FailureNotice onRetry={retry} onClose={() => overlay.dispose()} />
          </Flex>
        </FlexCol>
      )}
    >
      {overlay.view}
    </ErrorBoundary>
  );
}
