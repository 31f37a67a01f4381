import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { createViewRouter } from '#shell/views/view-router.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import talkPicture from '#ui/pictures/mentor/talk.svg';
import { channelListViewId } from '../service-ids.ts';

const { Router } = createViewRouter<{ overview: undefined }>(channelListViewId);

const header = declareMessage({ id: 'HEADER_OVERVIEW' });
const title = declareMessage({ id: 'channel-list.opens-soon.title' });
const description = declareMessage({ id: 'channel-list.opens-soon.description' });

export const ChannelListView = createInjectedComponent(
  { name: 'ChannelListView', inject: { i18n: $I18n, screen: $ScreenService, views: $ViewService } },
  function ChannelListView({ i18n, screen, views }) {
    return (
      <Router
        rootPath="overview"
        onClose={screen.isStackedLayout ? undefined : () => views.closeView(channelListViewId)}
      >
        <Router.Route path="overview" title={i18n.format(header)}>
          <EmptyState
            title={i18n.format(title)}
            description={i18n.format(description)}
            image={talkPicture}
            imageWidth={105}
            imageHeight={78}
          />
        </Router.Route>
      </Router>
    );
  },
);
