import { useRef } from 'react';
import { channelViewId } from '#channel/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { useEscape } from '#ui/overlays/escape-key.ts';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';

/**
 * Lets "back" and Escape shrink a drawer in full size. If the member has opened another view since, beside the channel
 * or above it, that one is closed first.
 */
export function useBackToShrink(drawer: ChannelAppDrawerModel, views: ViewService): void {
  const isFull = drawer.state === 'full';
  const viewIds = views.visibleViews.map(({ id }) => id);
  const earlierIds = useRef(viewIds);
  if (!isFull) earlierIds.current = viewIds;
  const isCovered = views.isViewInBackground(channelViewId, 'Main');
  const isNewest = viewIds.every(id => earlierIds.current.includes(id));
  useEscape(() => drawer.toggle(), { isOpen: isFull && isNewest && !isCovered });
}
