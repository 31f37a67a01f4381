import { useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { AppsWebviewModel, type AppsWebviewProps } from './apps-webview-model.ts';
import { getFrameAddress } from './get-frame-address.ts';
import { useAppContext } from './use-app-context.ts';
import { getSandbox } from './user-app-sandbox.ts';

/** For the service's own apps. What members have made gets nothing of the device. */
export const framePermissions = 'microphone;camera;clipboard-write';

/** The page of an app. It fills its container. */
export const AppsWebview = createInjectedComponent(
  { name: 'AppsWebview', model: AppsWebviewModel, props: declareProps<AppsWebviewProps>() },
  function AppsWebview({ model, appInstance }) {
    const context = useAppContext(appInstance);
    const { contentBg } = useTheme().colors.basic;
    // with another address the page would load again, and forget what was typed there
    const [firstBackground] = useState(contentBg);
    return (
      <iframe
        key={appInstance.uniqueId}
        ref={model.iframeRef}
        title={appInstance.title}
        src={getFrameAddress(appInstance, firstBackground)}
        sandbox={getSandbox(appInstance)}
        allow={appInstance.isUserApp ? undefined : framePermissions}
        style={{ width: '100%', height: '100%', border: 0 }}
        onLoad={() => model.init(context)}
      />
    );
  },
);
