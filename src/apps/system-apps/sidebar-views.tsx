/*
 * Shows the smiley trade app in its own view and leaves that view when the app closes.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { smileyTradeViewId } from '../service-ids.ts';
import { GenericSystemApp } from './generic-system-app.tsx';

/** Where members buy, sell and swap their smileys. */
export const SmileyTradeView = createInjectedComponent(
  { name: 'SmileyTradeView', inject: { views: $ViewService } },
  function SmileyTradeView({ views }) {
    // The same view id is used for hosting and for closing, so that the app closes the view it
    // fills.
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
