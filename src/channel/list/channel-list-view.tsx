import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $SettingsComponents } from '#settings/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { channelListViewId } from '../service-ids.ts';
import './channel-list.css';
import { channelListNavigation } from './channel-list-router.ts';
import { channelListTexts } from './channel-list-texts.ts';
import { CategoryScreen } from './overview/category-screen.tsx';
import { Overview } from './overview/overview.tsx';

const { Router } = channelListNavigation;

const allChannelsEvent = createAnalyticsEvent(AnalyticsCategory.ChannelSelectionAll, 'All_CategoryOverview');

/** The list in which members find and join channels. */
export const ChannelListView = createInjectedComponent(
  {
    name: 'ChannelListView',
    inject: { i18n: $I18n, screen: $ScreenService, settings: $SettingsComponents, views: $ViewService },
  },
  function ChannelListView({ i18n, screen, settings, views }) {
    const logEvent = useLogEvent();
    const close = () => {
      logEvent('ChannelSelection_Navigation', 'Titlebar_Close');
      views.closeView(channelListViewId);
    };
    return (
      <Router
        rootPath="overview"
        onClose={screen.isStackedLayout ? undefined : close}
        onNavigate={({ oldPath }) => oldPath === 'category' && allChannelsEvent.track('CategoryOverview_Closed')}
      >
        <Router.Route path="overview" title={i18n.format(channelListTexts.header)}>
          <Overview />
        </Router.Route>
        <Router.Route path="category">
          <CategoryScreen />
        </Router.Route>
        <Router.Route path="channel-list-settings" title={i18n.format(screenTitles.settingsTitle)}>
          <settings.ChannelListSettings />
        </Router.Route>
      </Router>
    );
  },
);
