import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { $ContactFilterSettingsService, settingsViewId } from './service-ids.ts';
import { Router, type SettingsPath } from './settings-router.ts';
import { settingsScreens } from './settings-screens.tsx';
import { openedByChannelPath } from './settings-view-state.ts';

const paths = Object.keys(settingsScreens) as SettingsPath[];

export const SettingsMainView = createInjectedComponent(
  {
    name: 'SettingsMainView',
    inject: { views: $ViewService, i18n: $I18n, contactFilter: $ContactFilterSettingsService },
  },
  function SettingsMainView({ views, i18n, contactFilter }) {
    useEffect(() => void contactFilter.loadContactFilterSettings(), [contactFilter]);
    const logEvent = useLogEvent();
    const closeView = () => views.closeViewAndTryOpenParent(settingsViewId);

    const drawRoute = (path: SettingsPath) => {
      const { title, leaving, Screen, ...bar } = settingsScreens[path];
      return (
        <Router.Route
          key={path}
          path={path}
          {...bar}
          title={typeof title === 'object' ? i18n.format(title) : title}
          onNavIconPress={event => {
            if (leaving) logEvent(...leaving);
            if (path !== openedByChannelPath) return;
            event.preventDefault();
            closeView();
          }}
        >
          <Screen />
        </Router.Route>
      );
    };

    return (
      <FlexCol size="full">
        <Router rootPath="Overview" onClose={closeView}>
          {paths.map(drawRoute)}
        </Router>
      </FlexCol>
    );
  },
);
