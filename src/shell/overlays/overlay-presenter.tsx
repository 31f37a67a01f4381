import { Fragment } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $NativeWebViewService, $OverlayService } from '../service-ids.ts';
import { NativeOverlayFrame } from './native-overlay-frame.tsx';

/** Draws everything that lies over the views, each above the earlier ones. */
export const OverlayPresenter = createInjectedComponent(
  { name: 'OverlayPresenter', inject: { overlays: $OverlayService, nativeWebViews: $NativeWebViewService } },
  function OverlayPresenter({ overlays, nativeWebViews }) {
    return overlays.overlays.map(({ id, view, backgroundType }) =>
      nativeWebViews.isEnabled ? (
        <NativeOverlayFrame key={id} backgroundType={backgroundType}>
          {view}
        </NativeOverlayFrame>
      ) : (
        <Fragment key={id}>{view}</Fragment>
      ),
    );
  },
);
