/*
 * Shows the overview of apps and, on a second route, the opened app. Both routes get the same
 * `GlobalAppsModel`, so an app opened from one can be shown and closed by the other.
 */
import { use } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import { AppViewer } from './app-viewer.tsx';
import { GlobalAppViewer } from './global-app-viewer.tsx';
import { GlobalAppsModel, type GlobalAppsProps } from './global-apps-model.ts';
import { globalAppsNavigation } from './global-apps-router.ts';

const { Router } = globalAppsNavigation;

const globalAppsTexts = defineTexts({
  overview: { id: 'global-apps', de: 'Global Apps', en: 'Global Apps' },
});

/** Shows all apps and games of the service, and above them the opened one. */
export function MainView() {
  // The context is null outside overlays. It is read here because the injected component below
  // takes the result as a plain prop, which its model can use too.
  return <GlobalApps isLayer={use(OverlayViewContext) !== null} />;
}

const GlobalApps = createInjectedComponent(
  { name: 'GlobalApps', model: GlobalAppsModel, inject: { i18n: $I18n }, props: declareProps<GlobalAppsProps>() },
  function GlobalApps({ model, i18n, isLayer }) {
    // A navigation that starts at 'apps' also closes the app in the model. Otherwise going back to
    // the overview would leave it open there.
    return (
      <Router rootPath="overview" onNavigate={({ oldPath }) => oldPath === 'apps' && model.closeApp()}>
        <Router.Route path="overview" title={i18n.format(globalAppsTexts.overview)} hideTitleBar>
          <GlobalAppViewer games={model} isLayer={isLayer} />
        </Router.Route>
        <Router.Route path="apps">
          <AppViewer games={model} isLayer={isLayer} />
        </Router.Route>
      </Router>
    );
  },
);
