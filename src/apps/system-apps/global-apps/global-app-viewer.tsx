/*
 * Shows the overview of apps and moves on to the game screen when the model reports a new game.
 * The overview's events go to the same model, which stores favourites and opens links. The router
 * keeps the overview and the game as separate screens, so this component only triggers the change
 * and doesn't draw the game.
 */
import { useEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { observeEffect } from '#core/container/reactions.ts';
import { $ViewService } from '#shell/service-ids.ts';
import type { AppInstance } from '../../bridge/app-instance.ts';
import { globalAppsViewId } from '../../service-ids.ts';
import { GenericSystemApp } from '../generic-system-app.tsx';
import type { GlobalAppsModel, GlobalAppsProps } from './global-apps-model.ts';
import { globalAppsNavigation } from './global-apps-router.ts';

interface GlobalAppViewerProps extends GlobalAppsProps {
  games: GlobalAppsModel;
}

/** Shows the service's overview of apps and games. A game that opens is shown above it. */
export const GlobalAppViewer = createInjectedComponent(
  { name: 'GlobalAppViewer', inject: { views: $ViewService }, props: declareProps<GlobalAppViewerProps>() },
  function GlobalAppViewer({ views, games, isLayer }) {
    const navigate = globalAppsNavigation.useNavigate();
    useEffect(() => {
      // Lives as long as the effect, so it survives each rerun of the observer but starts empty
      // after a new mount.
      let shownApp: AppInstance | undefined;
      return observeEffect({ name: 'Show the game that has opened' }, () => {
        const { app } = games;
        // A game that arrives too early isn't remembered yet, so it is shown when the view becomes
        // ready and the observer runs again. After a game has closed, the next one is a different
        // instance and navigates again.
        if (!app || app === shownApp || !games.isReadyForApp) return;
        shownApp = app; // navigates only once per game, so that the member can return to the overview
        navigate('apps');
      });
    }, [games, navigate]);

    return (
      <GenericSystemApp
        appId="globalAppOverview"
        viewId={globalAppsViewId}
        viewType="sidebar"
        customSlashCommand={isLayer ? '/applist openOverview:overlay' : '/applist'}
        onAppClose={() => views.closeViewAndTryOpenParent(globalAppsViewId)}
        onAppEvent={event => games.handleAppEvent(event)}
      />
    );
  },
);
