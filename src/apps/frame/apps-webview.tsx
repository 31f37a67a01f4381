import { use, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { BehindOthersContext } from '#shell/native/native-background.ts';
import { ArrivalCover } from '#ui/layout/arrival-cover.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { AppInstance } from '../bridge/app-instance.ts';
import { $UserAppGuard } from '../service-ids.ts';
import { AppsWebviewModel, type AppsWebviewProps } from './apps-webview-model.ts';
import { useAppContext } from './use-app-context.ts';
import { getSandbox } from './user-app-sandbox.ts';
import './apps-webview.css';

const PausedNotice = createLateComponent(async () => (await import('./frame-notices.tsx')).PausedNotice, drawsNothing);
const LateNotice = createLateComponent(async () => (await import('./frame-notices.tsx')).LateNotice, drawsNothing);

/** Permissions for the service's own apps. Apps made by members get none. */
export const framePermissions = 'microphone;camera;clipboard-write';

/** The frame with an app's page. It fills its container. */
export const AppsWebview = createInjectedComponent(
  {
    name: 'AppsWebview',
    model: AppsWebviewModel,
    inject: { guard: $UserAppGuard },
    props: declareProps<AppsWebviewProps>(),
  },
  function AppsWebview({ model, guard, appInstance, isBackdrop, onClose = () => appInstance.close() }) {
    const context = useAppContext(appInstance);
    const { contentBg } = useTheme().colors.basic;
    const isBehindOthers = use(BehindOthersContext);
    // a new address would reload the page, and typed text would be lost
    const [firstBackground] = useState(contentBg);
    const { isUserApp, isInitialized } = appInstance;
    const hasPage = !model.pause || model.pause === 'theft';
    const isSilent = model.isLate && !isInitialized && !isBackdrop;
    return (
      <div className="Mur-AppFrame">
        {hasPage && (
          <iframe
            key={`${appInstance.uniqueId} ${model.attempt}`}
            ref={model.attach}
            title={appInstance.title}
            src={getFrameAddress(appInstance, firstBackground)}
            sandbox={getSandbox(appInstance)}
            allow={isUserApp ? undefined : framePermissions}
            tabIndex={isUserApp && guard.isSkippedByTab(model.frame) ? -1 : undefined}
            style={{ display: model.pause ? 'none' : undefined }}
            onLoad={() => model.init(context)}
          />
        )}
        {/* The client can't ignore the second tap of a double tap if it hits the page that has just appeared. */}
        {!isBehindOthers && <ArrivalCover />}
        {isUserApp && guard.isCovered(model.frame) && <div className="cover" />}
        {model.pause && !isBackdrop && <PausedNotice reason={model.pause} onGoOn={() => model.setPause(undefined)} />}
        {isSilent && <LateNotice onRetry={() => model.reload()} onClose={onClose} />}
      </div>
    );
  },
);

/**
 * Returns the address of an app's page. The service's address names the phone's system only, so this adds the native
 * shell, for which apps look different.
 */
const getFrameAddress = (app: AppInstance, background: string): string =>
  app
    .getLoaderUrl(background)
    .replace('client=Mv3IOS', 'client=Mv3IOSCapacitor')
    .replace('client=Mv3Android', 'client=Mv3AndroidCapacitor');
