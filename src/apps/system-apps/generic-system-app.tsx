/*
 * Runs a system app inside a view of the client, and ties its life to the connection. The outer
 * component decides whether the app may be mounted at all, while the inner one takes the app, its
 * readiness and its failure from the host model. Until the app is ready a skeleton takes its
 * place, which also offers the retry after a failure.
 */
import { use } from 'react';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useContentBgAsTopBackground } from '#shell/native/native-background.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { SystemAppHostModel, type SystemAppHostProps, type SystemAppProps } from './system-app-host-model.ts';
import { SystemAppSkeleton } from './system-app-skeleton.tsx';

/** Shows an app of the service as a part of the client. Restarts it after a connection loss. */
export const GenericSystemApp = createInjectedComponent(
  {
    name: 'GenericSystemApp',
    inject: { connection: $AuthenticatedClientService },
    props: declareProps<SystemAppProps>(),
  },
  function GenericSystemApp({ connection, ...props }) {
    // A context can only be read while rendering, so it is passed on as a prop, where the host
    // model can get it.
    const overlay = use(OverlayViewContext);
    // In any other state the inner component is unmounted, and a fresh one is mounted after the
    // reconnect. This is what restarts the app.
    const isConnected = connection.connectionState === 'Authorized';
    return (
      <FlexCol width="full" flex={1} minHeight={0} position="relative" onPress={event => event.stopPropagation()}>
        {isConnected && <InnerGenericSystemApp {...props} overlay={overlay} />}
        {!isConnected && props.viewType !== 'inline' && <SystemAppSkeleton {...props} />}
      </FlexCol>
    );
  },
);

const InnerGenericSystemApp = createInjectedComponent(
  { name: 'InnerGenericSystemApp', model: SystemAppHostModel, props: declareProps<SystemAppHostProps>() },
  function InnerGenericSystemApp({ model, ...props }) {
    const { app, context, isReady, hasFailed } = model;
    // Hooks must run in the same order on each render, so this call has to stay above the early
    // return.
    useContentBgAsTopBackground();
    const retry = hasFailed ? () => model.openApp() : undefined;
    // Inline apps use the skeleton of their caller instead of the one that fills a view. For the
    // others, the web view is mounted below as soon as there is an app, with the skeleton beside
    // it until the app is ready.
    if (!app && props.viewType === 'inline') return retry ? <FailureNotice onRetry={retry} /> : props.skeleton;
    return (
      <>
        {app && <AppsWebview appInstance={app} context={context} onClose={() => model.close()} />}
        {!isReady && <SystemAppSkeleton {...props} onRetry={retry} />}
      </>
    );
  },
);
