import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ChannelAppViewer, $ChannelAppViewerAnimationService } from '../service-ids.ts';
import { type DrawerArea, drawerHeightFraction } from './drawer-geometry.ts';

/**
 * Keeps the drawer from covering the messages. Below a full drawer, the messages keep the size they have beside a
 * smaller one, which avoids a new layout.
 */
export const ChannelAppViewerBackgroundSpacer = createInjectedComponent(
  {
    name: 'ChannelAppViewerBackgroundSpacer',
    inject: { viewer: $ChannelAppViewer, animation: $ChannelAppViewerAnimationService },
    props: declareProps<DrawerArea>(),
  },
  function ChannelAppViewerBackgroundSpacer({ viewer, animation, ...area }) {
    const state = animation.state === 'full' ? 'split' : animation.state;
    const height = area.maxHeight * drawerHeightFraction(state, area, viewer.activeApp);
    return state !== 'hidden' && <div style={{ flexShrink: 0, height }} />;
  },
);
