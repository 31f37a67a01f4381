/*
 * Draws the content of an app window and ties the window to the one app instance it was opened
 * for. The instance is looked up by app id on the first render and compared with the unique id
 * from the view's state. If they match, the page is laid out inside the wrapper; otherwise nothing
 * is drawn and the viewer is asked to close the window. The close button and a press beside the
 * window share one handler, which closes the app rather than the window.
 */
import { useEffect, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { useNativeTopBackground } from '#shell/native/native-background.ts';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { NavIcon } from '#ui/router/nav-icon.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { UserContentLine } from '../frame/user-content-line.tsx';
import { $ModalAppViewer } from '../service-ids.ts';
import { ModalAppWrapper } from './modal-app-wrapper.tsx';

interface ModalAppViewProps {
  appId: string;
  uniqueId: string;
  showTitleBar: boolean;
}

/** Shows an app in a window of its own. */
export const ModalAppView = createInjectedComponent(
  {
    name: 'ModalAppView',
    inject: { screen: $ScreenService, viewer: $ModalAppViewer },
    props: declareProps<ModalAppViewProps>(),
  },
  function ModalAppView({ screen: { isStackedLayout }, viewer, appId, uniqueId, showTitleBar }) {
    // kept until the window has disappeared, although the app has already closed
    const [app] = useState(() => viewer.getApp(appId));
    // The app id alone isn't enough, as a window restored for instance "a" may find the app
    // running as "b". An unknown app gives undefined, which equals no string, so it counts as
    // closed too.
    const isOpen = app?.uniqueId === uniqueId;
    // a page made by members that fills the screen might offer no way out
    const hasTitleBar = showTitleBar || (isStackedLayout && app?.isUserApp);
    const { id, colors } = useTheme();
    useNativeTopBackground(colors.basic[hasTitleBar ? 'titleBarBg' : 'contentBg'], id);
    useEffect(() => {
      // Runs as an effect, because closing changes state elsewhere, which must not happen during
      // rendering.
      if (!isOpen) viewer.closeWindow(uniqueId);
    }, [viewer, uniqueId, isOpen]);
    // Has to stay below the hooks, since React needs the same hooks in each render.
    if (!app || !isOpen) return null;

    const close = () => viewer.closeApp(appId);
    return (
      <ModalAppWrapper app={app} stacked={isStackedLayout} onClose={close}>
        {hasTitleBar && (
          <TitleBar title={app.title} navIcon={<NavIcon navIconStyle="close" onPress={close} />} fillBackground />
        )}
        {app.isUserApp && <UserContentLine />}
        <KeyboardAvoidance type="shrink">
          <AppsWebview appInstance={app} />
        </KeyboardAvoidance>
      </ModalAppWrapper>
    );
  },
);
