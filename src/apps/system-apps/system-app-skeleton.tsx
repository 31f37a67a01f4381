/*
 * Fills the place of an app that isn't there yet or couldn't be opened. It takes the same props as
 * the app's host, and whether `onRetry` is set decides between waiting and failure.
 */
import { use } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $NavBarRegistry } from '#shell/service-ids.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { NavIcon } from '#ui/router/nav-icon.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import type { SystemAppProps } from './system-app-host-model.ts';

interface SystemAppSkeletonProps extends SystemAppProps {
  /** Set if the app couldn't be opened. */
  onRetry?: () => void;
}

/** Shown until an app has loaded, with a button to leave. */
export const SystemAppSkeleton = createInjectedComponent(
  { name: 'SystemAppSkeleton', inject: { navBar: $NavBarRegistry }, props: declareProps<SystemAppSkeletonProps>() },
  function SystemAppSkeleton({ navBar, viewId, skeleton, onAppClose, onRetry }) {
    const overlay = use(OverlayViewContext);
    // An app that fills an overlay closes the overlay. One that is only a part of it calls
    // `onAppClose`, and without that there is no close button.
    const close = viewId && overlay ? () => overlay.close() : onAppClose;
    // A view in the bottom bar can be left through the bar, so it gets no close button.
    const isTab = !overlay && viewId && navBar.viewInsideBottomNav(viewId);
    // A custom skeleton has no way to retry, so after a failure the standard page replaces it.
    if (skeleton && !onRetry) return skeleton;
    return (
      <FlexCol position="absolute" inset={0} bg="contentBg">
        <TitleBar
          title=""
          fillBackground
          navIcon={close && !isTab && <NavIcon navIconStyle="close" onPress={close} />}
        />
        {onRetry ? <FailureNotice onRetry={onRetry} /> : <ScreenPlaceholder />}
      </FlexCol>
    );
  },
);
