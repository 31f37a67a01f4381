import { useEffect } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { MessengerOverview } from '../overview/messenger-overview.tsx';
import { messengerViewId } from '../service-ids.ts';
import { messengerNavigation } from './messenger-navigation.ts';

const { Router } = messengerNavigation;

const texts = defineTexts({
  title: { id: 'MESSENGER_TITLE', de: 'Messenger', en: 'Messenger' },
});

const Conversation = createLateComponent(
  () => import('../conversation/conversation.tsx').then(({ Conversation }) => Conversation),
  drawsNothing,
);

const LONGEST_IDLE_WAIT_MS = 1000;

/** The messenger with all its screens. */
export const MessengerView = createInjectedComponent(
  { name: 'MessengerView', inject: { i18n: $I18n, screen: $ScreenService, views: $ViewService } },
  function MessengerView({ i18n, screen, views }) {
    useEffect(() => runWhenIdle(Conversation.preload, LONGEST_IDLE_WAIT_MS), []);
    return (
      <Router rootPath="overview" onClose={screen.isStackedLayout ? undefined : () => views.closeView(messengerViewId)}>
        <Router.Route path="overview" title={i18n.format(texts.title)} preventSplitView>
          <MessengerOverview />
        </Router.Route>
        <Router.Route path="conversation">
          <Conversation />
        </Router.Route>
      </Router>
    );
  },
);
