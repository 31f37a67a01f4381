/*
 * Tells the native app layer whether the chat is in the background and, while it is in front,
 * whether an overlay covers it. With the layer disabled, nothing is reported.
 */
import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { observeEffect } from '#core/container/reactions.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $NativeWebViewService, $OverlayService } from '#shell/service-ids.ts';

/** Hides the channel's apps while something covers the chat. Only needed on phones that draw them above the page. */
export function useNativeAppsBehindChat(isInBackground: boolean): void {
  const nativeApps = useService($NativeWebViewService);
  const overlays = useService($OverlayService);
  const { isEnabled } = nativeApps;

  useEffect(() => {
    if (!isEnabled) return;
    nativeApps.updateBackgroundState(isInBackground ? 'background' : 'active');
    if (isInBackground) {
      blurActiveElement();
      return;
    }
    // Overlays are watched only while the chat is in front. React runs the returned function as
    // cleanup before the next run of the effect and on unmounting.
    return observeEffect({ name: 'Hide native apps behind overlays' }, () =>
      nativeApps.updateOverlayState(overlays.isAnyOverlayVisible ? 'visible' : 'hidden'),
    );
  }, [isEnabled, isInBackground, nativeApps, overlays]);
}
