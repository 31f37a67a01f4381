import { use } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import { globalAppsViewId, smileyTradeViewId } from '../service-ids.ts';
import { GenericSystemApp } from './generic-system-app.tsx';

/** All games and apps that the service has. */
export const GlobalAppsView = createInjectedComponent(
  { name: 'GlobalAppsView', inject: { views: $ViewService } },
  function GlobalAppsView({ views }) {
    const isInOverlay = use(OverlayViewContext) !== null;
    return (
      <GenericSystemApp
        appId="globalAppOverview"
        viewId={globalAppsViewId}
        viewType="sidebar"
        customSlashCommand={isInOverlay ? '/applist openOverview:overlay' : '/applist'}
        onAppClose={() => views.closeViewAndTryOpenParent(globalAppsViewId)}
      />
    );
  },
);

/** Where members buy, sell and swap their smileys. */
export const SmileyTradeView = createInjectedComponent(
  { name: 'SmileyTradeView', inject: { views: $ViewService } },
  function SmileyTradeView({ views }) {
    return (
      <GenericSystemApp
        appId="SmileyAuctionApp"
        viewId={smileyTradeViewId}
        viewType="sidebar"
        onAppClose={() => views.closeViewAndTryOpenParent(smileyTradeViewId)}
      />
    );
  },
);
