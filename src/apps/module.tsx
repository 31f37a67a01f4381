/*
 * Declares the apps module in two stages. What the client needs from the start is bound in
 * loadStatic: the view for app windows and the provider that readies the evergreen data. The
 * remaining services come from a dynamic import in load. The view can be registered early because
 * its component is taken from the app service, so the code of the window isn't imported here.
 */
import { userDataModule } from '#connection/module.tsx';
import { createAppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { paymentModule } from '#engagement/premium/module.tsx';
import { settingsModule } from '#settings/module.tsx';
import { deepLinkingModule } from '#shell/deep-links/module.tsx';
import { loggedInAreaModule } from '#shell/module.tsx';
import { notificationsModule } from '#shell/notifications/module.tsx';
import { $AppLoadingProvider, $ViewProvider } from '#shell/service-ids.ts';
import { EvergreenDataService } from './evergreen/evergreen-data-service.ts';
import { ModalAppViewState } from './modal/modal-app-view-state.ts';
import { $AppService, $EvergreenDataService, appsServiceIds, appViewId } from './service-ids.ts';

/**
 * Stands in for the component of the same name that the app service holds, and draws nothing while
 * that service is loading.
 */
const ModalAppView = createLazyServiceComponent({
  service: $AppService,
  loading: drawsNothing,
  selector: apps => apps.ModalAppView,
});

const appView: ViewConfig<ModalAppViewState> = {
  viewId: appViewId,
  position: ViewPosition.Overlay,
  allowMultipleOverlays: true,
  endsWhenClosed: true,
  isSystemApp: true,
  loadState: ModalAppViewState.fromPersistedViewState,
  // The key makes React mount a new component for another instance. ModalAppView looks up its app
  // just once per mount, so without the key it would keep the previous app.
  render: ({ appId, uniqueId, showTitleBar }) => ({
    mainView: <ModalAppView key={uniqueId} {...{ appId, uniqueId, showTitleBar }} />,
  }),
};

export const appsModule = new ModuleDefinition({
  name: 'Apps module',
  dependencies: [
    userDataModule,
    paymentModule,
    notificationsModule,
    loggedInAreaModule,
    settingsModule,
    deepLinkingModule,
  ],
  providedServices: appsServiceIds,
  loadStatic: ({ globalScope, loggedInScope }) => {
    globalScope.bind($ViewProvider).toConstant({ registerViews: registry => registry.registerView(appView) });
    // bound here instead of in the late module, because the client can't show anything before this service is ready
    loggedInScope.bind($EvergreenDataService).toSingleton(EvergreenDataService);
    // Gets the id of the service and a function instead of an instance, because this binding is
    // global while the service belongs to the logged-in scope.
    globalScope
      .bind($AppLoadingProvider)
      .toConstant(createAppLoadingProvider($EvergreenDataService, evergreen => evergreen.init()));
  },
  load: { from: async () => (await import('./services.ts')).appsServices },
});
