import { Fragment, type ReactNode, useEffect } from 'react';
import { $AppService } from '#apps/service-ids.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $ModuleService } from '#core/modules/module-service.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $KeyboardService, $Mv3Firebase, $NativeShell } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { OverlayPresenter } from '../overlays/overlay-presenter.tsx';
import { $LoggedInAreaService, $NotificationsComponents, $ViewService } from '../service-ids.ts';
import { LayoutView } from '../views/layout-view.tsx';

const SystemAppOverlayPresenter = createLazyServiceComponent({
  service: $AppService,
  selector: apps => apps.SystemAppOverlayPresenter,
});

/** The page below the overlays. It can't be focused or pressed while a view covers it. */
const Page = createInjectedComponent(
  { name: 'Page', inject: { views: $ViewService }, props: declareProps<{ children: ReactNode }>() },
  function Page({ views, children }) {
    return (
      <div className="Mur-FlexCol flex-1 minHeight-0" inert={views.isCovered}>
        {children}
      </div>
    );
  },
);

/** Everything that members see after the login. */
export const LoggedInView = createInjectedComponent(
  {
    name: 'LoggedInView',
    inject: {
      area: $LoggedInAreaService,
      modules: $ModuleService,
      keyboard: $KeyboardService,
      shell: $NativeShell,
      firebase: $Mv3Firebase,
      environment: $Environment,
      connection: $AuthenticatedClientService,
    },
  },
  function LoggedInView({ area: { Nav }, modules, keyboard, shell, firebase, environment, connection }) {
    useEffect(() => environment.messengerSystemAppInterface?.client.triggerAppReadiness(), [environment]);
    useEffect(() => {
      keyboard.setViewNotResizing().catch(() => {});
      keyboard.dismissKeyboard();
    }, [keyboard]);
    useEffect(() => reportConnectionType(shell, firebase), [shell, firebase]);

    const NotificationBarProvider = modules.getService($NotificationsComponents)?.NotificationBarProvider ?? Fragment;
    // The desktop edition has its own navigation.
    const Navigation = environment.messengerSystemAppInterface ? Fragment : Nav;
    return (
      <NotificationBarProvider>
        <FlexCol size="full" position="relative">
          <Page>
            <Navigation>
              <LayoutView />
            </Navigation>
          </Page>
          <OverlayPresenter />
          {connection.firstScreen.isShown && <SystemAppOverlayPresenter />}
        </FlexCol>
      </NotificationBarProvider>
    );
  },
);

/** Reports the type of the connection to analytics. Returns a function that removes it again. */
function reportConnectionType({ network }: NativeShell, { analytics }: Mv3Firebase) {
  network.getConnectionType().then(
    type => analytics.setUserProperties({ ConnectionType: `${type} - ${effectiveConnectionType()}` }),
    () => {}, // the type stays unknown
  );
  return () => analytics.setUserProperties({ ConnectionType: null });
}

function effectiveConnectionType(): string {
  const { connection } = navigator as { connection?: { effectiveType?: string } };
  return connection?.effectiveType ?? 'unknown';
}
