import { useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { watchValue } from '#core/container/reactions.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { $NativeWebViewService } from '#shell/service-ids.ts';

/**
 * Reports the position of the apps to phones that draw them natively, each time it has settled. Returns a ref for the
 * element that contains the apps. `getRoom` returns the part of its height that they may use, in px.
 */
export function useNativeContainer(
  getRestingPlace: () => unknown,
  getRoom: () => { readonly top: number; readonly height: number },
) {
  const pages = useRef<HTMLDivElement>(null);
  const { webviews } = useService($NativeShell);
  const { isEnabled } = useService($NativeWebViewService);

  // biome-ignore lint/correctness/useExhaustiveDependencies: changes of the position are observed
  useEffect(() => {
    if (!isEnabled) return;
    const report = () => {
      if (!pages.current) return;
      const { x, y, width } = pages.current.getBoundingClientRect();
      const { top, height } = getRoom();
      webviews.updateContainerLayout({ x, y: y + top, width, height });
    };
    return watchValue(
      { name: 'Report the position of the apps to the native shell', fireImmediately: true },
      getRestingPlace,
      place => {
        if (place) requestAnimationFrame(report);
      },
    );
  }, [isEnabled, webviews]);
  return pages;
}
