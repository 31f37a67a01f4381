import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ContactFilterSettingsService } from '#settings/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { preloadAsides } from '../conversation/late-asides.ts';
import { messengerViewId } from '../service-ids.ts';
import { type MessengerRoutes, messengerNavigation } from './messenger-navigation.ts';
import { Conversation, messengerScreens } from './messenger-screens.tsx';

const { Router } = messengerNavigation;
const LONGEST_IDLE_WAIT_MS = 1000;
const paths = Object.keys(messengerScreens) as (keyof MessengerRoutes)[];

function preloadConversation(): void {
  Conversation.preload();
  preloadAsides();
}

/** The messenger with all its screens. */
export const MessengerView = createInjectedComponent(
  {
    name: 'MessengerView',
    inject: { i18n: $I18n, screen: $ScreenService, views: $ViewService, contactFilter: $ContactFilterSettingsService },
  },
  function MessengerView({ i18n, screen, views, contactFilter }) {
    const logEvent = useLogEvent();
    useEffect(() => runWhenIdle(preloadConversation, LONGEST_IDLE_WAIT_MS), []);
    useEffect(() => void contactFilter.loadContactFilterSettings(), [contactFilter]);
    return (
      <Router rootPath="overview" onClose={screen.isStackedLayout ? undefined : () => views.closeView(messengerViewId)}>
        {paths.map(path => {
          const { title, leaving, Screen, opensBeside = false } = messengerScreens[path];
          return (
            <Router.Route
              key={path}
              path={path}
              title={title && i18n.format(title)}
              preventSplitView={!opensBeside}
              onNavIconPress={leaving && (() => logEvent(...leaving))}
            >
              <Screen />
            </Router.Route>
          );
        })}
      </Router>
    );
  },
);
