/*
 * Frames content in a router with a single titled route. When the router is closed, the view whose
 * id the caller passed is closed. The layout decides on the frame: a stacked layout gets the
 * router as it is, a wider one gets it centred in a card.
 */
import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import type { ViewId } from '#core/modules/view-id.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { createNavigationKit } from '#ui/router/navigation-kit.tsx';

/**
 * Created once at module level, so that the component type stays the same between renders. A new
 * type each time would make React mount the content anew.
 */
const { Router } = createNavigationKit<{ overview: undefined }>();

interface ProfileOverlayProps {
  viewId: ViewId;
  title: string;
  children: ReactNode;
}

/** Fills a phone, and stands as a card over the views of a wide window. */
export const ProfileOverlay = createInjectedComponent(
  {
    name: 'ProfileOverlay',
    inject: { screen: $ScreenService, views: $ViewService },
    props: declareProps<ProfileOverlayProps>(),
  },
  function ProfileOverlay({ screen, views, viewId, title, children }) {
    const screens = (
      <Router rootPath="overview" onClose={() => views.closeView(viewId)}>
        <Router.Route path="overview" title={title}>
          {children}
        </Router.Route>
      </Router>
    );
    if (screen.isStackedLayout) return screens;
    // The card shrinks in a low window: in a parent 500 px high, 90% leaves 450 px instead of 560.
    return (
      <Flex flex={1} placeItems="center">
        <FlexCol
          bg="contentBg"
          width={480}
          height={560}
          maxHeight="90%"
          overflow="hidden"
          borderRadius="large"
          shadow="Shadow4"
        >
          {screens}
        </FlexCol>
      </Flex>
    );
  },
);
