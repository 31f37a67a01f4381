/*
 * Draws the messenger in one of two forms, depending on the environment. Normally a router shows
 * the screens of `messengerScreens`, beginning with the overview, and the code of the conversation
 * is preloaded when the browser is idle. In the sidebar of the desktop edition only the list is
 * drawn, and a chosen conversation is handed to the host instead of the router. The contact filter
 * settings are loaded in both forms.
 */
import { useEffect } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $Environment, $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ContactFilterSettingsService } from '#settings/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { preloadAsides } from '../conversation/late-asides.ts';
import { conversationOpenedTrace } from '../conversation-events.ts';
import type { OpenConversation } from '../overview/messenger-list.tsx';
import { messengerViewId } from '../service-ids.ts';
import { type MessengerRoutes, messengerNavigation } from './messenger-router.ts';
import { Conversation, messengerScreens, messengerTexts } from './messenger-screens.tsx';

const { Router } = messengerNavigation;
const LONGEST_IDLE_WAIT_MS = 1000;
/**
 * `Object.keys` is typed as string[], so the cast is needed. It holds because the table is a
 * record over exactly these keys.
 */
const paths = Object.keys(messengerScreens) as (keyof MessengerRoutes)[];

/**
 * Fetches the code of the conversation and its asides ahead of time, so that opening the first
 * conversation needn't wait for it.
 */
function preloadConversation(): void {
  Conversation.preload();
  preloadAsides();
}

const MessengerScreens = createInjectedComponent(
  {
    name: 'MessengerScreens',
    inject: { i18n: $I18n, screen: $ScreenService, views: $ViewService, environment: $Environment },
  },
  function MessengerScreens({ i18n, screen, views, environment }) {
    const logEvent = useLogEvent();
    // Runs once per mount. The result of `runWhenIdle` is returned to React as the effect's
    // cleanup.
    useEffect(() => runWhenIdle(preloadConversation, LONGEST_IDLE_WAIT_MS), []);
    // The windows of the desktop edition contain nothing else, so the messenger can't be closed there.
    const canBeClosed = !screen.isStackedLayout && !environment.messengerSystemAppInterface;
    // Without `onClose` the router has no way to close the view, as in the stacked layout and the
    // desktop edition.
    return (
      <Router rootPath="overview" onClose={canBeClosed ? () => views.closeView(messengerViewId) : undefined}>
        {paths.map(path => {
          // The conversation sets `opensBeside`, so `preventSplitView` is false for it. The
          // archive leaves it out, so the default makes it true.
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

const OspraOverviewListWrapper = createLateComponent(
  async () => (await import('../desktop/ospra-overview-list-wrapper.tsx')).OspraOverviewListWrapper,
  drawsNothing,
);

const appletSidebarOpenEvent = createAnalyticsEvent(
  AnalyticsCategory.MessengerAppletSidebar,
  'AppletSidebar_OpenConversation',
);

/** The messenger, or only its list next to the desktop edition's chat. */
export const MessengerView = createInjectedComponent(
  {
    name: 'MessengerView',
    inject: { i18n: $I18n, environment: $Environment, contactFilter: $ContactFilterSettingsService },
  },
  function MessengerView({ i18n, environment, contactFilter }) {
    // `void` discards the result, because an effect may only return a cleanup function.
    useEffect(() => void contactFilter.loadContactFilterSettings(), [contactFilter]);
    const { messengerSystemAppInterface: host, isOspraSidebarOverview } = environment;
    // Both are needed for the list alone: a desktop window that isn't the sidebar still gets all
    // screens.
    if (!host || !isOspraSidebarOverview) return <MessengerScreens />;
    const openConversation: OpenConversation = (conversationId, index) => {
      conversationOpenedTrace.start();
      // The index starts at 0 but the reported position at 1, so the first row gives
      // `OpenConversation_ClickPosition1`.
      appletSidebarOpenEvent.track(`OpenConversation_ClickPosition${index + 1}`);
      host.executeOpenMessengerSlashCommand(conversationId);
    };
    return (
      <OspraOverviewListWrapper
        title={i18n.format(messengerTexts.title)}
        openConversation={openConversation}
        systemAppClient={host.client}
      />
    );
  },
);
