/*
 * Draws the settings view: a router with the overview as its root and one route for each page
 * passed in. Because the routes come from data, a feature's page is treated just like an own one.
 * The icon in the title bar reports the page's event, and for one path it also closes the whole
 * view.
 */
import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { SettingsOverview } from './overview/settings-overview.tsx';
import { $ContactFilterSettingsService, settingsViewId } from './service-ids.ts';
import type { SettingsPage } from './settings-page.ts';
import { settingsNavigation } from './settings-router.ts';
import { openedByChannelPath } from './settings-view-state.ts';

const { Router } = settingsNavigation;

interface SettingsMainViewProps {
  pages: readonly SettingsPage[];
}

export const SettingsMainView = createInjectedComponent(
  {
    name: 'SettingsMainView',
    inject: { views: $ViewService, i18n: $I18n, contactFilter: $ContactFilterSettingsService },
    props: declareProps<SettingsMainViewProps>(),
  },
  function SettingsMainView({ views, i18n, contactFilter, pages }) {
    // An effect may return only a cleanup function, so `void` drops the result of the call.
    useEffect(() => void contactFilter.loadContactFilterSettings(), [contactFilter]);
    const logEvent = useLogEvent();
    const closeView = () => views.closeViewAndTryOpenParent(settingsViewId);

    // `link` is taken out because it describes the row in the overview. What remains in `bar` goes
    // to the route as it is.
    const drawPage = ({ path, title, leaving, Screen, link: _link, ...bar }: SettingsPage) => (
      <Router.Route
        key={path}
        path={path}
        {...bar}
        title={typeof title === 'object' ? i18n.format(title) : title}
        onNavIconPress={event => {
          // Pages without `leaving`, such as 'DisplaySettings', report nothing.
          if (leaving) logEvent(...leaving);
          // Other pages keep the router's own handling. This one was opened by a channel, so its
          // icon closes the view instead.
          if (path !== openedByChannelPath) return;
          event.preventDefault();
          closeView();
        }}
      >
        <Screen />
      </Router.Route>
    );

    return (
      <FlexCol size="full">
        <Router rootPath="Overview" onClose={closeView}>
          <Router.Route
            path="Overview"
            title={i18n.format(screenTitles.settingsTitle)}
            onNavIconPress={() => logEvent('Settings_Overview', 'Titlebar_Close')}
          >
            <SettingsOverview pages={pages} />
          </Router.Route>
          {pages.map(drawPage)}
        </Router>
      </FlexCol>
    );
  },
);
