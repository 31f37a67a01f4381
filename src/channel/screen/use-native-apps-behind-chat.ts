import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { observeEffect } from '#core/container/reactions.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { $NativeWebViewService, $OverlayService } from '#shell/service-ids.ts';

/** Some phones draw the channel's apps above the page, so they are hidden while something covers the chat. */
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
    return observeEffect({ name: 'Hide native apps behind overlays' }, () =>
      nativeApps.updateOverlayState(overlays.isAnyOverlayVisible ? 'visible' : 'hidden'),
    );
  }, [isEnabled, isInBackground, nativeApps, overlays]);
}
