/*
 * Derives the visibility of each app from the drawer's state, the channel view and the active app,
 * and passes it to the app's page and to the native web views. It runs as one effect.
 */
import { channelViewId } from '#channel/service-ids.ts';
import { observeEffect } from '#core/container/reactions.ts';
import type { NativeWebViewService } from '#shell/native/native-web-view-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { ChannelAppViewer } from '../viewers/channel-app-viewer.ts';
import type { ChannelAppViewerAnimationService } from './channel-app-viewer-animation-service.ts';

interface Services {
  readonly viewer: ChannelAppViewer;
  readonly animation: ChannelAppViewerAnimationService;
  readonly views: ViewService;
  readonly nativeWebViews: NativeWebViewService;
}

/**
 * Tells each app in the drawer whether it is visible, so that the others can save energy. Returns a function that stops
 * this.
 */
export function reportAppVisibility({ viewer, animation, views, nativeWebViews }: Services): () => void {
  return observeEffect({ name: 'Watch visibility of apps' }, () => {
    const { state } = animation;
    // Sizes don't matter here: "split" and "full" both become "visible".
    const drawerState = state === 'hidden' || state === 'minimized' ? state : 'visible';
    const isSeen = drawerState === 'visible' && !views.isViewInBackground(channelViewId, 'Main');
    nativeWebViews.updateAppDrawerState(drawerState);
    for (const app of viewer.apps) {
      const isActive = app === viewer.activeApp;
      // Repeating a state is harmless, because AppInstance posts an event only on a change.
      app.updateVisibleStatus(isSeen && isActive ? 'active' : 'background');
      // Depends on the active app alone; the drawer's state was reported separately above.
      nativeWebViews.updateState(app, isActive ? 'active' : 'inactive');
    }
  });
}
