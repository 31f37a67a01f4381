/*
 * Draws the label row in an otherwise empty box of the banner's size, and steers the banner itself
 * through calls to the ad kit. The effects run in the order written: the banner is added to the
 * view, then aligned, then reloaded. While adVisible is false the box keeps its space, but no
 * banner is requested.
 */
import { useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $NativeShell, $ScreenService } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import type { NativeAdzoneProps } from '../ads-service.ts';
import { nativeBannerSizes } from '../native-banner-sizes.ts';
import { AdLabelRow, adLabelRowHeight } from './ad-label-row.tsx';

/** Reserves the space over which the phone draws a banner. */
export const NativeAdzone = createInjectedComponent(
  {
    name: 'NativeAdzone',
    inject: { shell: $NativeShell, screen: $ScreenService },
    props: declareProps<NativeAdzoneProps>(),
  },
  function NativeAdzone({ shell: { ads }, screen: { isLandscape }, bannerId, adVisible, location = 'top' }) {
    const isAtBottom = location === 'bottom';
    useEffect(() => {
      if (!adVisible) return;
      ads.addPlacementToView(bannerId);
      // Runs on unmount, when adVisible turns false, and before another bannerId is added.
      return () => void ads.removePlacementFromView(bannerId);
    }, [ads, bannerId, adVisible]);

    // biome-ignore lint/correctness/useExhaustiveDependencies: the phone forgets the banner's position when it is turned
    useEffect(() => {
      if (adVisible) ads.setPlacementAlignment(bannerId, isAtBottom ? 'BottomCenter' : 'TopCenter');
    }, [ads, bannerId, adVisible, isAtBottom, isLandscape]);

    // Kept apart from the alignment effect, so that turning the phone doesn't force a reload.
    useEffect(() => {
      if (!adVisible) return;
      ads.setPlacementContentGravity(bannerId, 'Center');
      ads.reloadPlacementForced(bannerId, true);
    }, [ads, bannerId, adVisible]);

    const { width, height } = nativeBannerSizes[bannerId];
    // For example, 53 + 24 = 77 for the banner on the profile.
    const heightWithLabel = height + adLabelRowHeight;
    // The label sits on the side facing the page content: above a banner at the bottom, below one
    // at the top.
    return (
      <FlexCol
        width={width}
        height={isAtBottom ? `calc(${heightWithLabel}px + env(safe-area-inset-bottom))` : heightWithLabel}
        flexShrink={0}
        alignSelf="center"
        justifyContent={isAtBottom ? 'flex-start' : 'flex-end'}
      >
        <AdLabelRow />
      </FlexCol>
    );
  },
);
