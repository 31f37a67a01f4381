/*
 * Lays the drawer's apps out side by side and lets a swipe on the background act on them. The
 * viewer supplies the apps and the active index, the drawer model the measurements, and each
 * AppItem gets only its side relative to the active app.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ArrivalCover } from '#ui/layout/arrival-cover.tsx';
import { userContentLineHeight } from '../frame/user-content-line-height.ts';
import { useNativeContainer } from '../native/use-native-container.ts';
import { $ChannelAppViewer } from '../service-ids.ts';
import { AppItem } from './app-item.tsx';
import type { ChannelAppDrawerModel } from './channel-app-drawer-model.ts';
import { useBackgroundAppSwipe } from './use-background-app-swipe.ts';

interface AppPagesProps {
  drawer: ChannelAppDrawerModel;
}

/**
 * Renders all open apps of the drawer; the inactive ones are moved aside. The order of the elements never changes,
 * because moving a frame reloads it.
 */
export const AppPages = createInjectedComponent(
  { name: 'AppPages', inject: { viewer: $ChannelAppViewer }, props: declareProps<AppPagesProps>() },
  function AppPages({ viewer, drawer }) {
    const { style, ...swipe } = useBackgroundAppSwipe(drawer);
    // The line above a user's app takes its height from the top of the page, so the room below
    // shrinks by the same amount.
    const getRoom = () => {
      const top = viewer.activeApp?.isUserApp ? userContentLineHeight : 0;
      return { top, height: drawer.page.height - top };
    };
    // The text changes with the resting place and also with the top offset, as when switching to a
    // user's app in an unmoved drawer. It is empty or undefined while there is no resting place.
    const pages = useNativeContainer(() => drawer.restingPlace && `${drawer.restingPlace} ${getRoom().top}`, getRoom);
    // With index 1 active among four apps, the places are -1, 0, 1 and 1. The height comes after
    // the swipe's style and overrides one set there.
    return (
      <div ref={pages} className="Mur-AppPages" {...swipe} style={{ ...style, height: drawer.pageHeight }}>
        {viewer.apps.map((app, index) => (
          <AppItem key={app.uniqueId} drawer={drawer} app={app} place={Math.sign(index - viewer.activeAppIndex)} />
        ))}
        <ArrivalCover key={viewer.apps[viewer.activeAppIndex]?.uniqueId} />
      </div>
    );
  },
);
