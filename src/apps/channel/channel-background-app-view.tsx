/*
 * Fills the nearest positioned ancestor with the viewer's current app, or renders nothing without
 * one; the key makes React mount a new webview, instead of reusing the old one, when the appId
 * changes.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { AppsWebview } from '../frame/apps-webview.tsx';
import { $ChannelBackgroundAppViewer } from '../service-ids.ts';

/** Shows the app behind the messages. */
export const ChannelBackgroundAppView = createInjectedComponent(
  { name: 'ChannelBackgroundAppView', inject: { viewer: $ChannelBackgroundAppViewer } },
  function ChannelBackgroundAppView({ viewer }) {
    const { currentApp } = viewer;
    return (
      currentApp && (
        <div key={currentApp.appId} style={{ position: 'absolute', inset: 0, overflow: 'hidden' }}>
          <AppsWebview appInstance={currentApp} isBackdrop />
        </div>
      )
    );
  },
);
