import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { createViewRouter } from '#shell/views/view-router.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import smalltalkPicture from '#ui/pictures/mentor/tip-smalltalk.svg';
import sentPicture from '#ui/pictures/profile/message-sent.svg';
import type { ConversationParams } from './messenger-route-view-state.ts';
import { messengerViewId } from './service-ids.ts';

const { Router } = createViewRouter<{ overview: undefined; conversation: ConversationParams }>(messengerViewId);

const messenger = declareMessage({ id: 'NAVBAR_ITEM_MESSAGES' });
const title = declareMessage({ id: 'messenger.opens-soon.title' });
const description = declareMessage({ id: 'messenger.opens-soon.description' });
const conversation = declareMessage({ id: 'messenger.conversation.opens-soon.titlebar' });
const conversationTitle = declareMessage({ id: 'messenger.conversation.opens-soon.title' });

export const MessengerView = createInjectedComponent(
  { name: 'MessengerView', inject: { i18n: $I18n, screen: $ScreenService, views: $ViewService } },
  function MessengerView({ i18n, screen, views }) {
    return (
      <Router rootPath="overview" onClose={screen.isStackedLayout ? undefined : () => views.closeView(messengerViewId)}>
        <Router.Route path="overview" title={i18n.format(messenger)}>
          <EmptyState
            title={i18n.format(title)}
            description={i18n.format(description)}
            image={smalltalkPicture}
            imageWidth={88}
            imageHeight={88}
          />
        </Router.Route>
        <Router.Route path="conversation" title={i18n.format(conversation)}>
          <EmptyState title={i18n.format(conversationTitle)} image={sentPicture} imageWidth={96} imageHeight={60} />
        </Router.Route>
      </Router>
    );
  },
);
