/*
 * Picks the one screen that fills the client, going by the `kind` of the model's `viewState`. The
 * state is read inside an observer, so a change of it swaps the screen although the `model` prop
 * stays the same.
 */
import { namedObserver } from '#core/container/named-observer.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import { LoggedOutArea } from '#shell/logged-out/logged-out-area.tsx';
import { $LoggedInAreaService } from '#shell/service-ids.ts';
import type { AppWithProvidersModel } from './app-with-providers-model.ts';

/** Loaded on demand, because few members ever see it. */
const SessionErrorScreen = createLateComponent(
  async () => (await import('#connection/session-error/refresh-session-error-screen.tsx')).RefreshSessionErrorScreen,
);

/** Loaded during the login, because it isn't needed before. */
const LoggedInLayout = createLazyServiceComponent({
  service: $LoggedInAreaService,
  selector: area => area.LoggedInLayout,
  loading: LoadingScreen,
});

export const AppRootViews = namedObserver(
  'AppRootViews',
  function AppRootViews({ model }: { model: AppWithProvidersModel }) {
    const view = model.viewState;
    console.debug('AppRootViews', view.kind);
    // There is no default case: a kind without its own branch would render nothing.
    switch (view.kind) {
      case 'loggedOut':
        return <LoggedOutArea />;
      case 'loading':
        return <LoadingScreen />;
      // While the layout is still being fetched, this shows the same `LoadingScreen` as the case
      // above, so the change of kind isn't visible yet.
      case 'loggedIn':
        return <LoggedInLayout />;
      case 'error':
        return <SessionErrorScreen refreshSessionError={view.error} />;
    }
  },
);
