import { use } from 'react';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import { LoadingScreen } from '#ui/feedback/loading-screen.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { SystemAppHostModel, type SystemAppHostProps, type SystemAppProps } from './system-app-host-model.ts';

/** Shows an app of the service as a part of the client. It starts anew when the connection was lost. */
export const GenericSystemApp = createInjectedComponent(
  {
    name: 'GenericSystemApp',
    inject: { connection: $AuthenticatedClientService },
    props: declareProps<SystemAppProps>(),
  },
  function GenericSystemApp({ connection, ...props }) {
    const overlay = use(OverlayViewContext);
    return connection.connectionState === 'Authorized' && <InnerGenericSystemApp {...props} overlay={overlay} />;
  },
);

const InnerGenericSystemApp = createInjectedComponent(
  { name: 'InnerGenericSystemApp', model: SystemAppHostModel, props: declareProps<SystemAppHostProps>() },
  function InnerGenericSystemApp({ model: { app, context, isReady }, skeleton }) {
    useContentBgAsTopBackground();
    if (!app) return null;
    return (
      <FlexCol width="full" flex={1} minHeight={0} position="relative" onPress={event => event.stopPropagation()}>
        <AppsWebview appInstance={app} context={context} />
        {!isReady && (
          <FlexCol position="absolute" inset={0} bg="contentBg">
            {skeleton ?? (
              <>
                <TitleBar title="" fillBackground />
                <LoadingScreen />
              </>
            )}
          </FlexCol>
        )}
      </FlexCol>
    );
  },
);
