import { useRef } from 'react';
import { channelViewId } from '#channel/service-ids.ts';
import { ViewPosition } from '#core/modules/view-config.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';

/**
 * Lets "back" and Escape shrink a drawer in full size. If the member has opened another view since, beside the channel
 * or in its place, that one is closed first. Views above the channel, such as profiles, are layers of their own.
 */
export function useBackToShrink(drawer: ChannelAppDrawerModel, views: ViewService): void {
  const isFull = drawer.state === 'full';
  const viewIds = views.visibleViews
    .filter(({ viewConfig }) => viewConfig.position !== ViewPosition.Overlay)
    .map(({ id }) => id);
  const earlierIds = useRef(viewIds);
  if (!isFull) earlierIds.current = viewIds;
  const isCovered = views.isViewInBackground(channelViewId, 'Main');
  const isNewest = viewIds.every(id => earlierIds.current.includes(id));
  useEscape(() => drawer.toggle(), { isOpen: isFull && isNewest && !isCovered });
}
